import type { Baby } from '@contract/babies';
import { ACTIVITY_STATUS } from '@contract/codes';
import type { Dose } from '@contract/schedules';
import type { Id } from '@contract/types';
import dayjs from 'dayjs';
import { useSelector } from 'react-redux';
import { useDayNames } from '@/components/dates/useDayNames';
import { isUserEditDeleteActivity } from '@/foundation/activity';
import { babyListSelector, userSelector } from '@/foundation/app/selectors';
import { getEndOfday, getStartOfday } from '@/foundation/dates';
import { alertBox } from '@/foundation/helpers';
import { send } from '@/foundation/store/call';
import { localize } from '@/foundation/texts';
import { ownTimezone } from '@/foundation/timezones';
import { isNeededOnly, medicineOf, planOf } from './doses';

const DAYS = 8;

/** Of each planned medicine that goes on: the last dose that was given, and the one to come. */
export function betweenDoses(doses: Dose[], now: Date) {
  const plans = new Map<Id, { last?: Dose; next?: Dose }>();
  for (const dose of doses.filter((one) => !isNeededOnly(one))) {
    const { btMedicineId } = dose.medicine;
    const plan = plans.get(btMedicineId) ?? {};
    if (dose.status === ACTIVITY_STATUS.COMPLETED) plan.last = dose;
    if (dose.status === ACTIVITY_STATUS.PENDING && new Date(dose.startDate) > now) plan.next ??= dose;
    plans.set(btMedicineId, plan);
  }
  return [...plans.values()].flatMap(({ last, next }) => (next ? [{ last, next }] : []));
}

/** A day of a flight has more hours, or fewer: the doses that moved along may lie too far apart, or too close. */
export function useDosesAfterMove() {
  const babies: Baby[] = useSelector(babyListSelector) ?? [];
  const user = useSelector(userSelector);
  const { dayAndTime } = useDayNames();

  async function dosesOf({ id: patientId }: Baby, zone?: string) {
    const now = dayjs();
    const data = { startDate: getStartOfday(now.subtract(DAYS, 'day')), endDate: getEndOfday(now.add(DAYS, 'day')) };
    const { results } = await send('GET /patient-tracking/btmedicine/{patientId}/medicine-schedule', {
      patientId,
      data,
    });
    return betweenDoses(
      results.filter((dose) => planOf(dose).zone === zone),
      now.toDate(),
    );
  }
  const linesOf = async (baby: Baby) =>
    (await dosesOf(baby, ownTimezone())).map(({ last, next }) =>
      localize(last ? 'medicine.lastAndNext' : 'medicine.onlyNext', {
        babyName: baby.firstName,
        medicineName: medicineOf(next).name,
        last: last && dayAndTime(last.startDate),
        next: dayAndTime(next.startDate),
      }),
    );

  /** The babies whose doses would move along with this parent. */
  async function withDoses() {
    const names = babies.map(async (baby) => {
      const doses = await dosesOf(baby, user.timezone).catch(() => undefined);
      const moves = doses?.some(({ next }) => isUserEditDeleteActivity(baby, user, planOf(next))) ?? true;
      return moves ? [baby.firstName] : [];
    });
    return (await Promise.all(names)).flat();
  }
  async function tellOfDoses() {
    const lines = (await Promise.all(babies.map((baby) => linesOf(baby).catch(() => [])))).flat();
    if (!lines.length) return;
    alertBox(localize('medicine.dosesMoved'), [...lines, localize('medicine.askAboutGap')].join('\n\n'));
  }
  return { withDoses, tellOfDoses };
}
