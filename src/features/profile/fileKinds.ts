import type { StorageSource } from '@contract/codes';
import type { StorageUsage } from '@contract/files';
import { trimToDecimals } from '@/foundation/helpers';

const bytesOf = (files: StorageUsage[]) => files.reduce((sum, { file_size }) => sum + (Number(file_size) || 0), 0);

/** What the files of memories, documents or logs come to. */
export const bytesFrom = (usage: StorageUsage[], source: StorageSource) =>
  bytesOf(usage.filter(({ source_type }) => source_type === source));

const KINDS = ['image', 'video', 'application'] as const;

/** How much of a baby's files are photos, videos and papers. The shares are of these three alone. */
export function fileKinds(usage: StorageUsage[]) {
  const counted = KINDS.map((kind) => ({
    kind,
    bytes: bytesOf(usage.filter(({ file_type }) => file_type?.startsWith(`${kind}/`))),
  }));
  const whole = counted.reduce((sum, { bytes }) => sum + bytes, 0);
  return counted.map((each) => ({ ...each, percent: whole ? trimToDecimals((each.bytes / whole) * 100) : 0 }));
}
