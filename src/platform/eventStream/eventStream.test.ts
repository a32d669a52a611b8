import { ReadableStream } from 'node:stream/web';
import { readEvents } from '.';

const answer = (...parts: string[]) =>
  ({ ok: true, body: ReadableStream.from(parts.map((part) => new TextEncoder().encode(part))) }) as unknown as Response;

test('events arrive whole, however the stream is cut, and a broken stream is opened anew', async () => {
  jest.useFakeTimers();
  const seen: string[] = [];
  const open = jest
    .fn<Promise<Response>, [AbortSignal]>()
    .mockResolvedValueOnce(
      answer('event: push\nda', 'ta: {"a":"1\u20282"}\n', '\n: still here\n\nevent: app-status\r\ndata: {}\r\n\r\nda'),
    )
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
    .mockResolvedValueOnce(answer('data: x\n\n'));
  const close = readEvents(open, (name, data) => seen.push(`${name} ${data}`));
  await jest.advanceTimersByTimeAsync(1_000);
  expect(seen).toEqual(['push {"a":"1\u20282"}', 'app-status {}']);
  await jest.advanceTimersByTimeAsync(6_000);
  expect(seen.at(-1)).toBe('message x');
  close();
  await jest.advanceTimersByTimeAsync(600_000);
  expect(open).toHaveBeenCalledTimes(3);
});
