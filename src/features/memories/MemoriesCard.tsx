import type { Baby } from '@contract/babies';
import type { Memory } from '@contract/memories';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Disc } from '@/components/pictures/Disc';
import { CustomText, type } from '@/components/words/CustomText';
import { milestonePicture, milestoneText } from '@/features/milestone/words';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { colors, RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { Collage } from './Collage';
import { MemoryHeart } from './MemoryHeart';
import { ageThen, dayOfMemory } from './when';

interface MemoriesCardProps {
  item: Memory;
  baby: Pick<Baby, 'dob'>;
  onPress: (memory: Memory) => void;
  /** The heart was pressed, and the server has heard of it. */
  onMarked?: () => void;
}

/** As wide as a page has room. */
const WIDTH = SCREEN_WIDTH - 2 * RfW(16);

/** A memory among others: what it shows, what it is about, when it was and how old the baby was. */
export const MemoriesCard = memo(function MemoriesCard({ item, baby, onPress, onMarked }: MemoriesCardProps) {
  const { images, milestone, details, notes, date } = item;
  const title = milestoneText(milestone, details);
  return (
    <View style={styles.card}>
      <Touch onPress={() => onPress(item)} label={[title, dayOfMemory(date), ageThen(baby, date)].join(', ')}>
        <Collage media={images} width={WIDTH - 2} />
        <View style={[styles.caption, !images.length && styles.besideHeart]}>
          <Disc color={colors.white} size={RfH(52)} style={images.length > 0 && styles.overPhoto}>
            <CustomImage image={milestonePicture(milestone)} width={RfH(40)} />
          </Disc>
          <View style={styles.words}>
            <CustomText {...type.section}>{title}</CustomText>
            {!!notes && (
              <CustomText {...type.quiet} numberOfLines={2}>
                {notes}
              </CustomText>
            )}
            <View style={styles.line}>
              <CustomText {...type.quiet}>{dayOfMemory(date)}</CustomText>
              <CustomText {...type.quiet}>{capitalizeFirstLetter(ageThen(baby, date))}</CustomText>
            </View>
          </View>
        </View>
      </Touch>
      <View style={styles.heart}>
        <MemoryHeart memory={item} title={title} onMarked={onMarked} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    width: WIDTH,
    backgroundColor: colors.white,
    borderRadius: RfH(18),
    borderWidth: 1,
    borderColor: tones.edge,
    overflow: 'hidden',
  },
  caption: { flexDirection: 'row', gap: RfW(12), paddingHorizontal: RfW(14), paddingVertical: RfH(12) },
  besideHeart: { paddingRight: 56 },
  overPhoto: { marginTop: -RfH(30) },
  words: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: RfW(12) },
  heart: { position: 'absolute', right: 6, top: 6 },
});
