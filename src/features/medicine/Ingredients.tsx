import type { Ingredient } from '@contract/medicines';
import { StyleSheet, View } from 'react-native';
import { CustomText, type } from '@/components/words/CustomText';
import { keepUnits } from '@/foundation/helpers';
import { RfW } from '@/foundation/theme';

/** What is in a medicine, and how much of it, as the pack says it. */
export const Ingredients = ({ of }: { of: readonly Ingredient[] }) =>
  of.map(({ name, strength }) => (
    <View key={name} style={styles.line}>
      <CustomText {...type.body}>{name}</CustomText>
      <CustomText {...type.value}>{keepUnits(strength)}</CustomText>
    </View>
  ));

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: RfW(12) },
});
