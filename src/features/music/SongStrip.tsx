import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { Strip } from '@/components/layout/Strip';
import { CustomImage } from '@/components/pictures/CustomImage';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { SongTitle } from './SongRow';

interface SongStripProps {
  title: string;
  onSeeAll?: () => void;
}

const CARDS = 6;

/** Songs side by side. */
export const SongStrip = ({ title, onSeeAll }: SongStripProps) => (
  <View style={styles.part}>
    <SectionHeading
      title={title}
      action={onSeeAll && localize('common.seeAll')}
      actionLabel={`${localize('common.seeAll')}: ${title}`}
      onPress={onSeeAll}
    />
    <Strip>
      {Array.from({ length: CARDS }, (_, at) => (
        <View key={at} style={styles.song}>
          <CustomImage image={images.musicIcon} fit="cover" width="100%" height={RfW(120)} style={styles.picture} />
          <SongTitle />
        </View>
      ))}
    </Strip>
  </View>
);

const styles = StyleSheet.create({
  part: { gap: RfH(10) },
  song: { width: RfW(132), gap: RfH(8) },
  picture: { borderRadius: RfH(16) },
});
