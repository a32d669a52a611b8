import dayjs from 'dayjs';
import { useSelector } from 'react-redux';
import { useNow } from '@/components/dates/useNow';
import { Card } from '@/components/layout/Card';
import { CustomText, type } from '@/components/words/CustomText';
import { timePatternSelector } from '@/foundation/app/selectors';
import { formatDate } from '@/foundation/dates';
import { usePhoneIsBehind } from '@/foundation/phoneClock';
import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';

export const clocksText = (now: Date, behind: number, pattern: string) =>
  localize('medicine.clocksDiffer', {
    here: formatDate(now, `D MMM, ${pattern}`),
    there: formatDate(dayjs(now).add(behind, 'minute'), `D MMM, ${pattern}`),
  });

/** Others give the next dose by what is logged here. */
export function WrongClock() {
  const behind = usePhoneIsBehind();
  const now = useNow(behind);
  const pattern = useSelector(timePatternSelector);
  if (!behind) return null;
  return (
    <Card>
      <CustomText {...type.value} color={tones.danger} role="heading" aria-level={2}>
        {localize('medicine.checkClock')}
      </CustomText>
      <CustomText {...type.quiet}>{clocksText(now, behind, pattern)}</CustomText>
    </Card>
  );
}
