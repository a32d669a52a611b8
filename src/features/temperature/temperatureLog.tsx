import type { Temperature } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { ACTIVITY_TYPE, TEMPERATURE_MODE, type TemperatureUnit } from '@contract/codes';
import { isNewborn } from '@contract/rules/temperature';
import type { Iso } from '@contract/types';
import type { LogKind } from '@/features/activityLog/log';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { submitTemperatureRecord } from './calls';
import { modeListData } from './options';
import { SCALES, takenOf } from './reading';
import { alarmOf } from './TemperatureAlertCard';

interface TemperatureValues extends Temperature {
  time: Iso;
  /** Somebody has told what the thermometer shows. */
  isRead: boolean;
}

/** A stored reading stays in the unit in which it was read until somebody moves it. */
export const temperatureLog = (unit: TemperatureUnit, baby: Baby): LogKind<TemperatureValues> => ({
  slug: BTActivityTypeEnum.TEMPERATURE,
  save: submitTemperatureRecord,
  texts: {
    add: 'label.logTemp',
    edit: 'label.editTempLog',
    saved: 'success.temperatueActivityAdded',
  },
  start: (at, record) => ({
    time: record?.startDate ?? at,
    temperature: SCALES[unit].normal,
    unit,
    symptoms: [],
    isRead: !!record?.temperature,
    ...record?.temperature,
    mode:
      record?.temperature?.mode || (isNewborn(takenOf(baby, at)) ? TEMPERATURE_MODE.UNDERARM : modeListData[0]!.value),
  }),
  trifles: ['time'],
  refuse: ({ mode }) => !modeListData.some(({ value }) => value === mode) && localize('validation.pleaseSelectMode'),
  doubt: ({ temperature, unit: scale, isRead }) =>
    isRead
      ? undefined
      : [
          localize('log.isThatRight', { amount: `${temperature.toFixed(1)} ${SCALES[scale].sign}` }),
          localize('temperature.isUntouched'),
        ],
  toRecord: ({ time, temperature, unit, mode, symptoms }) => ({
    activityType: ACTIVITY_TYPE.TEMPERATURE,
    startDate: time,
    endDate: time,
    temperature: { temperature, unit, mode, symptoms },
  }),
  alarm: ({ startDate, temperature }, baby) => alarmOf(baby, startDate, temperature, temperature?.symptoms),
  visit: 'temperatureParamData',
});
