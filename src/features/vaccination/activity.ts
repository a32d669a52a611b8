import { page } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { doneOrChanged, joined, linesOf, symptomWords } from '@/features/activities/words';
import { decodeHtmlEntities } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { ANSWERS, mayDelete } from './doses';

const DAY = 24;

export const vaccination: ActivityKind<'vaccination'> = {
  colors: { vaccination: colors.palePurple },
  isRare: true,
  isPlanned: true,

  add: () => page('SelectedVaccinationAgainstScreen', { data: {} }),
  detail: () => page('Vaccination'),
  edit: (record) => page('RecordVaccination', { data: record }),

  mayDelete,

  describe({ status, vaccination: { vaccination, postVaccineSymptoms } }, { full }) {
    return {
      title: joined(localize('activity.vaccination'), localize(ANSWERS[status])),
      beside: localize(ANSWERS[status]),
      lines: linesOf(
        decodeHtmlEntities(vaccination.title),
        symptomWords(full ? postVaccineSymptoms : postVaccineSymptoms.slice(0, 1)),
      ),
    };
  },
  atHome: {
    labels: ['babySchedule.lastGiven', 'babySchedule.on'],
    staleAfter: 8 * DAY,
    lines: (record, reader, now) =>
      doneOrChanged(record, ['babySchedule.lastGiven', record.vaccination.vaccination.title], reader, now),
  },
};
