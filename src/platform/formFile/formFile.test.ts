import { fetchForm, formFile } from '.';

const mockUpload = jest.fn(async (..._request: unknown[]) => ({ status: 201, headers: {}, body: '{"filename":"a"}' }));
jest.mock('expo-file-system', () => ({
  File: jest.fn((uri: string) => ({ upload: (...request: unknown[]) => mockUpload(uri, ...request) })),
  UploadType: { MULTIPART: 1 },
}));

/** That of a phone gives back what it was given; that of Node would make a text of it. */
class PhoneForm extends Map<string, unknown> {
  append = this.set;
}

test('a phone sends a film from where it lies, and not from its memory', async () => {
  globalThis.FormData = PhoneForm as never;
  const data = new FormData();
  data.append('file', await formFile({ name: 'Film.mp4', type: 'video/mp4', uri: 'file:///film' }));
  const answer = await fetchForm('/upload', { body: data, headers: { Authorization: 'Bearer a' } });
  expect([answer.status, await answer.json()]).toEqual([201, { filename: 'a' }]);
  expect(mockUpload).toHaveBeenCalledWith(
    'file:///film',
    '/upload',
    expect.objectContaining({ fieldName: 'file', mimeType: 'video/mp4', headers: { authorization: 'Bearer a' } }),
  );
});
test('a browser gives up a call that nobody answers, but no upload, nor a call with an end of its own', async () => {
  const inBrowser: typeof import('.') = jest.requireActual('./index.web');
  const limit = new AbortController();
  jest.spyOn(AbortSignal, 'timeout').mockReturnValue(limit.signal);
  const isGivenUp = jest.fn();
  globalThis.fetch = jest.fn(
    (_url, { signal } = {}) =>
      new Promise((_, fail) => {
        signal?.addEventListener('abort', () => fail(signal.reason));
      }),
  );
  const calls: Record<string, RequestInit> = {
    question: {},
    save: { method: 'PUT', body: '{}' },
    upload: { method: 'POST', body: new FormData() },
    events: { signal: new AbortController().signal },
  };
  for (const [name, init] of Object.entries(calls)) inBrowser.fetchForm('/', init).catch(() => isGivenUp(name));
  limit.abort();
  await new Promise((done) => setTimeout(done));
  expect(isGivenUp.mock.calls.flat()).toEqual(['question', 'save']);
});
