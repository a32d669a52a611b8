import { warningOf } from '@contract/rules/temperature';
import { page, pageToEdit } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { chosen, degrees, joined, linesOf, symptomWords } from '@/features/activities/words';
import { timeAgoFromNow } from '@/foundation/dates';
import { colors } from '@/foundation/theme';
import { modeListData } from './options';
import { takenOf } from './reading';
import { temperatureCompared } from './review';

const DAY = 24;

export const temperature: ActivityKind<'temperature'> = {
  colors: { temperature: colors.salmonPink },
  compared: [temperatureCompared],

  add: () => page('Temperature'),
  detail: () => page('TemperatureDetails'),
  edit: (record) => pageToEdit('Temperature', record),

  describe: ({ temperature }, reader) => ({
    title: joined(degrees(temperature, reader), chosen(modeListData, temperature.mode)),
    beside: [degrees(temperature, reader), chosen(modeListData, temperature.mode).toLowerCase()]
      .filter(Boolean)
      .join(', '),
    lines: linesOf(symptomWords(temperature.symptoms)),
  }),
  atHome: {
    labels: ['babySchedule.lastReading', 'babySchedule.on'],
    staleAfter: 2 * DAY + 1,
    lines({ temperature, startDate }, reader, now) {
      const { mode } = temperature;
      const warning = warningOf(temperature, takenOf(reader.baby, startDate, mode));
      const place = mode && chosen(modeListData, mode);
      return [
        [warning ? `temperature.${warning}` : place || 'babySchedule.lastReading', degrees(temperature, reader)],
        ['babySchedule.on', timeAgoFromNow(startDate, now)],
      ];
    },
  },
};
