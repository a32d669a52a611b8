import { isIP } from 'node:net';
import path from 'node:path';

export type Settings = {
  host: string;
  port: number;
  /** `memory` keeps the database in memory and the files in a temporary folder. */
  dataDir: string;
  databaseUrl?: string;
  /** That this server may open, beside the one by which it hears from the others. */
  databaseConnections: number;
  demo: boolean;
  apiKey: string;
  directoryKey: string;
  smtpUrl?: string;
  mailFrom: string;
  /** Takes messages for phones, as `{devices: {token, platform}[], notification, data}`. */
  pushUrl?: string;
  /** A service that speaks the chat-completions protocol. Without one the assistant answers from our own texts. */
  assistant?: { url: string; key?: string; model: string };
  /** The page where fees are paid. Without one the demonstration has its own, and nobody else offers what costs something. */
  paymentUrl?: string;
  /** Where browsers and phones reach this server; without a slash at the end. */
  publicUrl: string;
  /** Addresses or networks of the proxies whose word on the sender of a call counts. */
  trustedProxies: string[];
  /** The built app. */
  appDir: string;
  /** "team.identifier" of the app on iPhones; its identifier on Android with the fingerprints of its certificates. */
  iphoneApp?: string;
  androidApp?: string;
  /** The first is the one for browsers. */
  googleClientIds: string[];
  appleClientIds: string[];
  /** Takes unsigned identity tokens, for development and tests without a provider. */
  standInProvider: boolean;
  /** Bytes that stay free: with less the disk counts as full, since the database needs some room to stay sound. */
  reserve: number;
  /**
   * Milliseconds in which a body and a file must have arrived, somebody must read on in an answer, and the mail server must
   * answer, and that a stopping server waits for running calls.
   */
  patience: { body: number; file: number; reader: number; mail: number; end: number };
  log: boolean;
  now: () => Date;
};

const list = (text = '') =>
  text
    .split(',')
    .map((item) => item.trim())
    .filter(Boolean);

/** The value stays unsaid: it may hold a password. */
const mustBe = (name: string, what: string) => new Error(`${name} must be ${what}`);

/** `10.0.0.0/8`, `::1`, `loopback`. */
function isNetwork(text: string) {
  if (/^(loopback|linklocal|uniquelocal)$/.test(text)) return true;
  const [address = '', range = '0', ...rest] = text.split('/');
  return !rest.length && isIP(address) > 0 && /^\d+$/.test(range) && Number(range) <= (isIP(address) === 4 ? 32 : 128);
}

/** As a browser on this computer writes it. */
export const addressOf = (host: string) => {
  if (['0.0.0.0', '::'].includes(host)) return 'localhost';
  return isIP(host) === 6 ? `[${host}]` : host;
};

export function readSettings(env: NodeJS.ProcessEnv): Settings {
  function number(name: string, usual: number, least: number, most: number) {
    const value = Number(env[name] || usual);
    if (!Number.isInteger(value) || value < least || value > most)
      throw mustBe(name, `a number from ${least} to ${most}`);
    return value;
  }
  function address(name: string, ...schemes: string[]) {
    const value = env[name] || undefined;
    const isAddress = value && URL.canParse(value) && schemes.some((scheme) => value.startsWith(`${scheme}://`));
    if (value && !isAddress) throw mustBe(name, `an address that begins with ${schemes.join(':// or ')}://`);
    return value;
  }
  const host = env.HOST || '127.0.0.1';
  const port = number('PORT', 8080, 0, 65_535);
  const assistantUrl = address('ASSISTANT_URL', 'http', 'https');
  const trustedProxies = list(env.TRUSTED_PROXIES);
  if (!trustedProxies.every(isNetwork))
    throw mustBe('TRUSTED_PROXIES', 'a list of addresses or networks, such as 10.0.0.0/8');
  // Whoever writes "false" would open their families' server to a known password.
  if (!['', '0', '1'].includes(env.DEMO ?? '')) throw mustBe('DEMO', '0 or 1');
  return {
    host,
    port,
    dataDir: env.DATA_DIR || './data',
    databaseUrl: address('DATABASE_URL', 'postgres', 'postgresql'),
    databaseConnections: number('DATABASE_CONNECTIONS', 20, 1, 10_000),
    demo: !env.DATABASE_URL && env.DEMO !== '0',
    apiKey: env.API_KEY || 'wrenfold-app',
    directoryKey: env.DIRECTORY_KEY || 'wrenfold-directory',
    smtpUrl: address('SMTP_URL', 'smtp', 'smtps'),
    mailFrom: env.MAIL_FROM || 'Wrenfold <hello@wrenfold.example>',
    pushUrl: address('PUSH_URL', 'http', 'https'),
    assistant: assistantUrl
      ? {
          url: assistantUrl.replace(/\/+$/, ''),
          key: env.ASSISTANT_KEY || undefined,
          model: env.ASSISTANT_MODEL || 'default',
        }
      : undefined,
    paymentUrl: address('PAYMENT_URL', 'http', 'https'),
    publicUrl: (address('PUBLIC_URL', 'http', 'https') ?? `http://${addressOf(host)}:${port}`).replace(/\/+$/, ''),
    trustedProxies,
    appDir: path.resolve(env.APP_DIR || path.join(import.meta.dirname, '../dist')),
    iphoneApp: env.IPHONE_APP || undefined,
    androidApp: env.ANDROID_APP || undefined,
    googleClientIds: list(env.GOOGLE_CLIENT_IDS),
    appleClientIds: list(env.APPLE_CLIENT_IDS),
    standInProvider: !env.DATABASE_URL && env.STAND_IN_PROVIDER === '1',
    reserve: 64 * 1024 * 1024,
    patience: { body: 30_000, file: 10 * 60_000, reader: 2 * 60_000, mail: 10_000, end: 5_000 },
    log: true,
    now: () => new Date(),
  };
}
