import { createHash } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { Settings } from '../settings';

const policy = (rules: Record<string, string>) =>
  Object.entries(rules)
    .map(([name, sources]) => `${name} ${sources}`)
    .join('; ');

/** For a page that holds one script and loads nothing. */
export const policyForScript = (script: string) =>
  policy({
    'default-src': "'none'",
    'script-src': `'sha256-${createHash('sha256').update(script).digest('base64')}'`,
    'style-src': "'unsafe-inline'",
    'base-uri': "'none'",
    'form-action': "'self'",
    'frame-ancestors': "'none'",
  });

/** Tells browsers what our pages may load, and who may show them: whatever else finds its way into one stays without effect. */
export function protectPages(server: FastifyInstance, { publicUrl }: Pick<Settings, 'publicUrl'>) {
  // Stored files are addressed by the public address, also when the page was opened by another.
  const own = `'self' ${new URL(publicUrl).origin}`;
  const ofApp = policy({
    'default-src': "'self'",
    'style-src': "'self' 'unsafe-inline'",
    'img-src': `${own} data: blob: https:`,
    'media-src': `${own} data: blob: https:`,
    'connect-src': `${own} data: blob:`,
    // Messages may lead to any page of the web, which then stands in a sandbox.
    'frame-src': 'http: https:',
    'object-src': "'none'",
    'base-uri': "'none'",
    'form-action': "'self'",
    'frame-ancestors': "'self'",
  });
  server.addHook('onSend', async (_request, reply) => {
    reply.header('x-content-type-options', 'nosniff').header('referrer-policy', 'same-origin');
    const isPage = String(reply.getHeader('content-type')).startsWith('text/html');
    if (isPage && !reply.hasHeader('content-security-policy')) reply.header('content-security-policy', ofApp);
  });
}
