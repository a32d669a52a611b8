import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchIf } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';
import { energy } from './energy';

interface FoodRowProps {
  title: string;
  text: string;
  calories: number;
  onPress?: () => void;
  /** Behind the calories. */
  action?: ReactNode;
}

/** Something to eat, and how much energy is in it. */
export const FoodRow = ({ title, text, calories, onPress, action }: FoodRowProps) => (
  <View style={styles.row}>
    <TouchIf onPress={onPress} style={styles.food}>
      <View style={styles.words}>
        <CustomText {...type.value}>{title}</CustomText>
        <CustomText {...type.quiet}>{text}</CustomText>
      </View>
      <CustomText {...type.quiet}>{energy(calories)}</CustomText>
    </TouchIf>
    {action}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(14), borderTopWidth: 1, borderTopColor: tones.separator },
  food: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: RfW(10),
    minHeight: RfH(60),
    paddingVertical: RfH(8),
  },
  words: { flex: 1, minWidth: 130 * LETTER_SCALE, gap: 2 },
});
