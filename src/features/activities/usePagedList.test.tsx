import type { Page } from '@contract/types';
import { act, renderHook } from '@testing-library/react-native';
import type { Outcome } from '@/foundation/store/outcome';
import { usePagedList } from './usePagedList';

jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

let mockReturn = (_isActive: boolean) => {};
jest.mock('@/platform/appState', () => ({
  watchAppState(onChange: typeof mockReturn) {
    mockReturn = onChange;
    return () => {};
  },
}));

interface Entry {
  id: number;
}
const SIZE = 10;
const entries = (from: number, to: number) => Array.from({ length: from - to + 1 }, (_, at) => ({ id: from - at }));

/** A server with a list that others write into, newest first; `offline` fails the calls. */
function list(count: number) {
  const server = { all: entries(count, 1), offline: false, asked: [] as number[], hold: undefined as any };
  const load = async ({ page, size }: { page: number; size: number }, last?: Entry): Promise<Outcome<Page<Entry>>> => {
    server.asked.push(page);
    const results = server.all.filter(({ id }) => !last || id < last.id).slice(0, size);
    const data = { results, pagination: { currentPage: page, size, totalCount: server.all.length } };
    if (server.hold) await server.hold;
    return server.offline ? { ok: false } : { ok: true, data };
  };
  return { server, load };
}

async function open(key: string, load: ReturnType<typeof list>['load']) {
  const hook = renderHook(({ key, load }: any) => usePagedList<Entry>(key, SIZE, load), {
    initialProps: { key, load },
  });
  await act(async () => {});
  const ids = () => hook.result.current.items.map(({ id }) => id);
  /** Lists may say more than once that their end is near. */
  const more = () =>
    act(async () => {
      hook.result.current.more();
      hook.result.current.more();
    });
  return { hook, ids, more, now: () => hook.result.current };
}

const idsOf = (items: Entry[]) => items.map(({ id }) => id);

test('asks for page after page, and stops at the end', async () => {
  const { server, load } = list(25);
  const { more, ids } = await open('mia', load);
  for (let turn = 0; turn < 4; turn++) await more();
  expect(ids()).toEqual(idsOf(server.all));
  expect(server.asked).toEqual([1, 2, 3]);
});

test.each<[string, (all: Entry[]) => Entry[], Entry[]]>([
  ['adds three', (all) => [...entries(33, 31), ...all], entries(30, 1)],
  ['adds more than a page', (all) => [...entries(54, 31), ...all], entries(30, 1)],
  ['deletes two that are shown', (all) => all.filter(({ id }) => id !== 29 && id !== 11), entries(30, 1)],
  ['deletes more than a page', (all) => all.slice(12), entries(30, 1)],
])('shows every record once while somebody else %s', async (_, write, expected) => {
  const { server, load } = list(30);
  const { more, ids } = await open('mia', load);
  await more();
  server.all = write(server.all);
  for (let turn = 0; turn < 5; turn++) await more();
  expect(ids()).toEqual(idsOf(expected));
});

test('back in front, it is loaded anew, as long as it was, and goes on from there', async () => {
  const { server, load } = list(45);
  const { more, ids } = await open('mia', load);
  await more();
  await more();
  server.all = server.all.filter(({ id }) => id !== 20);
  await act(async () => mockReturn(true));
  expect(ids()).toEqual(idsOf(server.all.slice(0, 30)));
  await more();
  expect(ids()).toEqual(idsOf(server.all.slice(0, 40)));
});

test('a page that fails keeps the rows, and can be asked for again', async () => {
  const { server, load } = list(15);
  const { more, ids, now } = await open('mia', load);
  server.offline = true;
  await more();
  expect([ids().length, now().failed, now().hasMore]).toEqual([10, true, true]);
  server.offline = false;
  await more();
  expect([ids().length, now().failed]).toEqual([15, false]);
});

test('a late answer of one baby never shows under the name of another', async () => {
  const mia = list(5);
  const leo = list(2);
  let answer = () => {};
  mia.server.hold = new Promise<void>((done) => {
    answer = done;
  });
  const { hook, ids, now } = await open('mia', mia.load);
  expect(now().loading).toBe(true);
  hook.rerender({ key: 'leo', load: leo.load });
  expect(ids()).toEqual([]);
  await act(async () => answer());
  expect(ids()).toEqual([2, 1]);
});

test('without a key nothing is asked', async () => {
  const { server, load } = list(5);
  const { now } = await open('', load);
  expect([server.asked, now().loading]).toEqual([[], false]);
});
