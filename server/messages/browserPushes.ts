import { createECDH } from 'node:crypto';
import https from 'node:https';
import type { PushMessage } from '@contract/notifications';
import webPush, { type PushSubscription } from 'web-push';
import type { Db } from '../db/connection';
import { logForAll } from '../foundation/log';
import type { Passes } from '../identity/passes';
import type { Settings } from '../settings';

/**
 * Of Chrome and its kin, Firefox, Edge and Safari. Anybody can name an address as theirs, so none but these is called. A
 * browser with a service of its own shows messages as long as its page is open, and the app says so.
 */
const SERVICES =
  /^https:\/\/(fcm\.googleapis\.com|([\w-]+\.)+push\.services\.mozilla\.com|([\w-]+\.)+notify\.windows\.com|([\w-]+\.)+push\.apple\.com)\//;

const PATIENCE = 10_000;
/** In characters: services take 4 kB, and no notification shows more. */
const LONGEST = { title: 200, body: 500 };
/** They have ended the subscription, or never knew it. */
const ENDED = [404, 410];

/** What a browser calls its subscription, as JSON; nothing where no service that we know stands behind it. */
function subscriptionIn(token: string): PushSubscription | undefined {
  try {
    const subscription = JSON.parse(token);
    return SERVICES.test(subscription.endpoint) ? subscription : undefined;
  } catch {
    return undefined;
  }
}

/** Wakes browsers whose page is closed, by the Web Push standard. Their services can't read the messages. */
export class BrowserPushes {
  readonly publicKey: string;
  private privateKey: string;
  /** Tests bring one that leads to their own service. */
  agent = new https.Agent({ maxSockets: 50 });

  constructor(
    private db: Db,
    private settings: Pick<Settings, 'mailFrom'>,
    passes: Passes,
  ) {
    // Browsers hold on to it: it has to be the same at each start, and on all servers.
    this.privateKey = passes.seal('browser pushes');
    const pair = createECDH('prime256v1');
    pair.setPrivateKey(this.privateKey, 'base64url');
    this.publicKey = pair.getPublicKey('base64url');
  }

  reaches = (token: string) => !!subscriptionIn(token);

  /** `goodFor`, in milliseconds: the service drops what it can't deliver by then. */
  async send(token: string, message: PushMessage, goodFor: number) {
    try {
      const request = this.sealed(token, message, goodFor);
      const status = request ? await this.post(request) : ENDED[0]!;
      if (ENDED.includes(status)) await this.db.rows`update devices set push_token = null where push_token = ${token}`;
      else if (status >= 300) throw new Error(`It answered ${status}`);
    } catch (error) {
      logForAll('A push service has not taken a message', error);
    }
  }

  /** Nothing for a subscription that nobody could read a message by. */
  private sealed(token: string, { id, notification: { title, body }, data }: PushMessage, goodFor: number) {
    const subscription = subscriptionIn(token);
    if (!subscription) return undefined;
    const notification = { title: title.slice(0, LONGEST.title), body: body?.slice(0, LONGEST.body) };
    const shown: PushMessage = { id, notification, data };
    const vapidDetails = {
      subject: `mailto:${/[^\s<]+@[^\s>]+/.exec(this.settings.mailFrom)}`,
      publicKey: this.publicKey,
      privateKey: this.privateKey,
    };
    // A sleeping phone is told of anything less urgent when somebody takes it out.
    const options = { vapidDetails, TTL: Math.round(goodFor / 1000), urgency: 'high' } as const;
    try {
      return webPush.generateRequestDetails(subscription, JSON.stringify(shown), options);
    } catch {
      return undefined;
    }
  }

  private post({ endpoint, method, headers, body }: webPush.RequestDetails) {
    return new Promise<number>((answer, fail) => {
      const signal = AbortSignal.timeout(PATIENCE);
      https
        .request(endpoint, { method, headers, agent: this.agent, signal }, (response) => {
          answer(response.statusCode!);
          response.destroy(); // whatever else it has to say
        })
        .on('error', fail)
        .end(body);
    });
  }
}
