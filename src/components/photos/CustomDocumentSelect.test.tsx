import type { Attachment } from '@contract/files';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { setCurrentNetworkState, setLogin } from '@/foundation/app/routines';
import { onScreen } from '@/foundation/onScreen';
import { addTexts } from '@/foundation/texts';
import { media } from '@/platform/media';
import { texts } from '../texts';
import { CustomDocumentSelect } from './CustomDocumentSelect';
import type { Medium } from './medium';

jest.mock('@/foundation/permissions', () => ({ checkPermission: async () => true, isRefused: async () => false }));
/** Takes long enough for the field to be drawn meanwhile. */
const reading = (uri: string) => new Promise((read) => setTimeout(read, 60, uri));
jest.mock('@/platform/formFile', () => ({
  ...jest.requireActual('@/platform/formFile'),
  formFile: (file: { uri: string }) => reading(file.uri),
}));
const mockKept = new Map<string, string>();
jest.mock('@/platform/keptFiles', () => ({
  keptFiles: {
    keep: async (name: string, uri: string) => void mockKept.set(name, uri),
    find: async (name: string) => mockKept.get(name),
    drop: async (names: string[]) => names.forEach((name) => void mockKept.delete(name)),
  },
}));
jest.mock('@/platform/media', () => ({ media: { library: jest.fn(), interrupted: async () => [] } }));

addTexts(texts);

const stored = (filename: string) => ({ id: filename, filename, type: 'image/jpeg' }) as unknown as Attachment;

interface FormProps {
  first: Attachment[];
  lists: string[][];
  running: boolean[];
  unsent: boolean[];
}

/** Keeps the list as forms do, and notes what it is told. */
function Form({ first, lists, running, unsent }: FormProps) {
  const [list, setList] = useState(first);
  const [picked, setPicked] = useState<Medium[]>([]);
  const take = (next: Attachment[]) => {
    lists.push(next.map(({ id }) => String(id)));
    setList(next);
  };
  return (
    <CustomDocumentSelect
      snapCount={3}
      defaultImage={list}
      onUploadData={take}
      picked={picked}
      onPick={setPicked}
      uploadRunning={(on) => running.push(on)}
      uploadFailed={(on) => unsent.push(on)}
    />
  );
}

function showField(answers: Record<string, FakeAnswer | Promise<never>> = {}, first = [stored('old')]) {
  fakeServer(({ path, body }) => {
    const name = path === '/attachment/upload' ? body.get('file') : body.filename;
    return answers[name] ?? [201, path === '/attachment/upload' ? { filename: name } : { id: name, filename: name }];
  });
  const notes = { lists: [] as string[][], running: [] as boolean[], unsent: [] as boolean[] };
  const { store, wrapper } = onScreen(setCurrentNetworkState(true), setLogin(true));
  render(<Form first={first} {...notes} />, { wrapper });
  const pick = async (...uris: string[]) => {
    jest.mocked(media.library).mockResolvedValue(uris.map((uri) => ({ uri, mime: 'image/jpeg', size: 1 })));
    press('Add a photo');
    press('Choose from your photos');
    await waitFor(() => expect(notes.running[0]).toBe(true)); // it may be over by now
  };
  const add = async (...uris: string[]) => {
    await pick(...uris);
    await waitFor(() => expect(notes.running).toEqual([true, false]));
    await act(async () => {}); // the list follows
  };
  return { ...notes, pick, add, store };
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('new files follow those that the record had, as far as there is room', async () => {
  const { lists, add } = showField();
  await add('a', 'b');
  expect(media.library).toHaveBeenCalledWith(expect.objectContaining({ limit: 2, longest: 1200 }));
  expect(lists).toEqual([['old', 'a', 'b']]);
  expect(screen.queryByRole('button', { name: 'Add a photo' })).toBeNull();
});

test('removing a file tells the form at once', () => {
  const { lists } = showField({}, [stored('a'), stored('b')]);
  press('Remove Photo 1');
  expect(lists).toEqual([['b']]);
});

test('a refused file ends the whole pick and changes nothing', async () => {
  const { lists, add } = showField({ b: [415, { status: 415 }] });
  await add('a', 'b');
  expect(lists).toEqual([]);
  expect(screen.getAllByRole('button', { name: /^Photo/ })).toHaveLength(1);
});

test('photos that found no way to the server wait for another try, or for the connection', async () => {
  const answers: Record<string, FakeAnswer> = { b: 'offline' };
  const { lists, running, unsent, add, store } = showField(answers);
  await add('a', 'b');
  expect(unsent).toEqual([true]);
  press(/Try again/);
  await waitFor(() => expect(running).toEqual([true, false, true, false]));
  expect(lists).toEqual([]);
  expect(screen.getAllByRole('button', { name: /^Photo/ })).toHaveLength(3);
  act(() => void store.dispatch(setCurrentNetworkState(false)));
  delete answers.b;
  act(() => void store.dispatch(setCurrentNetworkState(true)));
  await waitFor(() => expect(lists).toEqual([['old', 'a', 'b']]));
  expect(unsent.at(-1)).toBe(false);
});

test('a photo that takes too long can be left out, and holds the form no longer', async () => {
  const { lists, running, pick } = showField({ a: new Promise(() => {}) });
  await pick('a');
  press('Remove Photo 2');
  expect(running).toEqual([true, false]);
  expect(lists).toEqual([]);
  expect(screen.getByRole('button', { name: 'Add a photo' })).toBeEnabled();
});
