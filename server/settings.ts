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
   * Milliseconds in which a body and a file must have arrived and the mail server must answer, and that a stopping server
   * waits for running calls.
   */
  patience: { body: number; file: number; mail: number; end: number };
  log: boolean;
  now: () => Date;
};

const list = (text = '') =>
  text
    .split(',')
    .map((item) => item.trim())
    .filter(Boolean);

export function readSettings(env: NodeJS.ProcessEnv): Settings {
  const host = env.HOST || '127.0.0.1';
  const port = Number(env.PORT || 8080);
  return {
    host,
    port,
    dataDir: env.DATA_DIR || './data',
    databaseUrl: env.DATABASE_URL || undefined,
    databaseConnections: Number(env.DATABASE_CONNECTIONS || 20),
    demo: !env.DATABASE_URL && env.DEMO !== '0',
    apiKey: env.API_KEY || 'wrenfold-app',
    directoryKey: env.DIRECTORY_KEY || 'wrenfold-directory',
    smtpUrl: env.SMTP_URL || undefined,
    mailFrom: env.MAIL_FROM || 'Wrenfold <hello@wrenfold.example>',
    pushUrl: env.PUSH_URL || undefined,
    assistant: env.ASSISTANT_URL
      ? {
          url: env.ASSISTANT_URL.replace(/\/+$/, ''),
          key: env.ASSISTANT_KEY || undefined,
          model: env.ASSISTANT_MODEL || 'default',
        }
      : undefined,
    paymentUrl: env.PAYMENT_URL || undefined,
    publicUrl: (env.PUBLIC_URL || `http://${host === '0.0.0.0' ? 'localhost' : host}:${port}`).replace(/\/+$/, ''),
    trustedProxies: list(env.TRUSTED_PROXIES),
    appDir: path.resolve(env.APP_DIR ?? path.join(import.meta.dirname, '../dist')),
    iphoneApp: env.IPHONE_APP || undefined,
    androidApp: env.ANDROID_APP || undefined,
    googleClientIds: list(env.GOOGLE_CLIENT_IDS),
    appleClientIds: list(env.APPLE_CLIENT_IDS),
    standInProvider: !env.DATABASE_URL && env.STAND_IN_PROVIDER === '1',
    reserve: 64 * 1024 * 1024,
    patience: { body: 30_000, file: 10 * 60_000, mail: 10_000, end: 5_000 },
    log: true,
    now: () => new Date(),
  };
}
