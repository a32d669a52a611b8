const FIRST_PAUSE = 2_000;
const LONGEST_PAUSE = 60_000;

type OnEvent = (name: string, data: string) => void;

/** Reads server-sent events until the returned function is called, and connects again whenever the stream ends. */
export function readEvents(open: (signal: AbortSignal) => Promise<Response>, onEvent: OnEvent) {
  const closing = new AbortController();
  let pause = FIRST_PAUSE;
  let timer: ReturnType<typeof setTimeout>;

  async function connect() {
    try {
      const response = await open(closing.signal);
      if (response.ok && response.body) {
        pause = FIRST_PAUSE;
        await readAll(response.body, onEvent);
      }
    } catch {
      // offline, or closed
    }
    if (closing.signal.aborted) return;
    timer = setTimeout(connect, pause);
    pause = Math.min(pause * 2, LONGEST_PAUSE);
  }

  connect();
  return () => {
    closing.abort();
    clearTimeout(timer);
  };
}

async function readAll(body: ReadableStream<Uint8Array>, onEvent: OnEvent) {
  const reader = body.getReader();
  const decoder = new TextDecoder();
  let text = '';
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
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
