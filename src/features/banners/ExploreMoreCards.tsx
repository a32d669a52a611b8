import type { Banner } from '@contract/content';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { BannerPicture } from './BannerPicture';

interface ExploreMoreCardsProps {
  itemList?: Banner[];
  showHeader?: boolean;
  onPress?: (banner: Banner) => void;
}

/** Upright cards that lead to more of the app. */
export const ExploreMoreCards = ({ itemList = [], showHeader = false, onPress }: ExploreMoreCardsProps) => (
  <View style={styles.block}>
    {showHeader && (
      <View style={styles.header}>
        <SectionHeading title={localize('more.exploreMore')} text={localize('more.checkOutTheseFeatureAsWell')} />
      </View>
    )}
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {itemList.map((banner) => (
        <Touch key={banner.id} label={banner.image.name} onPress={() => onPress?.(banner)}>
          <BannerPicture image={banner.image} width={RfW(164)} />
        </Touch>
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  block: { paddingTop: RfH(24), gap: RfH(14) },
  header: { paddingHorizontal: RfW(16) },
  strip: { paddingHorizontal: RfW(16), gap: RfW(10) },
});
