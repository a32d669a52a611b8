const FIRST_PAUSE = 2_000;
const LONGEST_PAUSE = 60_000;

/** The server says something every 25 seconds. A phone that slept is never told that its connection is gone. */
const LONGEST_SILENCE = 60_000;

type OnEvent = (name: string, data: string) => void;

/** Reads server-sent events until the returned function is called, and connects again whenever the stream ends. */
export function readEvents(open: (signal: AbortSignal) => Promise<Response>, onEvent: OnEvent) {
  let isClosed = false;
  let line = new AbortController();
  let pause = FIRST_PAUSE;
  let timer: ReturnType<typeof setTimeout>;

  function hasHeard() {
    clearTimeout(timer);
    timer = setTimeout(() => line.abort(), LONGEST_SILENCE);
  }

  async function connect() {
    line = new AbortController();
    hasHeard();
    try {
      const response = await open(line.signal);
      if (response.ok && response.body) {
        pause = FIRST_PAUSE;
        await readAll(response.body, onEvent, hasHeard);
      }
    } catch {
      // offline, silent or closed
    }
    clearTimeout(timer);
    if (isClosed) return;
    timer = setTimeout(connect, pause);
    pause = Math.min(pause * 2, LONGEST_PAUSE);
  }

  connect();
  return () => {
    isClosed = true;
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
