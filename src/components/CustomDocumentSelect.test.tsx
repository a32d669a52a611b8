/*
 * Runs `CustomDocumentSelect` inside a small form, with a fake server and a mocked photo library,
 * and checks which lists reach the form. `showField` renders it and hands back the recorded calls
 * together with `add`, which plays a whole pick from button press to finished upload. The file uri
 * serves as file name and id throughout, so expected lists can be written as plain names.
 */
import type { Attachment } from '@contract/types';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { createAppStore } from '@/foundation/store/createAppStore';
import { addTexts } from '@/foundation/texts';
import { media } from '@/platform/media';
import { CustomDocumentSelect } from './CustomDocumentSelect';
import { texts } from './texts';

jest.mock('@/foundation/permissions', () => ({ checkPermission: async () => true }));
// The form file becomes its bare uri, which lets the fake server read the name straight from the
// 'file' entry of the upload body.
jest.mock('@/platform/formFile', () => ({ formFile: async (file: { uri: string }) => file.uri }));
jest.mock('@/platform/media', () => ({ media: { library: jest.fn() } }));

addTexts(texts);

const stored = (filename: string) => ({ id: filename, filename, type: 'image/jpeg' }) as unknown as Attachment;

interface FormProps {
  first: Attachment[];
  lists: string[][];
  running: boolean[];
}

/** Keeps the list as forms do, and notes what it is told. */
function Form({ first, lists, running }: FormProps) {
  const [list, setList] = useState(first);
  const take = (next: Attachment[]) => {
    lists.push(next.map(({ id }) => String(id)));
    setList(next);
  };
  return (
    <CustomDocumentSelect
      viewType="square"
      snapCount={3}
      defaultImage={list}
      onUploadData={take}
      uploadRunning={(on) => running.push(on)}
    />
  );
}

/**
 * `answers` replaces the reply for a file name, in the upload as well as in the request that
 * follows it. Names without an entry succeed with 201: the upload returns the filename, the next
 * request a record with an id.
 */
function showField(answers: Record<string, FakeAnswer> = {}, first = [stored('old')]) {
  fakeServer(({ path, body }) => {
    const name = path === '/attachment/upload' ? body.get('file') : body.filename;
    return answers[name] ?? [201, path === '/attachment/upload' ? { filename: name } : { id: name, filename: name }];
  });
  // The form pushes into these same arrays, so what a test destructures fills up as the component
  // reports.
  const notes = { lists: [] as string[][], running: [] as boolean[] };
  render(
    <Provider store={createAppStore()}>
      <Form first={first} {...notes} />
    </Provider>,
  );
  const add = async (...uris: string[]) => {
    jest.mocked(media.library).mockResolvedValue(uris.map((uri) => ({ uri, mime: 'image/jpeg', size: 1 })));
    press('Add a photo');
    press('Choose from your photos');
    // Expects exactly one start and one end, so `add` can be used only once per `showField`; a
    // second pick would lengthen the array.
    await waitFor(() => expect(notes.running).toEqual([true, false]));
    await act(async () => {}); // the list follows
  };
  return { ...notes, add };
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('new files follow those that the record had, as far as there is room', async () => {
  const { lists, add } = showField();
  await add('a', 'b');
  // Three places less the one stored file leave a limit of 2.
  expect(media.library).toHaveBeenCalledWith(expect.objectContaining({ limit: 2, longest: 1200 }));
  expect(lists).toEqual([['old', 'a', 'b']]);
  expect(screen.queryByRole('button', { name: 'Add a photo' })).toBeNull();
});

test('removing a file tells the form at once', () => {
  const { lists } = showField({}, [stored('a'), stored('b')]);
  press('Remove Attachment 1');
  expect(lists).toEqual([['b']]);
});

// Only 'b' is refused, yet 'a' is not kept either: no list is reported and the old attachment
// stays alone.
test('a refused file ends the whole pick and changes nothing', async () => {
  const { lists, add } = showField({ b: [415, { status: 415 }] });
  await add('a', 'b');
  expect(lists).toEqual([]);
  expect(screen.getAllByRole('button', { name: /^Attachment/ })).toHaveLength(1);
});

test('photos that found no way to the server wait for another try', async () => {
  const answers: Record<string, FakeAnswer> = { b: 'offline' };
  const { lists, add } = showField(answers);
  await add('a', 'b');
  expect(lists).toEqual([]);
  // The old file and both waiting photos are on show, though the form has not been told of the new
  // ones.
  expect(screen.getAllByRole('button', { name: /^Attachment/ })).toHaveLength(3);
  // The fake server looks into `answers` at each request, so from here on 'b' succeeds.
  delete answers.b;
  press('Try again');
  await waitFor(() => expect(lists).toEqual([['old', 'a', 'b']]));
});
