import { mediaInfo } from './mediaInfo';

test.each([
  ['2024-03-05T10:00:00', 1_234_567, '05-Mar-2024 | 1.234 MB'],
  ['2024-03-05T10:00:00', 999, '05-Mar-2024 | 0 MB'],
  ['', 500_000, 'Size | 0.5 MB'],
  [undefined, undefined, 'Size | 0 MB'],
  [null, -1, 'Size | 0 MB'],
])('%s with %s bytes', (date, size, line) => {
  expect(mediaInfo(date, size)).toBe(line);
});
