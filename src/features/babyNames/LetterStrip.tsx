import { View } from 'react-native';
import { ChipRow } from '@/components/choices/ChipRow';
import { localize } from '@/foundation/texts';
import { RfW } from '@/foundation/theme';
import { ALPHABET } from './filters';

interface LetterStripProps {
  selected?: string;
  onPress: (letter: string) => void;
}

/** From A to Z, up to the edges of the screen. */
export const LetterStrip = ({ selected, onPress }: LetterStripProps) => (
  <View style={{ marginHorizontal: -RfW(16) }}>
    <ChipRow
      label={localize('baby.babyNames.alphabateAToZ')}
      items={ALPHABET.map((letter) => ({ value: letter, title: letter }))}
      selected={selected}
      onPress={onPress}
    />
  </View>
);
