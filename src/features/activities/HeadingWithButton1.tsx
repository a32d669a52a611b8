import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { type IconFamily, Icon as VectorIcon } from '@/components/pictures/VectorIcon';
import { CustomText, type } from '@/components/words/CustomText';
import { colors, RfH, RfW } from '@/foundation/theme';

interface HeadingWithButton1Props {
  title: string;
  buttonText?: string;
  rightTextIcon?: string;
  rightTextIconFamily?: IconFamily;
  onPress?: () => void;
  style?: StyleProp<TextStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
}

/** The heading of a list, with what narrows it down. */
export const HeadingWithButton1 = ({
  title,
  buttonText,
  rightTextIcon,
  rightTextIconFamily,
  onPress,
  style,
  buttonTextStyle,
}: HeadingWithButton1Props) => (
  <View style={styles.row}>
    <CustomText {...type.section} role="heading" aria-level={2} style={style}>
      {title}
    </CustomText>
    {!!buttonText && (
      <Touch onPress={onPress} style={styles.button}>
        <CustomText {...type.value} style={buttonTextStyle}>
          {buttonText}
        </CustomText>
        {rightTextIcon && (
          <VectorIcon name={rightTextIcon} iconFamily={rightTextIconFamily} size={RfH(18)} color={colors.secondary} />
        )}
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  button: { flexDirection: 'row', alignItems: 'center', gap: RfW(8), minHeight: 44 },
});
