import { ChipRow } from '@/components/choices/ChipRow';
import { localize } from '@/foundation/texts';
import { alphabet } from './filters';

interface LetterStripProps {
  selected?: string;
  onPress: (letter: string) => void;
}

/** From A to Z, or from अ to ह. */
export const LetterStrip = (props: LetterStripProps) => (
  <ChipRow
    isInMargins
    label={localize('baby.babyNames.alphabateAToZ')}
    items={alphabet().map((letter) => ({ value: letter, title: letter }))}
    {...props}
  />
);
