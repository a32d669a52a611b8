import type { StorageUsage } from '@contract/files';
import { bytesFrom, fileKinds } from './fileKinds';

const file = (file_type: string, file_size: unknown) =>
  ({ source_type: 'memory', file_type, file_size }) as StorageUsage;

test.each([
  ['nothing stored', [], [0, 0, 0]],
  ['photos alone', [file('image/png', 5)], [100, 0, 0]],
  ['sizes as text count', [file('image/png', '2'), file('video/mp4', 1)], [66.66, 33.33, 0]],
  ['other kinds count for nothing', [file('text/plain', 90), file('application/pdf', 10)], [0, 0, 100]],
])('%s', (_, usage, percents) => {
  expect(fileKinds(usage).map(({ percent }) => percent)).toEqual(percents);
});

test('files count for what they belong to', () => {
  const usage = [
    file('image/png', 5),
    file('application/pdf', '2'),
    { ...file('image/png', 7), source_type: 'document' },
  ];
  expect([bytesFrom(usage as StorageUsage[], 'memory'), bytesFrom(usage as StorageUsage[], 'activity_more')]).toEqual([
    7, 0,
  ]);
});
