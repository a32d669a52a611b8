import type { GrowthPercentile } from '@contract/types';
import { grown } from '@/features/activities/words';
import { common, type Newest, NONE, title, when } from '@/features/activityDetails/figures';
import { currentLanguage } from '@/foundation/texts';

/** "p3" as "3rd"; other languages leave the number as it is. */
export function ordinal(percentile = '') {
  const value = percentile.replace(/p/g, '');
  const number = Number.parseInt(value, 10);
  if (Number.isNaN(number)) return NONE;
  if (currentLanguage() !== 'en') return value;
  const isTeen = Math.floor((number % 100) / 10) === 1;
  return value + ((!isTeen && ['th', 'st', 'nd', 'rd'][number % 10]) || 'th');
}

/** Each measure has a review of its own. */
export const newestOf =
  (field: keyof GrowthPercentile): Newest =>
  ({ growth, startDate, endDate }, reader) => {
    const { previous, summary } = reader;
    const now = grown(growth, field, reader);
    const before = previous && grown(previous.growth, field, reader);
    const change = Number.parseFloat(now || '0') - Number.parseFloat(before || '0');
    const direction = !before || !change ? 'change' : change > 0 ? 'gain' : 'loss';
    return {
      title: title('growthRecorded'),
      amount: now || '0',
      line: when(endDate || startDate, reader),
      sides: [
        { value: ordinal(summary?.percentile?.[field]), label: common('percentile') },
        { value: before ? change.toFixed(2) : NONE, label: common(direction) },
      ],
    };
  };
