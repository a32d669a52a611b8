import type { Iso } from '@contract/types';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDayNames } from '@/components/dates/useDayNames';
import { colors, fonts, RfH, RfW, tones } from '@/foundation/theme';
import { CustomText, type } from '../words/CustomText';

interface BubbleProps {
  isOwn?: boolean;
  /** Of the other side, beside the foot of the bubble. */
  avatar?: ReactNode;
  /** Of the other side, above its words. */
  name?: string;
  text?: string;
  /** Above the text: a photo; or in its place: an answer with headings and lists. */
  children?: ReactNode;
  at?: Iso;
  /** In place of the time: what became of the message. */
  note?: ReactNode;
}

/** What somebody has said. */
export function Bubble({ isOwn = false, avatar, name, text, children, at, note }: BubbleProps) {
  const { dayAndTime } = useDayNames();
  return (
    <View style={[styles.row, isOwn && styles.ownRow]}>
      {avatar && <View style={[styles.avatar, !!(at || note) && styles.aboveTime]}>{avatar}</View>}
      <View style={[styles.column, isOwn && styles.ownColumn]}>
        <View style={[styles.bubble, isOwn ? styles.own : styles.other]}>
          {!!name && (
            <CustomText {...type.caption} fontFamily={fonts.fontMedium}>
              {name}
            </CustomText>
          )}
          {children}
          {!!text && (
            <CustomText {...type.body} color={isOwn ? colors.white : colors.secondary} selectable>
              {text}
            </CustomText>
          )}
        </View>
        {note ?? (!!at && <CustomText {...type.caption}>{dayAndTime(at)}</CustomText>)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: RfW(8), paddingRight: RfW(28) },
  ownRow: { justifyContent: 'flex-end', paddingRight: 0, paddingLeft: RfW(48) },
  avatar: { borderRadius: 15, overflow: 'hidden' },
  aboveTime: { marginBottom: RfH(20) },
  column: { flexShrink: 1, alignItems: 'flex-start', gap: RfH(4) },
  ownColumn: { alignItems: 'flex-end' },
  bubble: {
    maxWidth: '100%',
    gap: RfH(8),
    paddingHorizontal: RfW(14),
    paddingVertical: RfH(10),
    borderRadius: RfH(18),
    overflow: 'hidden',
  },
  own: { backgroundColor: colors.primary, borderBottomRightRadius: 5 },
  other: { backgroundColor: colors.white, borderWidth: 1, borderColor: tones.edge, borderBottomLeftRadius: 5 },
});
