/** For tests: status and body, or no answer at all. */
export type FakeAnswer = [status: number, body?: unknown, contentType?: string] | 'offline';
export type SentCall = { path: string; method: string; headers: Headers; token: string; body: any };

/** Answers every REST call of a test, without a server. Returns the list that the calls are written to. */
export function fakeServer(answer: (call: SentCall) => FakeAnswer | Promise<FakeAnswer>): SentCall[] {
  const sent: SentCall[] = [];
  globalThis.fetch = (async (url: string, init: RequestInit = {}) => {
    const headers = new Headers(init.headers);
    const { method = 'GET', body } = init;
    const call = {
      path: url.replace(/^.*\/api/, ''),
      method,
      headers,
      token: (headers.get('Authorization') ?? '').replace('Bearer ', ''),
      body: typeof body === 'string' ? JSON.parse(body) : body,
    };
    sent.push(call);
    await null;
    const reply = await answer(call);
    if (reply === 'offline') throw new TypeError('Failed to fetch');
    const [status, content = '', contentType = content === '' ? 'text/plain' : 'application/json'] = reply;
    const text = typeof content === 'string' ? content : JSON.stringify(content);
    return new Response(text, { status, headers: { 'Content-Type': contentType } });
  }) as unknown as typeof fetch;
  return sent;
}
