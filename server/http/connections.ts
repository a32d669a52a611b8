import type { Writable } from 'node:stream';
import type { FastifyInstance } from 'fastify';
import type { Settings } from '../settings';

const isFile = (type = '') => type.startsWith('multipart/');

/** Whoever sends without coming to an end, or never reads, holds a connection neither for ever nor when the server is to stop. */
export function limitPatience(server: FastifyInstance, { patience }: Pick<Settings, 'patience'>) {
  server.addHook('onRequest', async ({ raw, headers }) => {
    if (!headers['content-length'] && !headers['transfer-encoding']) return;
    const hangUp = () => raw.complete || raw.destroy();
    const timer = setTimeout(hangUp, isFile(headers['content-type']) ? patience.file : patience.body).unref();
    raw.on('close', () => clearTimeout(timer));
  });

  // Only standstill counts: a film may take long over a bad line.
  server.addHook('onSend', async (_request, { raw }) => {
    raw.setTimeout(patience.reader, () => raw.destroy());
  });

  const { server: connections } = server;
  let timers: NodeJS.Timeout[] = [];
  server.addHook('preClose', async () => {
    timers = [
      // A browser keeps its connection after the last answer.
      setInterval(() => connections.closeIdleConnections(), 50),
      setTimeout(() => connections.closeAllConnections(), patience.end),
    ];
  });
  server.addHook('onClose', async () => timers.forEach(clearInterval));
}

/**
 * Long answers lie in the memory until they are read. Of too many to one reader the oldest gives way: most likely a phone has
 * lost that connection, and asks anew.
 */
export function unreadAnswers(most: number) {
  const answers = new Map<string | number, Set<Writable>>();
  return (reader: string | number, answer: Writable) => {
    const own = answers.get(reader) ?? new Set();
    answers.set(reader, own.add(answer));
    answer.on('close', () => {
      own.delete(answer);
      if (!own.size) answers.delete(reader);
    });
    const [oldest] = own;
    if (own.size > most) oldest!.destroy();
  };
}
