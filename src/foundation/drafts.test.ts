import { keptFiles } from '@/platform/keptFiles';
import { dropDrafts, dropDraftsAbout, keepDraft } from './drafts';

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
