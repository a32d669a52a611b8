import type { GrowthKind } from '@contract/codes';
import type { DefaultUnit } from '@contract/types';
import { grown } from '@/features/activities/words';
import { common, type Newest, NONE, title, when } from '@/features/activityDetails/figures';
import { convert, type Measure, measureOf, measureText } from '@/foundation/measures';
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

/** "+0.3 kg"; nothing where nothing has changed. */
export function changeText(now: Measure, before: Measure, kind: GrowthKind, units?: DefaultUnit[] | null) {
  const change = convert(now, before.unit).value - before.value;
  const amount = measureText({ value: Math.abs(change), unit: before.unit }, kind, units);
  return /[1-9]/.test(amount) ? `${change > 0 ? '+' : '−'}${amount}` : '';
}

const PERCENTILES = { weight: 'weight', height: 'height', head: 'headCircumference' } as const;

/** Each measure has a review of its own. */
export const newestOf =
  (kind: GrowthKind): Newest =>
  ({ growth, startDate, endDate }, reader) => {
    const { previous, summary, units } = reader;
    const [now, before] = [measureOf(growth, kind), measureOf(previous?.growth, kind)];
    return {
      title: title('growthRecorded'),
      amount: grown(growth, kind, reader),
      line: when(endDate || startDate, reader),
      sides: [
        { value: ordinal(summary?.percentile?.[PERCENTILES[kind]]), label: common('percentile') },
        { value: (now && before && changeText(now, before, kind, units)) || NONE, label: common('change') },
      ],
    };
  };
