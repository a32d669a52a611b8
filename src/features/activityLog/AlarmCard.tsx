import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { images } from '@/assets/images';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { colors, getColorWithOpacity, RfH, RfW, responsiveFontSize } from '@/foundation/theme';

interface AlarmCardProps {
  picture: (typeof images)[keyof typeof images];
  title: string;
  text: string;
  /** What leads on to more. */
  children?: ReactNode;
}

/** What can't wait of something that is logged: while it is entered, and once it is saved. */
export const AlarmCard = ({ picture, title, text, children }: AlarmCardProps) => (
  <View style={styles.card}>
    <CustomImage image={picture} width={32} />
    <View style={styles.words}>
      <View role="alert">
        <CustomText {...type.section} fontSize={responsiveFontSize(16)}>
          {title}
        </CustomText>
        <CustomText {...type.quiet} color={colors.secondary}>
          {text}
        </CustomText>
      </View>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: RfW(12),
    paddingHorizontal: RfW(14),
    paddingVertical: RfH(14),
    borderRadius: RfH(16),
    backgroundColor: getColorWithOpacity(colors.salmonPink, 0.16),
  },
  words: { flex: 1 },
});
