import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RfH } from '@/foundation/theme';
import { CustomText, type } from '../words/CustomText';

interface ScreenTitleHeadingProps {
  title: string;
  description?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The large title at the top of a page. */
export const ScreenTitleHeading = ({ title, description = '', containerStyle }: ScreenTitleHeadingProps) => (
  <View style={[styles.box, containerStyle]}>
    <CustomText {...type.page} role="heading" aria-level={1}>
      {title}
    </CustomText>
    {!!description && (
      <CustomText {...type.body} color={type.quiet.color}>
        {description}
      </CustomText>
    )}
  </View>
);

const styles = StyleSheet.create({ box: { gap: RfH(8), paddingTop: RfH(8), paddingBottom: RfH(10) } });
