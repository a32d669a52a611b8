import type { DefaultUnit } from '@contract/account';
import { ACTIVITY_TYPE, GROWTH_KIND } from '@contract/codes';
import type { Iso } from '@contract/types';
import type { LogKind } from '@/features/activityLog/log';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { type Measured, measureOf, toGrowth } from '@/foundation/measures';
import { localize } from '@/foundation/texts';
import { submitGrowthRecord } from './calls';

type GrowthValues = Measured & { time: Iso };

const KINDS = Object.values(GROWTH_KIND);

export const growthLog = (units: DefaultUnit[]): LogKind<GrowthValues> => ({
  slug: BTActivityTypeEnum.GROWTH,
  save: submitGrowthRecord,
  texts: {
    add: 'activity.logGrowth',
    edit: 'activity.editGrowthLog',
    saved: 'success.growthActivityAdded',
  },
  start: (at, record) => ({
    time: record?.startDate ?? at,
    ...Object.fromEntries(KINDS.map((kind) => [kind, measureOf(record?.growth, kind)])),
  }),
  trifles: ['time'],
  refuse: (values) => KINDS.every((kind) => !values[kind]) && localize('activity.select_height_weight_head'),
  toRecord: ({ time, ...measured }) => ({
    activityType: ACTIVITY_TYPE.GROWTH,
    startDate: time,
    endDate: time,
    growth: toGrowth(measured, units),
  }),
  visit: 'growthParamData',
});
