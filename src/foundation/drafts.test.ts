import { keptFiles } from '@/platform/keptFiles';
import { dropChangesOf, dropDrafts, dropDraftsAbout, findDraft, keepDraft } from './drafts';

jest.mock('@/platform/keptFiles', () => ({ keptFiles: { drop: jest.fn(async () => {}) } }));

test('no photo outlives what it was taken for: what is too old, what was dropped, what a baby had that is gone', () => {
  const keep = (id: string, file: string, replaced?: string) =>
    keepDraft({ id, form: '7,memory', values: {}, isSent: false, at: Date.now(), files: [file] }, replaced);
  const dropped = () => jest.mocked(keptFiles.drop).mock.calls.flat(2);
  const now = jest.spyOn(Date, 'now');
  keep('a', 'beach');
  keep('b', 'beach', 'a');
  expect(dropped()).toEqual([]);
  now.mockReturnValue(Date.now() + 25 * 3_600_000);
  keep('c', 'park');
  expect(dropped()).toEqual(['beach']);
  dropDrafts('c');
  keep('mia', 'zoo');
  dropDraftsAbout('mia');
  expect(dropped()).toEqual(['beach', 'park', 'zoo']);
});

test('with a record its unsaved changes go, and nothing that only names it', () => {
  for (const form of ['7,mia,diaper,r1,', '7,visitNotes,v1'])
    keepDraft({ id: form, form, values: { about: 'r1' }, isSent: true, at: Date.now() });
  dropChangesOf('r1');
  expect(findDraft('7,mia,diaper,r1,')).toBeUndefined();
  expect(findDraft('7,visitNotes,v1')).toBeDefined();
});
