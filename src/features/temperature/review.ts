import { FAQ_MODULE } from '@contract/codes';
import { optionText } from '@/features/activities/options';
import type { Compared, Trends } from '@/features/activities/register';
import { degrees } from '@/features/activities/words';
import { least, meanDegrees, most, type Newest, rowsOf, sum, trend, when } from '@/features/activityDetails/figures';
import type { ReviewKind } from '@/features/activityDetails/useActivityDetails';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { modeListData } from './options';

const newest: Newest<'temperature'> = ({ temperature, startDate }, reader) => ({
  title: 'activity.title.tempRecorded',
  amount: degrees(temperature, reader),
  line: when(startDate, reader),
  sides: [
    { value: optionText(modeListData, temperature.mode) ?? temperature.mode, label: 'label.mode' },
    { value: meanDegrees(most(rowsOf(reader.summary?.results), 'max_temperature'), reader), label: 'label.maxTemp' },
  ],
});

const trends: Trends = (rows, reader) => {
  const count = sum(rows, 'count');
  const total = rows.reduce((sofar, row) => sofar + Number(row.avg_temperature) * Number(row.count), 0);
  return [
    trend('minTemp', 'minTemp', meanDegrees(least(rows, 'min_temperature'), reader)),
    trend('maxTemp', 'maxTemp', meanDegrees(most(rows, 'max_temperature'), reader)),
    trend('average', 'avgTemp', meanDegrees(total / count, reader)),
    trend('count', 'countTemp', count),
  ];
};

export const temperatureReview: ReviewKind = {
  help: FAQ_MODULE.HEALTH_TRACKING,
  activity: BTActivityTypeEnum.TEMPERATURE,
  newest,
  trends,
  chart: ({ mode }) => ({ aggregateOn: mode === 'day' ? '' : 'day' }),
  opensOn: 'week', // on most days nobody takes it
};

export const temperatureCompared: Compared = {
  figure: (rows) => (rows.length ? most(rows, 'max_temperature') : 0),
  inWords: meanDegrees,
  trends,
  isNoAmount: true,
};
