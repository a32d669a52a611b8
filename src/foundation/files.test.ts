import { Linking } from 'react-native';
import { alerts } from '@/platform/alert';
import { files } from '@/platform/files';
import {
  downloadDocPDF,
  downloadFile,
  formatSize,
  getArticleImageUrl,
  getThumbnailFile,
  openExternalUrl,
  getAllDataBasedOnMBOrGBForAccountStorage as usage,
} from './files';

jest.mock('@/platform/files', () => ({ files: { open: jest.fn(async () => {}), cache: jest.fn() } }));
const open = jest.mocked(files.open);

test('names of files are names, whatever the address and the title hold', async () => {
  await downloadFile('https://example.org/charts/1.pdf?sig=a/b.c', 'growth-chart', true);
  await downloadDocPDF('https://example.org/1', () => {}, 'pdf', '../Test 12/03');
  expect(open.mock.calls.map(([, name]) => name)).toEqual(['growth-chart.pdf', '-Test 12-03.pdf']);
});

test('a download tells those who ask how it went', async () => {
  open.mockRejectedValueOnce(new Error('offline'));
  const done = jest.fn();
  await downloadDocPDF('https://example.org/1', done, 'pdf', 'x');
  await downloadDocPDF('https://example.org/1', done, 'pdf', 'x');
  expect(done.mock.calls).toEqual([[false], [true]]);
  await downloadFile('no address', 'x');
  expect(alerts.current()?.message).toBe('Incorrect url');
});

test('an address from outside can not run anything', async () => {
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  for (const url of ['javascript:alert(1)', 'intent://x', 'https://example.org', 'tel:112']) await openExternalUrl(url);
  expect(opened.mock.calls.flat()).toEqual(['https://example.org', 'tel:112']);
});

test('the best picture that there is', () => {
  const media = { thumbnailLarge: 'l', thumbnailSmall: 's', original: 'o' };
  expect(['xlarge', 'medium', 'none', undefined].map((size) => getThumbnailFile(media, size))).toEqual([
    'l',
    's',
    'o',
    'o',
  ]);
  expect(getThumbnailFile({ filename: 'f' }, 'small')).toBe('f');
  expect(getThumbnailFile(undefined, 'small')).toBeUndefined();
  expect(getArticleImageUrl({ original: 'a/x.png' }, 'original')).toBe(
    getArticleImageUrl({ original: '/a/x.png' }, 'original'),
  );
});

test.each([
  [0, '0 Bytes'],
  [1023, '1023 Bytes'],
  [1024, '1.0 KB'],
  [1_048_575, '1024.0 KB'],
  [734_003_199, '700.0 MB'],
  [734_003_200, '0.7 GB'],
])('%d bytes', (bytes, text) => expect(formatSize(bytes)).toBe(text));

test.each([
  [1100, 5000, '1.1 GB'],
  [1100, 1000, '1000 MB'],
  [2100, 2048, '2.048 GB'],
  [12.345, 1000, '12.34 MB'],
])('%d MB of %d are shown as %s', (used, capacity, total) => {
  const entries = [{ source_type: 'memory' as const, file_size: String(used * 1e6) }];
  const result = usage(entries, [], [], capacity, 100, 10);
  expect(result).toMatchObject({ total, memories: used, isMemoryInGB: used >= 1000, borderRadius: 5 });
  expect(result.memoriesWidth).toBeCloseTo((used / capacity) * 100);
});

test('memories, documents and logs fill the bar together', () => {
  const stored = (megabytes: number) => [{ source_type: 'memory' as const, file_size: megabytes * 1e6 }];
  const widths = (capacity: number) => {
    const { memoriesWidth, documentsWidth, activityWidth, usedWidth, total } = usage(
      stored(100),
      stored(200),
      stored(300),
      capacity,
      100,
    );
    return [memoriesWidth, documentsWidth, activityWidth, usedWidth, total];
  };
  expect(widths(1000)).toEqual([10, 20, 30, 60, '600 MB']);
  expect(widths(0).slice(0, 4)).toEqual([0, 0, 0, 0]);
});
