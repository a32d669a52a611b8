import '@/shell/texts';
import { infoOf } from './ImageViewer';

test.each([
  ['2024-03-05T10:00:00', 1_260_000, '5 Mar 2024 | 1.2 MB'],
  ['2024-03-05T10:00:00', undefined, '5 Mar 2024'],
  [undefined, 500_000, '500 KB'],
  [null, undefined, ''],
])('%s with %s bytes', (date, size, line) => {
  expect(infoOf({ size }, date)).toBe(line);
});
