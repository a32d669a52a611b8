import type { StorageUsage } from '@contract/types';
import { trimToDecimals } from '@/foundation/helpers';

const KINDS = ['image', 'video', 'application'] as const;

const sum = (sizes: number[]) => sizes.reduce((total, size) => total + size, 0);

/** How much of a baby's files are photos, videos and papers. The shares are of these three alone. */
export function fileKinds(usage: StorageUsage[]) {
  const counted = KINDS.map((kind) => ({
    kind,
    bytes: sum(
      usage.filter(({ file_type }) => file_type?.startsWith(`${kind}/`)).map(({ file_size }) => Number(file_size) || 0),
    ),
  }));
  const whole = sum(counted.map(({ bytes }) => bytes));
  return counted.map((each) => ({ ...each, percent: whole ? trimToDecimals((each.bytes / whole) * 100) : 0 }));
}
