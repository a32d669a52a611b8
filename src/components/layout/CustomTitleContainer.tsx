import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, RfH, RfW } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { CustomImage } from '../pictures/CustomImage';
import type { ImageValue } from '../pictures/Picture';
import { CustomText, type } from '../words/CustomText';
import { Card } from './Card';

interface CustomTitleContainerProps {
  title?: string;
  rightText?: string;
  onPressRightText?: () => void;
  disableRighOnPress?: boolean;
  rightImage?: ImageValue;
  rightImageHeight?: number;
  rightImageWidth?: number;
  onPressRightImage?: () => void;
  rightComponent?: () => ReactNode;
  children?: ReactNode;
  /** The title line alone. */
  hideContainer?: boolean;
  mainContainerStyle?: StyleProp<ViewStyle>;
  topMargin?: number;
  backgroundColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A section of a page: its title, something to do at the right, and a card. */
export const CustomTitleContainer = ({
  title = '',
  rightText = '',
  onPressRightText,
  disableRighOnPress = false,
  rightImage,
  rightImageHeight = RfH(24),
  rightImageWidth = RfH(24),
  onPressRightImage = () => {},
  rightComponent,
  children,
  hideContainer = false,
  mainContainerStyle,
  topMargin = 20,
  backgroundColor = colors.transparent,
  containerStyle,
}: CustomTitleContainerProps) => (
  <View style={[{ marginTop: topMargin, backgroundColor }, containerStyle]}>
    <View style={styles.line}>
      {!!title && (
        <CustomText {...type.section} role="heading" aria-level={2} style={styles.title}>
          {title}
        </CustomText>
      )}
      {!!rightText && (
        <Touch onPress={onPressRightText} disabled={disableRighOnPress} hitSlop={12}>
          <CustomText {...type.link} style={disableRighOnPress && { opacity: 0.4 }}>
            {rightText}
          </CustomText>
        </Touch>
      )}
      {!!rightImage && (
        <CustomImage
          image={rightImage}
          imageHeight={rightImageHeight}
          imageWidth={rightImageWidth}
          submitFunction={onPressRightImage}
          alt={title}
        />
      )}
      {rightComponent?.()}
    </View>
    {!hideContainer && <Card style={[styles.card, mainContainerStyle]}>{children}</Card>}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: RfW(12) },
  title: { flexShrink: 1 },
  card: { marginTop: RfH(12) },
});
