import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { refuse } from '../foundation/refusals';
import type { Settings } from '../settings';
import { policyForScript } from './pages';

const GOOGLE = 'https://accounts.google.com/o/oauth2/v2/auth';

/** The app waits for the token on a channel that only it and this window know by name. */
function page(body: string, action: string) {
  const script = `
const answer = (state, token) => { new BroadcastChannel('google-sign-in-' + state).postMessage(token); window.close(); };
const state = new URLSearchParams(location.search).get('state');
${action}`;
  const html = `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>Google sign-in</title>
<style>body{font:17px/1.5 system-ui,sans-serif;max-width:22rem;margin:3rem auto;padding:0 1rem}
input,button{font:inherit;width:100%;box-sizing:border-box;padding:.7rem;margin:.3rem 0 1rem}</style></head><body>${body}<script>${script}</script></body></html>`;
  return (reply: FastifyReply) =>
    reply.type('text/html; charset=utf-8').header('content-security-policy', policyForScript(script)).send(html);
}

const chosen = page(
  '',
  `const said = new URLSearchParams(location.hash.slice(1));
if (said.get('id_token')) answer(said.get('state'), said.get('id_token')); else window.close();`,
);

const standIn = page(
  `<h1>Choose an account</h1><p>This page stands in for Google while the app is developed.</p>
<form><label>Name<input name="name" required></label><label>E-mail<input name="email" type="email" required></label>
<button>Continue</button></form>`,
  `const encode = (claims) => btoa(String.fromCharCode(...new TextEncoder().encode(JSON.stringify(claims))))
  .replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
document.forms[0].onsubmit = (event) => {
  event.preventDefault();
  const { name, email } = Object.fromEntries(new FormData(event.target));
  const claims = { sub: 'stand-in-' + email, email, email_verified: true, given_name: name };
  answer(state, encode({ alg: 'none' }) + '.' + encode(claims) + '.');
};`,
);

export const hasGoogle = ({ standInProvider, googleClientIds }: Settings) =>
  standInProvider || googleClientIds.length > 0;

/** The windows in which the browser app lets its user choose a Google account. */
export function serveGoogleSignIn(server: FastifyInstance, settings: Settings) {
  const { standInProvider, googleClientIds, publicUrl } = settings;
  const [clientId] = googleClientIds;
  // Our pages know it before anything is drawn: no button comes late, or goes.
  const cookie = `google=${hasGoogle(settings) ? 1 : 0}; Path=/; SameSite=Strict`;
  server.addHook('onSend', async (_request, reply) => {
    if (String(reply.getHeader('content-type')).startsWith('text/html')) reply.header('set-cookie', cookie);
  });
  server.get<{ Querystring: { state?: string } }>('/google-sign-in', (request, reply) => {
    if (standInProvider) return standIn(reply);
    if (!clientId) throw refuse(404);
    const query = new URLSearchParams({
      client_id: clientId,
      redirect_uri: `${publicUrl}/google-sign-in/chosen`,
      response_type: 'id_token',
      scope: 'openid email profile',
      prompt: 'select_account',
      nonce: randomUUID(),
      state: String(request.query.state ?? ''),
    });
    return reply.redirect(`${GOOGLE}?${query}`);
  });
  server.get('/google-sign-in/chosen', (_, reply) => chosen(reply));
}
