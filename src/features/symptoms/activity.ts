import { GROWTH_KIND } from '@contract/codes';
import { page, pageToEdit } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { termText } from '@/features/activities/terms';
import { degrees, grown, linesOf, symptomWords } from '@/features/activities/words';
import { timeAgoFromNow } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';

export const symptoms: ActivityKind<'symptoms'> = {
  colors: { symptoms: colors.blueKoi },
  isRare: true,

  add: () => page('AddSymptoms'),
  detail: () => page('SymptomsDetail'),
  edit: (record) => pageToEdit('AddSymptoms', record),

  takesAlong({ symptoms: { growth, temperature } }, reader) {
    const grew = Object.values(GROWTH_KIND).map((kind) => grown(growth?.growth, kind, reader));
    const measures = [...grew, degrees(temperature?.temperature, reader)].filter(Boolean).join(', ');
    return measures && localize('symptoms.measuresGoToo', { measures });
  },

  describe({ symptoms }, reader) {
    const measures = [
      [localize('activity.letter.height'), grown(symptoms.growth?.growth, 'height', reader)],
      [localize('activity.letter.weight'), grown(symptoms.growth?.growth, 'weight', reader)],
    ];
    const heat = degrees(symptoms.temperature?.temperature, reader);
    return {
      title: localize('label.symptoms'),
      beside: '',
      lines: linesOf(
        symptomWords(symptoms.symptoms),
        measures.flatMap(([letter, value]) => (value ? `${letter} - ${value}` : [])).join(', '),
        heat && `${localize('activity.letter.temperature')} - ${heat}`,
      ),
    };
  },
  atHome: {
    labels: ['babySchedule.lastRecorded', 'babySchedule.on'],
    lines: ({ symptoms, startDate }, _, now) => [
      ['babySchedule.lastRecorded', termText(symptoms.symptoms[0])],
      ['babySchedule.on', timeAgoFromNow(startDate, now)],
    ],
  },
};
