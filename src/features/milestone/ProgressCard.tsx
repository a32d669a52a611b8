import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '@/components/charts/ProgressRing';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { getActiveStrokeColor } from './colors';
import { type PlanSection, shareOf, totalProgress } from './plan';
import { categoryName, categoryPicture } from './words';

const percent = (share: number) => `${Math.round(share * 100)}%`;

/** How far the child is on the way to school, over all and in each category. */
export const ProgressCard = ({ summary }: { summary: readonly PlanSection[] }) => (
  <Card style={styles.card}>
    <View style={styles.head}>
      <CustomText {...type.page} fontSize={responsiveFontSize(40)}>
        {percent(totalProgress(summary))}
      </CustomText>
      <CustomText {...type.quiet} role="heading">
        {localize('activity.overall_progress')}
      </CustomText>
    </View>
    <View style={styles.rings}>
      {summary.map((section) => (
        <View key={section.title} style={styles.category}>
          <ProgressRing value={shareOf(section)} size={RfW(66)} width={7} color={getActiveStrokeColor(section.title)}>
            <CustomImage image={categoryPicture(section.title)} width={RfW(28)} />
          </ProgressRing>
          <CustomText {...type.quiet} color={type.value.color} fontFamily={type.value.fontFamily} style={styles.name}>
            {categoryName(section.title)}
          </CustomText>
          <CustomText {...type.caption}>{percent(shareOf(section))}</CustomText>
        </View>
      ))}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: RfH(12) },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: RfW(12) },
  rings: { flexDirection: 'row', flexWrap: 'wrap', rowGap: RfH(14) },
  // Four side by side, with large letters two.
  category: { width: LETTER_SCALE > 1.15 ? '50%' : '25%', minWidth: RfW(72), alignItems: 'center', gap: 2 },
  name: { textAlign: 'center', marginTop: RfH(4) },
});
