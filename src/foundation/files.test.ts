import type { Upload } from '@contract/files';
import { Linking } from 'react-native';
import { files } from '@/platform/files';
import {
  downloadFile,
  fetchAndConvertImagesAndVideoToBase64,
  formatSize,
  getArticleImageUrl,
  getThumbnailFile,
  openExternalUrl,
} from './files';

jest.mock('@/platform/files', () => ({ files: { open: jest.fn(async () => {}), cache: jest.fn() } }));
const open = jest.mocked(files.open);

test('names of files are names, whatever the address and the title hold', async () => {
  await downloadFile('https://example.org/charts/1.pdf?sig=a/b.c', 'growth-chart');
  await downloadFile('https://example.org/1', '../Test 12/03');
  await downloadFile('https://example.org/1', 'report[1]');
  expect(open.mock.calls.map(([, name]) => name)).toEqual(['growth-chart.pdf', '-Test 12-03.pdf', 'report-1-.pdf']);
});

test('a name in Hindi is no longer than phones allow', async () => {
  await downloadFile('https://example.org/1', 'टीकाकरण '.repeat(40));
  const [, name] = open.mock.calls.at(-1)!;
  expect(new TextEncoder().encode(name).length).toBeLessThan(256);
  expect(name).toMatch(/^टीकाकरण .*\.pdf$/);
});

test("an iPhone's film is shared as a film", async () => {
  const cached = jest.mocked(files.cache).mockImplementation(async (_, name) => name);
  const film = { original: 'a.mov', type: 'video/quicktime' } as Upload;
  expect(await fetchAndConvertImagesAndVideoToBase64([film])).toEqual([expect.stringMatching(/^\w+\.mov$/)]);
  expect(cached).toHaveBeenCalledTimes(1);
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
  [0, '0 KB'],
  [31_460, '31.4 KB'],
  [999_999, '999.9 KB'],
  [12_000_000, '12 MB'],
  [2_048_900_000, '2 GB'],
])('%d bytes', (bytes, text) => expect(formatSize(bytes)).toBe(text));
