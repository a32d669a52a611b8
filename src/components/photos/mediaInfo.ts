import { formatDate } from '@/foundation/dates';
import { trimToDecimals } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';

const MB = 1000 ** 2;

/** The line under a photo or video: when it was taken, and its size in bytes as megabytes. */
export function mediaInfo(date?: string | Date | null, size?: number): string {
  const megabytes = trimToDecimals(Math.max(0, Number(size) || 0) / MB, 3);
  return `${date ? formatDate(date, 'DD-MMM-YYYY') : localize('common.size')} | ${megabytes} ${localize('common.MbSmall')}`;
}
