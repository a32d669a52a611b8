import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchIf } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { fonts, LETTER_SCALE, RfH, RfW } from '@/foundation/theme';

interface Figure {
  value: number | undefined;
  /** A key, which knows of one and of many. */
  name: string;
  onPress?: () => void;
}

interface ProfileHeadProps {
  picture: ReactNode;
  name: string;
  text?: string | null;
  figures: Figure[];
  /** What can be done: join, follow, edit. */
  children?: ReactNode;
}

/** Who a member is, or what a group is about. */
export const ProfileHead = ({ picture, name, text, figures, children }: ProfileHeadProps) => (
  <View style={styles.head}>
    <View style={styles.row}>
      {picture}
      <CustomText {...type.page} role="heading" aria-level={1} style={styles.name}>
        {name}
      </CustomText>
    </View>
    {!!text && <CustomText {...type.body}>{text}</CustomText>}
    <View style={styles.figures}>
      {figures.map(({ value = 0, name: figure, onPress }) => {
        const label = localize(figure, { count: value });
        return (
          <TouchIf key={figure} label={`${label}: ${value}`} role="link" onPress={onPress} style={styles.figure}>
            <CustomText {...type.section} fontFamily={fonts.fontSemibold}>
              {value}
            </CustomText>
            <CustomText {...type.caption}>{label}</CustomText>
          </TouchIf>
        );
      })}
    </View>
    {!!children && <View style={styles.actions}>{children}</View>}
  </View>
);

const styles = StyleSheet.create({
  head: { gap: RfH(14), paddingTop: RfH(4), paddingBottom: RfH(8) },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: RfW(14) },
  name: { flex: 1, minWidth: 150 * LETTER_SCALE },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: RfW(22), rowGap: RfH(4) },
  figure: { minHeight: 44, minWidth: 44, justifyContent: 'center' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: RfW(10) },
});
