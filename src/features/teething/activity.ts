import { page, pageToEdit } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { termText } from '@/features/activities/terms';
import { linesOf, symptomWords } from '@/features/activities/words';
import { timeAgoFromNow } from '@/foundation/dates';
import { colors } from '@/foundation/theme';
import { toothName } from './words';

export const teething: ActivityKind<'teething'> = {
  colors: { teething: colors.turquoiseBlue },
  isRare: true,

  // A tooth is chosen on the chart first, but for one that the day's routine asks for.
  add: ({ routineId }) => page(routineId ? 'Teething' : 'TeethingDetails'),
  detail: () => page('TeethingDetails'),
  edit: (record) => pageToEdit('Teething', record),

  describe: ({ teething }) => ({
    title: teething ? toothName(teething) : '',
    lines: linesOf(symptomWords(teething.symptoms)),
  }),
  atHome: {
    labels: ['babySchedule.eruption', 'babySchedule.on'],
    lines: ({ teething, startDate }, _, now) => [
      ['babySchedule.eruption', termText(teething.tooth)],
      ['babySchedule.on', timeAgoFromNow(startDate, now)],
    ],
  },
};
