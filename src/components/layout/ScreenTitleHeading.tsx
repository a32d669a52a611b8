import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { RfH } from '@/foundation/theme';
import { CustomText, type } from '../words/CustomText';

interface ScreenTitleHeadingProps {
  title: string;
  description?: string;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
}

/** The large title at the top of a page. */
export const ScreenTitleHeading = ({
  title,
  description = '',
  containerStyle,
  titleStyle,
  descriptionStyle,
}: ScreenTitleHeadingProps) => (
  <View style={[styles.box, containerStyle]}>
    <CustomText {...type.page} role="heading" aria-level={1} style={titleStyle}>
      {title}
    </CustomText>
    {!!description && (
      <CustomText {...type.body} color={type.quiet.color} style={descriptionStyle}>
        {description}
      </CustomText>
    )}
  </View>
);

const styles = StyleSheet.create({ box: { gap: RfH(8), paddingTop: RfH(8), paddingBottom: RfH(10) } });
