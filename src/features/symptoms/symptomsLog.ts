import type { DefaultUnit } from '@contract/account';
import { ACTIVITY_TYPE } from '@contract/codes';
import type { Reading } from '@contract/rules/temperature';
import type { Iso } from '@contract/types';
import type { LogKind } from '@/features/activityLog/log';
import { alarmOf } from '@/features/temperature/TemperatureAlertCard';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { type Measured, measureOf, toGrowth } from '@/foundation/measures';
import { localize } from '@/foundation/texts';
import { submitSymptomsRecord } from './calls';

type SymptomsValues = Pick<Measured, 'height' | 'weight'> & {
  time: Iso;
  symptoms: string[];
  reading?: Reading;
  /** Where the temperature was taken; "" in a record that doesn't say. */
  mode?: string;
};

export const symptomsLog = (units: DefaultUnit[]): LogKind<SymptomsValues> => ({
  slug: BTActivityTypeEnum.SYMPTOMS,
  save: submitSymptomsRecord,
  texts: {
    add: 'symptoms.logSymptoms',
    edit: 'symptoms.editSymptomsLog',
    saved: 'success.symptomsActivityAdded',
  },
  start(at, record) {
    const { symptoms = [], growth, temperature } = record?.symptoms ?? {};
    return {
      time: record?.startDate ?? at,
      symptoms,
      height: measureOf(growth?.growth, 'height'),
      weight: measureOf(growth?.growth, 'weight'),
      reading: temperature?.temperature,
      mode: temperature?.temperature?.mode,
    };
  },
  trifles: ['time'],
  refuse({ symptoms, reading, mode }) {
    if (!symptoms.length) return localize('symptoms.selectSymptoms');
    return !!reading && mode === undefined && localize('validation.pleaseSelectMode');
  },
  toRecord: ({ time, symptoms, height, weight, reading, mode = '' }) => ({
    activityType: ACTIVITY_TYPE.SYMPTOMS,
    startDate: time,
    endDate: time,
    symptoms: {
      symptoms,
      growth: toGrowth({ height, weight }, units),
      temperature: reading && { temperature: reading.temperature, unit: reading.unit, mode },
    },
  }),
  alarm: ({ startDate, symptoms }, baby) =>
    alarmOf(baby, startDate, symptoms?.temperature?.temperature, symptoms?.symptoms),
  visit: 'symptomsParamData',
});
