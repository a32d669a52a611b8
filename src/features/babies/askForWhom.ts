import type { Baby } from '@contract/babies';
import { alertBox, allOf } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';

interface ForWhom {
  /** What ends, or begins again. */
  title: string;
  ends: boolean;
  text?: string;
  baby: Baby;
  /** The other children for whom it may do so as well. */
  alsoFor: string[];
  turn: (everywhere: boolean) => void;
}

/** Who stops caring for one child has often stopped for its brothers and sisters. */
export const askForWhom = ({ title, ends, text, baby: { firstName: babyName }, alsoFor, turn }: ForWhom) =>
  alertBox(title, [text, localize('family.othersToo', { babyNames: allOf(alsoFor) })].filter(Boolean).join(' '), {
    positiveText: localize('common.cancel'),
    middleText: localize('family.onlyFor', { babyName }),
    onMiddleClick: () => turn(false),
    negativeText: localize('family.forAll', { babyNames: allOf([babyName, ...alsoFor]) }),
    onNegativeClick: () => turn(true),
    danger: ends,
    cancelable: true,
  });
