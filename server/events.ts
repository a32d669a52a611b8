import { randomUUID } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import type { AppStatus, Id, Popup, PushAction, PushMessage, PushPayload, ServerEvents, UserId } from '@contract/types';
import { type Db, json } from './db/connection';
import { type Language, say, type Text } from './refusals';
import type { Settings } from './settings';

export type Push = { title: string; body?: string; action: PushAction; payload: PushPayload | Popup };
/** As it is kept: in English, or as users wrote it, with what differs in Hindi. */
export type StoredPush = Push & { hindi?: Partial<Push> | null };
/** The server's own words reach everybody in their language; what users wrote stays as it is. */
type PushToSend = Omit<Push, 'title' | 'body'> & { title: string | Text; body?: string | Text };
type Stream = { response: ServerResponse; userId?: UserId; sessionId?: Id };

const HEARTBEAT = 25_000;
const PATIENCE = 10_000;

const worded = (text: string | Text, language: Language) => (typeof text === 'string' ? text : say(text, language));

export const pushIn = <Stored extends StoredPush>(language: Language, { hindi, ...push }: Stored) =>
  language === 'hi' ? { ...push, ...hindi } : push;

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
    const wordsIn = (language: Language) => ({
      title: worded(texts.title, language),
      ...(texts.body && { body: worded(texts.body, language) }),
    });
    const push: StoredPush = { ...wordsIn('en'), action, payload, hindi: wordsIn('hi') };
    for (const userId of new Set(userIds)) {
      const id = randomUUID();
      await this.keep(id, userId, push, this.settings.now());
      await this.db.notify('push', id);
      await this.db.afterCommit(() => this.sendToPhones(userId, push));
    }
  }

  /** Lays a message into the inbox. */
  keep(id: Id, userId: UserId, { title, body, action, payload, hindi }: StoredPush, at: Date, isRead = false) {
    return this.db.rows`
      insert into notifications (id, user_id, title, body, action, payload, hindi, at, is_read)
      values (${id}, ${userId}, ${title}, ${body}, ${action}, ${json(payload)}, ${json(hindi)}, ${at}, ${isRead})`;
  }

  /** That of the device which the user held last. */
  private async languageOf(userId: UserId): Promise<Language> {
    const device = await this.db.row<{ language: Language | null }>`
      select data ->> 'language' as language from devices where user_id = ${userId} order by seen_at desc limit 1`;
    return device?.language ?? 'en';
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
    const push = await this.db.row<StoredPush & { userId: UserId }>`select * from notifications where id = ${id}`;
    if (!push) return;
    // A stream outlives its session when the user signs out elsewhere: whoever sits there now must not read on.
    const live = await this.db.rows<{ id: Id }>`select id from sessions where user_id = ${push.userId}`;
    const sessions = new Set(live.map((session) => session.id));
    const message = messageOf(pushIn(await this.languageOf(push.userId), push));
    for (const stream of this.streams) if (sessions.has(stream.sessionId ?? '')) this.send(stream, 'push', message);
  }

  /** Phones sleep most of the time: only their makers' services can wake them, behind the gateway that the settings name. */
  private async sendToPhones(userId: UserId, push: StoredPush) {
    const { pushUrl } = this.settings;
    if (!pushUrl) return;
    const devices = await this.db.rows<{ token: string; platform: string }>`
      select push_token as token, data ->> 'deviceType' as platform from devices
      where user_id = ${userId} and push_token is not null`;
    if (!devices.length) return;
    const message = messageOf(pushIn(await this.languageOf(userId), push));
    // Nobody waits for it: the message lies in the inbox already.
    fetch(pushUrl, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ devices, ...message }),
      signal: AbortSignal.timeout(PATIENCE),
    }).then(
      ({ ok, status }) => ok || console.error('The push gateway answered', status),
      (error) => console.error('The push gateway is out of reach', error),
    );
  }
}
