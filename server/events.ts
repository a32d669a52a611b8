import { randomUUID } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import type { AppStatus, Id, Popup, PushAction, PushMessage, PushPayload, ServerEvents, UserId } from '@contract/types';
import { type Db, json } from './db/connection';
import { type Language, say, type Text } from './refusals';
import type { Settings } from './settings';

export type Push = { title: string; body?: string; action: PushAction; payload: PushPayload | Popup };
/** The server's own words reach everybody in their language; what users wrote stays as it is. */
export type PushToSend = Omit<Push, 'title' | 'body'> & { title: string | Text; body?: string | Text };
type Stream = { response: ServerResponse; userId?: UserId; sessionId?: Id };

const HEARTBEAT = 25_000;
const PATIENCE = 10_000;

const worded = (text: string | Text, language: Language) => (typeof text === 'string' ? text : say(text, language));

const messageOf = ({ title, body, action, payload }: Push): PushMessage => ({
  notification: { title, body },
  data: { action, payload: JSON.stringify(payload) },
});

/** Pushes and the app's status on their way to every browser that listens, whichever instance it is connected to. */
export class Events {
  appStatus: AppStatus = {};
  private streams = new Set<Stream>();
  private heartbeat = setInterval(() => {
    for (const { response } of this.streams) response.write(':\n\n');
  }, HEARTBEAT);

  constructor(
    private db: Db,
    private settings: Pick<Settings, 'now' | 'pushUrl'>,
  ) {
    this.heartbeat.unref();
  }

  async start() {
    await this.db.listen('push', (id) => this.deliver(id));
    await this.db.listen('app_status', () => this.readAppStatus());
    await this.readAppStatus();
  }

  /** Keeps the message in the inbox of each user and shows it on their devices. */
  async push(userIds: UserId[], { action, payload, ...texts }: PushToSend) {
    const languages = await this.languagesOf(userIds);
    for (const userId of new Set(userIds)) {
      const id = randomUUID();
      const language = languages.get(userId) ?? 'en';
      const title = worded(texts.title, language);
      const body = texts.body && worded(texts.body, language);
      await this.db.rows`
        insert into notifications (id, user_id, title, body, action, payload, at)
        values (${id}, ${userId}, ${title}, ${body}, ${action}, ${json(payload)}, ${this.settings.now()})`;
      await this.db.notify('push', id);
      await this.db.afterCommit(() => this.sendToPhones(userId, { title, body, action, payload }));
    }
  }

  /** That of the device which each of them used last. */
  private async languagesOf(userIds: UserId[]): Promise<Map<UserId, Language>> {
    const rows = await this.db.rows<{ userId: UserId; language: Language }>`
      select distinct on (user_id) user_id, data ->> 'language' as language from devices
      where user_id = any(${userIds}::int[]) order by user_id, seen_at desc`;
    return new Map(rows.map(({ userId, language }) => [userId, language]));
  }

  open(stream: Stream) {
    const { response } = stream;
    response.writeHead(200, {
      'content-type': 'text/event-stream',
      'cache-control': 'no-store',
      'access-control-allow-origin': '*',
      'x-accel-buffering': 'no',
    });
    this.streams.add(stream);
    response.on('close', () => this.streams.delete(stream));
    this.send(stream, 'app-status', this.appStatus);
  }

  close() {
    clearInterval(this.heartbeat);
    for (const { response } of this.streams) response.end();
  }

  private send<Name extends keyof ServerEvents>({ response }: Stream, name: Name, data: ServerEvents[Name]) {
    response.write(`event: ${name}\ndata: ${JSON.stringify(data)}\n\n`);
  }

  private async readAppStatus() {
    this.appStatus = (await this.db.row<{ data: AppStatus }>`select data from app_status`)!.data;
    for (const stream of this.streams) this.send(stream, 'app-status', this.appStatus);
  }

  private async deliver(id: Id) {
    if (![...this.streams].some(({ userId }) => userId)) return;
    const push = await this.db.row<Push & { userId: UserId }>`select * from notifications where id = ${id}`;
    if (!push) return;
    // A stream outlives its session when the user signs out elsewhere: whoever sits there now must not read on.
    const live = await this.db.rows<{ id: Id }>`select id from sessions where user_id = ${push.userId}`;
    const sessions = new Set(live.map((session) => session.id));
    const message = messageOf(push);
    for (const stream of this.streams) if (sessions.has(stream.sessionId ?? '')) this.send(stream, 'push', message);
  }
  /** Phones sleep most of the time: only their makers' services can wake them, behind the gateway that the settings name. */
  private async sendToPhones(userId: UserId, push: Push) {
    const { pushUrl } = this.settings;
    if (!pushUrl) return;
    const devices = await this.db.rows<{ token: string; platform: string }>`
      select push_token as token, data ->> 'deviceType' as platform from devices
      where user_id = ${userId} and push_token is not null`;
    if (!devices.length) return;
    // Nobody waits for it: the message lies in the inbox already.
    fetch(pushUrl, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ devices, ...messageOf(push) }),
      signal: AbortSignal.timeout(PATIENCE),
    }).then(
      ({ ok, status }) => ok || console.error('The push gateway answered', status),
      (error) => console.error('The push gateway is out of reach', error),
    );
  }
}
