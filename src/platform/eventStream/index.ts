import { watchAppState } from '../appState';
import { watchNetwork } from '../network';

const FIRST_PAUSE = 2_000;
const LONGEST_PAUSE = 60_000;

/** The server says something every 25 seconds. A phone that slept is never told that its connection is gone. */
const LONGEST_SILENCE = 60_000;
/** Its timers slept as well: whoever takes it out again doesn't wait for them. */
const MISSED = 30_000;

type OnEvent = (name: string, data: string) => void;

/** Reads server-sent events until the returned function is called, and connects again whenever the stream ends. */
export function readEvents(open: (signal: AbortSignal) => Promise<Response>, onEvent: OnEvent) {
  let line = new AbortController();
  let pause = FIRST_PAUSE;
  let heardAt = 0;
  let timer: ReturnType<typeof setTimeout>;

  async function connect() {
    line.abort();
    line = new AbortController();
    const { signal } = line;
    function hasHeard() {
      if (signal.aborted) return;
      heardAt = Date.now();
      clearTimeout(timer);
      timer = setTimeout(connect, LONGEST_SILENCE);
    }
    hasHeard();
    try {
      const response = await open(signal);
      if (response.ok && response.body) {
        pause = FIRST_PAUSE;
        await readAll(response.body, onEvent, hasHeard);
      }
    } catch {
      // offline, silent or closed
    }
    if (signal.aborted) return; // closed, or another one took its place
    heardAt = 0;
    clearTimeout(timer);
    timer = setTimeout(connect, pause);
    pause = Math.min(pause * 2, LONGEST_PAUSE);
  }

  connect();
  const onReturn = (isBack: boolean) => isBack && Date.now() - heardAt > MISSED && connect();
  const stops = [watchAppState(onReturn), watchNetwork(onReturn)];
  return () => {
    for (const stop of stops) stop();
    clearTimeout(timer);
    line.abort();
  };
}

async function readAll(body: ReadableStream<Uint8Array>, onEvent: OnEvent, hasHeard: () => void) {
  const reader = body.getReader();
  const decoder = new TextDecoder();
  let text = '';
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    hasHeard();
    text += decoder.decode(part.value, { stream: true });
    const events = text.split(/\r?\n\r?\n/);
    text = events.pop() ?? '';
    for (const event of events) {
      const field = (name: string) =>
        [...event.matchAll(new RegExp(`^${name}: ?([^\\r\\n]*)`, 'gm'))].map((line) => line[1]).join('\n');
      if (field('data')) onEvent(field('event') || 'message', field('data'));
    }
  }
}
