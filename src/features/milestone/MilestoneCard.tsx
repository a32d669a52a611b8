import type { Milestone } from '@contract/milestones';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { getMilestonesById } from './calls';
import { getActiveStrokeColor } from './colors';
import { categoryName, categoryOf, categoryPicture, milestoneTitle } from './words';

const BANNER = 342 / 152;

/** What a milestone is, and how parents notice it. */
export function MilestoneCard({ milestone }: { milestone: Milestone }) {
  const { id, images = [] } = milestone;
  const category = categoryOf(milestone);
  const { data } = useQuery(getMilestonesById, { milestoneId: id });
  const [isUnfolded, setUnfolded] = useState(false);
  const banner = images.find((image) => image.type === 'banner')?.url;
  return (
    <Card style={styles.card}>
      {!!banner && <CustomImage image={banner} width="100%" ratio={BANNER} fit="cover" />}
      <View style={styles.words}>
        <View style={[styles.category, { backgroundColor: getColorWithOpacity(getActiveStrokeColor(category), 0.14) }]}>
          <CustomImage image={categoryPicture(category)} width={18} />
          <CustomText {...type.quiet} color={colors.secondary} fontFamily={fonts.fontMedium}>
            {categoryName(category)}
          </CustomText>
        </View>
        <CustomText {...type.section} role="heading">
          {milestoneTitle(milestone)}
        </CustomText>
        {!!data?.content && (
          <>
            <RoundedButton
              look="text"
              title={localize('milestone.about')}
              right={<Icon name={isUnfolded ? 'chevron-up' : 'chevron-down'} size={18} color={colors.primary} />}
              onPress={() => setUnfolded(!isUnfolded)}
              style={styles.more}
            />
            {isUnfolded && <CustomRenderHtml source={data.content} />}
          </>
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
  words: { padding: RfW(16), gap: RfH(8), alignItems: 'flex-start' },
  category: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 14,
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
  more: { paddingHorizontal: 0 },
});
