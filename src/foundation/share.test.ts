import { share } from '@/platform/share';
import { shareMessage } from './share';
import { toast } from './toast';

jest.mock('@/platform/share', () => ({ share: jest.fn() }));

test.each([
  ['copied', undefined, true],
  ['copied', 'data:image/png;base64,AA', false], // the browser shows its downloads
  ['shared', undefined, false],
  ['dismissed', undefined, false],
] as const)('%s with the picture %s: says so is %s', async (outcome, url, says) => {
  jest.useFakeTimers();
  toast.set(undefined);
  jest.mocked(share).mockResolvedValue(outcome);
  await shareMessage({ message: 'Come and see', url });
  expect(Boolean(toast.get())).toBe(says);
  jest.useRealTimers();
});
