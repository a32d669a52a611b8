import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import type { Line } from '@/features/activities/register';
import { activityVisual, type Shown } from '@/features/activities/visual';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, LETTER_SCALE, RfH, RfW, responsiveFontSize } from '@/foundation/theme';

interface BabyDetailsInfoBoxProps {
  activity: Shown;
  title: string;
  lines: Line[];
  onPress: () => void;
  addOnPress: () => void;
}

/** When an activity was last, with the way to its details and to its form. */
export function BabyDetailsInfoBox({ activity, title, lines, onPress, addOnPress }: BabyDetailsInfoBoxProps) {
  const { color, picture } = activityVisual(activity);
  return (
    <View style={styles.box}>
      <Touch onPress={onPress} style={[styles.face, { backgroundColor: getColorWithOpacity(color, 0.16) }]}>
        <View style={styles.header}>
          <CustomImage image={picture} width={RfH(22)} />
          <CustomText {...type.value} numberOfLines={2} fontFamily={fonts.fontSemibold} style={styles.title}>
            {title}
          </CustomText>
        </View>
        {lines.map(([label, value]) => (
          <View key={label} style={styles.line}>
            <CustomText {...caption} numberOfLines={1} style={styles.label}>
              {localize(label)}
            </CustomText>
            <CustomText {...known} numberOfLines={1} style={styles.value}>
              {value || '–'}
            </CustomText>
          </View>
        ))}
      </Touch>
      <Touch onPress={addOnPress} label={localize('dashBoard.log', { name: title })} hitSlop={8} style={styles.plus}>
        <Icon name="plus" size={18} color={colors.secondary} />
      </Touch>
    </View>
  );
}

const caption = {
  ...type.caption,
  fontSize: responsiveFontSize(13),
  color: getColorWithOpacity(colors.secondary, 0.78),
};
const known = { ...caption, fontFamily: fonts.fontMedium, color: colors.secondary };

/** Boxes that wait for their contents are as high as those that have them. */
export const BOX_HEIGHT = RfH(94);
/** Two stand side by side; large letters put one below the other. */
const BOX_WIDTH = 96 * LETTER_SCALE;
const PLUS = 28;

const styles = StyleSheet.create({
  box: { flex: 1, minWidth: BOX_WIDTH, minHeight: BOX_HEIGHT, borderRadius: RfH(16), backgroundColor: colors.white },
  face: { flex: 1, borderRadius: RfH(16), padding: RfW(12), gap: RfH(5) },
  header: { flexDirection: 'row', alignItems: 'center', gap: RfW(8), paddingRight: PLUS, minHeight: PLUS },
  title: { flex: 1 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: RfW(6) },
  label: { flexShrink: 1 },
  value: { fontVariant: ['tabular-nums'] },
  plus: {
    position: 'absolute',
    top: RfW(12),
    right: RfW(10),
    width: PLUS,
    height: PLUS,
    borderRadius: PLUS / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
