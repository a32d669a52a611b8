import { createRemoteJWKSet, decodeJwt, type JWTPayload, jwtVerify } from 'jose';
import { logError } from '../foundation/log';
import { Refusal, refuse, type Text } from '../foundation/refusals';
import type { Settings } from '../settings';

const PROVIDERS = {
  google: {
    keys: createRemoteJWKSet(new URL('https://www.googleapis.com/oauth2/v3/certs')),
    issuer: ['https://accounts.google.com', 'accounts.google.com'],
    audience: (settings: Settings) => settings.googleClientIds,
  },
  apple: {
    keys: createRemoteJWKSet(new URL('https://appleid.apple.com/auth/keys')),
    issuer: ['https://appleid.apple.com'],
    audience: (settings: Settings) => settings.appleClientIds,
  },
};
export type Provider = keyof typeof PROVIDERS;
export type Identity = { id: string; email: string; firstName?: string; lastName?: string };

const REFUSED: Text = [
  "We couldn't confirm this sign-in. Please try again or use your e-mail address.",
  'यह साइन इन नहीं हो सका। फिर कोशिश करें या अपने ईमेल से साइन इन करें।',
];

async function verify(settings: Settings, provider: Provider, token: string): Promise<JWTPayload> {
  if (settings.standInProvider) return decodeJwt(token);
  const { keys, issuer, audience } = PROVIDERS[provider];
  const accepted = audience(settings);
  if (!accepted.length) throw refuse(400, REFUSED);
  return (await jwtVerify(token, keys, { issuer, audience: accepted, requiredClaims: ['exp', 'sub'] })).payload;
}

/** Of a false token, which anybody can send, the library says more than this. */
const isOutOfReach = ({ code }: { code?: string }) =>
  !code || ['ERR_JWKS_TIMEOUT', 'ERR_JWKS_INVALID', 'ERR_JOSE_GENERIC'].includes(code);

/** Who signs in, by the provider's signed word alone. */
export async function identify(settings: Settings, provider: Provider, token: string): Promise<Identity> {
  const claims = await verify(settings, provider, token).catch((error) => {
    if (!(error instanceof Refusal) && isOutOfReach(error)) logError(`The keys of ${provider} are out of reach`, error);
    return undefined;
  });
  const verified = claims?.email_verified === true || claims?.email_verified === 'true';
  if (!claims?.sub || typeof claims.email !== 'string' || !verified) throw refuse(400, REFUSED);
  const text = (value: unknown) => (typeof value === 'string' && value.trim() ? value.trim() : undefined);
  return {
    id: claims.sub,
    email: claims.email.trim().toLowerCase(),
    firstName: text(claims.given_name) ?? text(claims.name),
    lastName: text(claims.family_name),
  };
}
