import { ACTIVITY_TYPE } from '@contract/codes';
import type { Teething } from '@contract/types';
import { page } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { termText } from '@/features/activities/terms';
import { linesOf, symptomWords } from '@/features/activities/words';
import { timeAgoFromNow } from '@/foundation/dates';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { listTeeths, teethKeyOf } from './teeth';

export function toothName(teething?: Partial<Teething>) {
  const { tooth = '', position = '', direction = '' } = teething ?? {};
  return localize(listTeeths[teethKeyOf(tooth, position, direction)]?.display_name ?? '');
}

export const teething: ActivityKind = {
  type: ACTIVITY_TYPE.TEETHING,
  colors: { teething: colors.turquoiseBlue },

  // A tooth is chosen on the chart first.
  add: ({ activity }) => page('TeethingDetails', { activity, navigateFrom: 'timelines' }),
  detail: () => page('TeethingDetails', { navigateFrom: 'timelines' }),
  edit: (record, { editParams }) =>
    editParams?.formMainDashBoard
      ? page('Teething', { activity: record, navigateFrom: 'timeline' })
      : page('TeethingDetails', { activity: record, navigateFrom: 'timeline' }),

  describe: ({ teething }) => ({
    title: termText(teething?.tooth),
    lines: linesOf(symptomWords(teething?.symptoms)),
  }),
  atHome: {
    labels: ['babySchedule.eruption', 'babySchedule.on'],
    lines: ({ teething, startDate }, _, now) => [
      ['babySchedule.eruption', capitalizeFirstLetter(toothName(teething))],
      ['babySchedule.on', timeAgoFromNow(startDate, now)],
    ],
  },
};
