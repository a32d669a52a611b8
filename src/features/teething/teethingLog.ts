import type { Baby } from '@contract/babies';
import { ACTIVITY_TYPE } from '@contract/codes';
import type { Iso } from '@contract/types';
import dayjs from 'dayjs';
import type { LogKind } from '@/features/activityLog/log';
import { alarmOf } from '@/features/temperature/TemperatureAlertCard';
import { ageCalculator } from '@/foundation/dates';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { submitTeethingRecord } from './calls';
import { eruptionOf, type Place, teethKeyOf, unusual } from './teeth';
import { toothName } from './words';

interface TeethingValues {
  /** The day on which the tooth was seen; of its time nothing is known. */
  day: Iso;
  place?: Place;
  symptoms: string[];
}

/** Opened for a tooth, the form has chosen it already. */
export const teethingLog = ({ dob }: Pick<Baby, 'dob'>, place?: Place): LogKind<TeethingValues> => ({
  slug: BTActivityTypeEnum.TEETHING,
  subject: place && teethKeyOf(place),
  save: submitTeethingRecord,
  texts: {
    add: 'teething.logTeething',
    save: 'teething.save',
    edit: 'teething.editTeethingLog',
    saved: 'success.teethingActivityAdded',
  },
  start: (at, record) => ({
    day: record?.startDate ?? at,
    place: record?.teething ?? place,
    symptoms: record?.teething?.symptoms ?? [],
  }),
  trifles: ['day'],
  refuse: (values) => !values.place && localize('teething.selectTeeth'),
  doubt({ place, day }) {
    const is = unusual(place!, dob, day);
    if (!is) return;
    const [from, to] = eruptionOf(place!).erupt;
    return [
      localize('teething.isThatRight', { tooth: toothName(place!), age: ageCalculator(dob, day, true) }),
      localize(`teething.${is}_teething_milestone`, { from, to }),
    ];
  },
  toRecord({ day, place, symptoms }) {
    const { tooth, position, direction } = place!;
    const startDate = atThisHour(day, dob);
    return {
      activityType: ACTIVITY_TYPE.TEETHING,
      startDate,
      endDate: startDate,
      teething: { tooth, position, direction, symptoms },
    };
  },
  alarm: ({ startDate, teething }, baby) => alarmOf(baby, startDate, undefined, teething?.symptoms),
  isParty: (_, isNew) => isNew,
});

/** That day at the present time of day, though not before the birth. */
function atThisHour(day: Iso, dob: Iso): Iso {
  const now = dayjs();
  const then = dayjs(day).hour(now.hour()).minute(now.minute());
  return (then.isBefore(dob) ? dayjs(dob) : then).toISOString();
}
