import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';

interface Ways {
  keepTheirs: () => void;
  saveMine: () => void;
  title?: string;
  text?: string;
}

/** Somebody else has saved a change since the form was opened. */
export const askWhichHolds = ({
  keepTheirs,
  saveMine,
  title = 'log.changedMeanwhile',
  text = 'log.changedMeanwhileText',
}: Ways) =>
  alertBox(localize(title), localize(text), {
    positiveText: localize('log.keepTheirs'),
    onPositiveClick: keepTheirs,
    negativeText: localize('log.saveMine'),
    onNegativeClick: saveMine,
    cancelable: true,
  });
