import { TEMPERATURE_UNIT } from '@contract/codes';
import { degreesIn, feverFrom } from '@contract/rules/temperature';
import { useSelector } from 'react-redux';
import { PeriodLineChart } from '@/features/activityDetails/PeriodLineChart';
import type { Review } from '@/features/activityDetails/useActivityDetails';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { generateNumbersWithDifference as numbers } from '@/foundation/units';
import { readersUnit, readingsIn, SCALES, takenOf } from './reading';

/** How the temperature went through a day, or from day to day. */
export function TemperatureLineChart({ review }: { review: Review }) {
  const unit = readersUnit(useSelector(defaultUnitsSelector));
  const { sign, normal } = SCALES[unit];
  const taken = takenOf(review.baby, review.period.day);
  const fever = degreesIn(unit, { temperature: feverFrom(taken), unit: TEMPERATURE_UNIT.C });

  /** Wide enough for what most children have, and for every reading. */
  function scale(readings: number[]) {
    const step = unit === TEMPERATURE_UNIT.C ? 1 : 2;
    const heights = [normal - 1, fever + 2 * step, ...readings];
    const lowest = Math.floor(Math.min(...heights) / step);
    const highest = Math.ceil(Math.max(...heights) / step);
    const name = localize('temperature.inUnit', { unit: sign });
    return { name, ticks: numbers(lowest * step, highest - lowest + 1, step) };
  }
  return (
    <PeriodLineChart
      review={review}
      heightOf={readingsIn(unit)}
      say={(degrees) => `${degrees.toFixed(1)} ${sign}`}
      scale={scale}
      levels={[
        { value: fever, color: colors.cherryRed, label: localize('temperature.fever') },
        { value: normal, color: colors.greenCyan, label: localize('temperature.normal') },
      ]}
      extremes={colors.orange}
      ofWeek="activity.meanOfDay"
    />
  );
}
