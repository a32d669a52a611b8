import { ChipRow } from '@/components/choices/ChipRow';
import { localize } from '@/foundation/texts';
import { ALPHABET } from './filters';

interface LetterStripProps {
  selected?: string;
  onPress: (letter: string) => void;
}

/** From A to Z. */
export const LetterStrip = (props: LetterStripProps) => (
  <ChipRow
    isInMargins
    label={localize('baby.babyNames.alphabateAToZ')}
    items={ALPHABET.map((letter) => ({ value: letter, title: letter }))}
    {...props}
  />
);
