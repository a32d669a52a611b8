import { act, renderHook } from '@testing-library/react-native';
import { type MarkKey, marksBefore, useMark } from './marks';
import type { Outcome } from './outcome';

jest.useFakeTimers();

/** A server that answers when told. */
function server() {
  const sent: unknown[] = [];
  let answer = (_: Outcome) => {};
  const change = (value: unknown) => {
    sent.push(value);
    return new Promise<Outcome>((settle) => {
      answer = settle;
    });
  };
  return { sent, change, says: (ok: boolean) => act(async () => answer(ok ? { ok, data: {} } : { ok: false })) };
}

let keys = 0;
function open(known = false) {
  const key: MarkKey = `like ${++keys}`;
  const { change, ...rest } = server();
  const show = () =>
    renderHook((props: { known: boolean }) => useMark(key, props.known, change), { initialProps: { known } });
  const one = show();
  const other = show();
  const both = () => [one.result.current[0], other.result.current[0]];
  const press = (value: boolean) => act(() => one.result.current[1](value));
  return { ...rest, id: String(keys), one, both, press };
}

test('a press shows everywhere at once, and goes back when the server says no', async () => {
  const { press, both, says } = open();
  press(true);
  expect(both()).toEqual([true, true]);
  await says(false);
  expect(both()).toEqual([false, false]);
});

test('the last press counts: one request at a time, and none that nothing is left of', async () => {
  const { press, both, says, sent } = open();
  press(true);
  press(false);
  press(true);
  press(false);
  expect(sent).toEqual([true]);
  await says(true);
  expect(sent).toEqual([true, false]);
  await says(true);
  expect(both()).toEqual([false, false]);
  expect(sent).toHaveLength(2);
});

test('what the server was asked after the press knows better; what it was asked before does not', async () => {
  const { press, both, says, id, one } = open();
  const early = marksBefore();
  press(true);
  await says(true);
  early([id]);
  act(() => jest.runAllTimers());
  expect(both()[0]).toBe(true);

  const late = marksBefore();
  one.rerender({ known: false }); // taken back on another phone
  expect(both()[0]).toBe(true);
  late([id]);
  act(() => jest.runAllTimers());
  expect(both()[0]).toBe(false);
});
