import { createECDH } from 'node:crypto';
import { lookup } from 'node:dns';
import https from 'node:https';
import { BlockList, type LookupFunction } from 'node:net';
import { networkInterfaces } from 'node:os';
import { ACTIVITY_TYPE } from '@contract/codes';
import type { PushMessage } from '@contract/notifications';
import webPush from 'web-push';
import type { Db } from '../db/connection';
import { logForAll } from '../foundation/log';
import type { Passes } from '../identity/passes';
import type { Settings } from '../settings';

const PATIENCE = 10_000;
/** In seconds. A call for a dose that comes late would be taken for the next one. */
const USEFUL = { dose: 30 * 60, other: 24 * 3600 };
/** In characters: services take 4 kB, and no notification shows more. */
const LONGEST_BODY = 500;

const ours = new BlockList();
for (const { address, family } of Object.values(networkInterfaces()).flatMap((addresses) => addresses ?? []))
  ours.addAddress(address, family === 'IPv6' ? 'ipv6' : 'ipv4');
for (const [address, prefix] of [
  ['0.0.0.0', 8],
  ['10.0.0.0', 8],
  ['100.64.0.0', 10],
  ['127.0.0.0', 8],
  ['169.254.0.0', 16],
  ['172.16.0.0', 12],
  ['192.0.0.0', 24],
  ['192.168.0.0', 16],
  ['198.18.0.0', 15],
  ['224.0.0.0', 3],
] as const)
  ours.addSubnet(address, prefix);
// Those that lead to an address of the old kind, which may be any of these.
for (const [address, prefix] of [
  ['2001::', 32],
  ['2002::', 16],
] as const)
  ours.addSubnet(address, prefix, 'ipv6');
const worldwide = new BlockList();
worldwide.addSubnet('0.0.0.0', 0);
worldwide.addSubnet('2000::', 3, 'ipv6');

/** Asked for each connection: a name may lead elsewhere than a moment ago. */
const lookupOutside: LookupFunction = (name, options, done) =>
  lookup(name, { ...options, all: true }, (error, found = []) => {
    const outside = found.filter(({ address, family }) => {
      const type = family === 6 ? 'ipv6' : 'ipv4';
      return worldwide.check(address, type) && !ours.check(address, type);
    });
    done(error ?? (outside.length ? null : new Error('No push service has such an address')), outside);
  });

/**
 * Wakes browsers whose page is closed, by the Web Push standard: each names the service that reaches it, which can't
 * read the message. Anybody can name one, so no call goes to this computer or its neighbours.
 */
export class BrowserPushes {
  readonly publicKey: string;
  private privateKey: string;
  /** Tests bring one that leads to their own service. */
  agent = new https.Agent({ maxSockets: 50, autoSelectFamily: true, lookup: lookupOutside });

  constructor(
    private db: Db,
    private settings: Pick<Settings, 'mailFrom' | 'publicUrl'>,
    passes: Passes,
  ) {
    // Browsers hold on to it: it has to be the same at each start, and on all servers.
    this.privateKey = passes.seal('browser pushes');
    const pair = createECDH('prime256v1');
    pair.setPrivateKey(this.privateKey, 'base64url');
    this.publicKey = pair.getPublicKey('base64url');
  }

  /** `token` is what the browser calls its subscription, as JSON. */
  async send(token: string, message: PushMessage) {
    try {
      const status = await this.post(token, message);
      if (status === 404 || status === 410)
        await this.db.rows`update devices set push_token = null where push_token = ${token}`;
      else if (status >= 300) throw new Error(`It answered ${status}`);
    } catch (error) {
      logForAll('A push service has not taken a message', error);
    }
  }

  private async post(token: string, { id, notification: { title, body }, data }: PushMessage) {
    const subscription = JSON.parse(token);
    const address = this.addressOf(subscription.endpoint);
    const shown: PushMessage = { id, notification: { title, body: body?.slice(0, LONGEST_BODY) }, data };
    const isDose = JSON.parse(data.payload).activityType === ACTIVITY_TYPE.MEDICINE;
    const request = webPush.generateRequestDetails(subscription, JSON.stringify(shown), {
      vapidDetails: {
        subject: `mailto:${/[^\s<]+@[^\s>]+/.exec(this.settings.mailFrom)}`,
        publicKey: this.publicKey,
        privateKey: this.privateKey,
      },
      TTL: isDose ? USEFUL.dose : USEFUL.other,
      urgency: 'high', // a sleeping phone is told of others when somebody takes it out
    });
    return new Promise<number>((answer, fail) => {
      const { method, headers } = request;
      const signal = AbortSignal.timeout(PATIENCE);
      https
        .request(address, { method, headers, agent: this.agent, signal }, (response) => {
          answer(response.statusCode!);
          response.destroy(); // whatever else it has to say
        })
        .on('error', fail)
        .end(request.body);
    });
  }

  private addressOf(endpoint: string) {
    const address = new URL(endpoint);
    const { protocol, port, hostname } = address;
    const isNumber = /^\[|^[\d.]+$/.test(hostname); // nobody would look it up
    const isOwn = hostname.replace(/\.$/, '') === new URL(this.settings.publicUrl).hostname;
    if (protocol !== 'https:' || port || isNumber || isOwn) throw new Error('No push service has such an address');
    return address;
  }
}
