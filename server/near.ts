import type { FastifyRequest } from 'fastify';

const THIS_COMPUTER = /^(::1|(::ffff:)?127\..*)$/;
const ITS_NAMES = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/** Whether somebody at this computer asks, and not the page of another site that hides behind our address. */
export const isFromHere = ({ headers, socket }: FastifyRequest) =>
  THIS_COMPUTER.test(socket.remoteAddress ?? '') && !headers['x-forwarded-for'] && ITS_NAMES.test(headers.host ?? '');
