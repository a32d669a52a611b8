import { STORAGE_SOURCE, type StorageSource } from '@contract/codes';
import type { StorageUsage } from '@contract/types';
import { trimToDecimals } from '@/foundation/helpers';

const MB = 1000 ** 2;
const GB = 1000 ** 3;
const { MEMORY, DOCUMENT, ACTIVITY } = STORAGE_SOURCE;

/** "12.34 MB", "1.1 GB" */
export const sizeText = (bytes: number) =>
  bytes >= GB ? `${trimToDecimals(bytes / GB, 3)} GB` : `${trimToDecimals(bytes / MB, 2)} MB`;

const bytesIn = (usage: StorageUsage[]) => usage.reduce((sum, { file_size }) => sum + (Number(file_size) || 0), 0);

/** By what the files belong to; what the screen is about comes first. */
export function bySource(usage: StorageUsage[], first: StorageSource = MEMORY) {
  const sources = [first, ...[MEMORY, DOCUMENT, ACTIVITY].filter((source) => source !== first)];
  return sources.map((source) => ({
    source,
    bytes: bytesIn(usage.filter(({ source_type }) => source_type === source)),
  }));
}

const KINDS = ['image', 'video', 'application'] as const;

/** By what the files are. The shares are of those that are one of these kinds. */
export function byKind(usage: StorageUsage[]) {
  const counted = KINDS.map((kind) => ({
    kind,
    bytes: bytesIn(usage.filter(({ file_type }) => file_type?.startsWith(`${kind}/`))),
  }));
  const whole = counted.reduce((sum, { bytes }) => sum + bytes, 0);
  return counted.map((each) => ({ ...each, percent: whole ? trimToDecimals((each.bytes / whole) * 100, 1) : 0 }));
}
