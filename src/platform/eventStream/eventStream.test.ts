import { ReadableStream } from 'node:stream/web';
import { AppState, type AppStateStatus } from 'react-native';
import { watchNetwork } from '../network';
import { readEvents } from '.';

jest.mock('../network', () => ({ watchNetwork: jest.fn(() => () => {}) }));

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

test('a connection that a sleeping phone has lost unnoticed is opened anew', async () => {
  jest.useFakeTimers();
  /** Says that it is still there for a while, then nothing more. */
  const open = jest.fn(async (signal: AbortSignal) => {
    const body = new ReadableStream({
      start(stream) {
        for (const time of [25, 50, 75])
          setTimeout(() => stream.enqueue(new TextEncoder().encode(':\n\n')), time * 1000);
        signal.addEventListener('abort', () => stream.error(new Error('aborted')));
      },
    });
    return { ok: true, body } as unknown as Response;
  });
  const close = readEvents(open, () => {});
  await jest.advanceTimersByTimeAsync(130_000);
  expect(open).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(open).toHaveBeenCalledTimes(2);
  close();
});

test('whoever takes the phone out again hears at once, though the timers have slept', async () => {
  jest.useFakeTimers();
  let tell!: (state: AppStateStatus) => void;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    tell = listener;
    return { remove() {} } as ReturnType<typeof AppState.addEventListener>;
  });
  AppState.currentState = 'active';
  const open = jest.fn(async (_: AbortSignal) => ({ ok: true, body: new ReadableStream() }) as unknown as Response);
  const close = readEvents(open, () => {});
  const putAway = (time: number) => {
    tell('background');
    jest.setSystemTime(Date.now() + time);
    tell('active');
  };
  putAway(10_000);
  expect(open).toHaveBeenCalledTimes(1);
  putAway(3_600_000);
  expect(open).toHaveBeenCalledTimes(2);
  expect(open.mock.calls[0]![0].aborted).toBe(true);
  close();
});

test('back online it is opened at once, however long it has failed before', async () => {
  jest.useFakeTimers();
  const open = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
  const close = readEvents(open, () => {});
  await jest.advanceTimersByTimeAsync(130_000);
  const tries = open.mock.calls.length;
  const tell = jest.mocked(watchNetwork).mock.lastCall![0];
  tell(false);
  expect(open).toHaveBeenCalledTimes(tries);
  tell(true);
  expect(open).toHaveBeenCalledTimes(tries + 1);
  close();
});
