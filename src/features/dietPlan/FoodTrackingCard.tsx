import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '@/components/charts/ProgressRing';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, LETTER_SCALE, RfH, RfW } from '@/foundation/theme';
import { energyOf } from './energy';
import { ExampleCard } from './example';
import { DAY, NUTRIENTS } from './sample';

/** How much of the day's food was eaten, and what was in it. */
export const FoodTrackingCard = () => (
  <ExampleCard picture="foodTrack" title={localize('dietPlan.trackFood')} text={energyOf(DAY)}>
    <View style={styles.rings}>
      {NUTRIENTS.map(({ title, color, eaten, planned }) => (
        <View key={title} style={styles.ring}>
          <ProgressRing value={eaten / planned} size={RfH(66)} width={6} color={colors[color]}>
            <CustomText {...type.value} maxFontSizeMultiplier={1.3}>
              {eaten}
            </CustomText>
          </ProgressRing>
          <CustomText {...type.quiet} color={colors.secondary}>
            {localize(title)}
          </CustomText>
          <CustomText {...type.caption}>{localize('dietPlan.ofGrams', { planned })}</CustomText>
        </View>
      ))}
    </View>
  </ExampleCard>
);

const styles = StyleSheet.create({
  rings: { flexDirection: 'row', flexWrap: 'wrap', rowGap: RfH(16) },
  ring: { flexGrow: 1, flexBasis: RfW(72) * LETTER_SCALE, alignItems: 'center', gap: 2 },
});
