import { fakeServer } from '@/foundation/apiFake';
import { gql, type Operation } from '@/foundation/graphql';
import { ask } from './operations';

const search: Operation<{ post: { id: string } }, { id: string }> = gql`
  query Community_post_search($id: String!) {
    post(id: $id) { id }
  }
`;

test('an operation is sent to the area in its name, with what it needs', async () => {
  const sent = fakeServer(() => [200, { data: { post: { id: '1' } } }]);
  expect(await ask(search, { id: '1' })).toEqual({ ok: true, data: { post: { id: '1' } } });
  const [{ path, body }] = sent as [(typeof sent)[number]];
  expect([path, body.operationName, body.variables]).toEqual([
    '/community/graphql',
    'Community_post_search',
    { id: '1' },
  ]);
});

test('one without a name could be sent nowhere', () => {
  expect(() => gql`{ post { id } }`).toThrow('needs a name');
});

test.each<[string, Parameters<typeof fakeServer>[0], unknown]>([
  ['a refusal comes with its words', () => [200, { errors: [{ message: 'No such post' }] }], 'No such post'],
  ['a lost connection has none', () => 'offline', undefined],
])('%s', async (_, answer, message) => {
  fakeServer(answer);
  const outcome = await ask(search, { id: '1' });
  expect([outcome.ok, !outcome.ok && outcome.error?.message?.message]).toEqual([false, message]);
});

test('where the session has ended, which was told, nothing is left to say', async () => {
  fakeServer(() => [401, { status: 401 }]);
  expect(await ask(search, { id: '1' })).toMatchObject({ ok: false, superseded: true });
});
