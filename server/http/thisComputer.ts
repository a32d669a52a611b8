import type { FastifyRequest } from 'fastify';

const THIS_COMPUTER = /^(::1|(::ffff:)?127\..*)$/;
const ITS_NAMES = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/** What proxies add. Those that add nothing speak as in former times, unless told otherwise. */
const FORWARDED = /^(x-forwarded-.*|x-real-ip|forwarded|via)$/;

/** Whether somebody at this computer asks, and not the page of another site that hides behind our address. */
export const isFromHere = ({ headers, socket, raw }: FastifyRequest) =>
  THIS_COMPUTER.test(socket.remoteAddress ?? '') &&
  raw.httpVersion !== '1.0' &&
  !Object.keys(headers).some((name) => FORWARDED.test(name)) &&
  ITS_NAMES.test(headers.host ?? '');
