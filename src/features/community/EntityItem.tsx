import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { LETTER_SCALE, RfH, RfW, surface, tones } from '@/foundation/theme';

interface EntityItemProps {
  picture: ReactNode;
  title: string;
  /** How many are with it. */
  count: string;
  text?: string | null;
  /** The button at its end. */
  action?: ReactNode;
  onPress?: () => void;
  /** A row of a list, or a card among others side by side. */
  look?: 'row' | 'card';
}

/** A group or a member, which opens, with the button that joins or follows. */
export function EntityItem({ picture, title, count, text, action, onPress, look = 'row' }: EntityItemProps) {
  const isCard = look === 'card';
  return (
    <View style={isCard ? styles.card : styles.row}>
      <Touch role="link" disabled={!onPress} onPress={onPress} style={isCard ? styles.above : styles.beside}>
        {picture}
        <View style={isCard ? styles.centred : styles.words}>
          <CustomText {...type.value} numberOfLines={2} style={isCard && styles.middle}>
            {title}
          </CustomText>
          <CustomText {...type.caption} style={isCard && styles.middle}>
            {count}
          </CustomText>
          {!!text && !isCard && (
            <CustomText {...type.quiet} numberOfLines={2}>
              {text}
            </CustomText>
          )}
        </View>
      </Touch>
      {action}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: RfW(10),
    paddingVertical: RfH(10),
    borderBottomWidth: 1,
    borderBottomColor: tones.separator,
  },
  beside: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(12),
    minWidth: 130 * LETTER_SCALE,
    minHeight: 44,
  },
  words: { flex: 1, gap: 2 },
  card: {
    ...surface,
    width: RfW(148) * Math.min(LETTER_SCALE, 1.6),
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: RfH(10),
    padding: RfW(12),
  },
  above: { alignItems: 'center', alignSelf: 'stretch', gap: RfH(8) },
  centred: { alignItems: 'center', alignSelf: 'stretch', gap: 2 },
  middle: { textAlign: 'center' },
});
