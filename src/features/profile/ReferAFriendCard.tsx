import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, LETTER_SCALE, RfH, RfW } from '@/foundation/theme';

/** The way to invite a friend. */
export const ReferAFriendCard = ({ onPressCard }: { onPressCard: () => void }) => (
  <Touch onPress={onPressCard} style={styles.card}>
    <View style={styles.words}>
      <CustomText {...type.section} color={colors.white}>
        {localize('user.referAFriend')}
      </CustomText>
      <CustomText {...type.quiet} color={getColorWithOpacity(colors.white, 0.85)} numberOfLines={2}>
        {localize('user.addSaveUpto')}
      </CustomText>
    </View>
    <CustomImage image={images.referAFriend} width={RfH(92)} />
  </Touch>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: RfW(12),
    paddingHorizontal: RfW(18),
    paddingVertical: RfH(12),
    borderRadius: RfH(18),
    backgroundColor: colors.primary,
  },
  words: { flex: 1, minWidth: 130 * LETTER_SCALE, gap: RfH(4) },
});
