import { setTimeout } from 'node:timers/promises';
import pg from 'pg';

const PAUSE = 1000;

/** Hears what is said on the channels of a PostgreSQL, over a connection of its own that is opened anew when it breaks. */
export class Listener {
  private channels = new Map<string, (payload: string) => void>();
  private client?: pg.Client;
  private isClosed = false;

  constructor(private config: pg.ClientConfig) {}

  async listen(channel: string, heard: (payload: string) => void) {
    this.channels.set(channel, heard);
    if (this.client) await this.client.query(`listen "${channel}"`);
    else await this.connect();
  }

  /** Fails while the connection is broken. */
  async check() {
    await this.client!.query('select 1');
  }

  async close() {
    this.isClosed = true;
    await this.client?.end();
  }

  private async connect() {
    const client = new pg.Client(this.config);
    client.on('error', () => {}); // its end follows
    client.on('notification', ({ channel, payload }) => this.channels.get(channel)?.(payload ?? ''));
    try {
      await client.connect();
      for (const channel of this.channels.keys()) await client.query(`listen "${channel}"`);
    } catch (error) {
      await client.end();
      throw error;
    }
    // Only now: a connection that never stood has its next try already.
    client.on('end', () => this.reconnect());
    this.client = client;
    if (this.isClosed) await client.end();
  }

  private async reconnect() {
    if (!this.isClosed) console.error('The database is away');
    while (!this.isClosed) {
      await setTimeout(PAUSE, undefined, { ref: false });
      const isBack = await this.connect().then(
        () => true,
        () => false,
      );
      if (!isBack) continue;
      console.error('The database is back');
      // Nobody knows what was said meanwhile: an empty message makes everybody look for themselves.
      for (const heard of this.channels.values()) heard('');
      return;
    }
  }
}
