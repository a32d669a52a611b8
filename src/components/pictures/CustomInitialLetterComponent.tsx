import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { getCharacterAtSpecificPosition } from '@/foundation/helpers';
import { colors, fonts, getColorWithOpacity, responsiveFontSize } from '@/foundation/theme';
import { CustomText } from '../words/CustomText';

interface CustomInitialLetterComponentProps {
  firstName?: string;
  lastName?: string;
  containerStyle?: StyleProp<ViewStyle>;
  customInitialLetter?: StyleProp<TextStyle>;
}

/** Two letters of a name for somebody without a photo. */
export const CustomInitialLetterComponent = ({
  firstName = '',
  lastName = '',
  containerStyle,
  customInitialLetter,
}: CustomInitialLetterComponentProps) => (
  <View style={[styles.circle, containerStyle]}>
    <CustomText
      fontFamily={fonts.fontSemibold}
      fontSize={responsiveFontSize(18)}
      color={colors.primary}
      style={customInitialLetter}
    >
      {getCharacterAtSpecificPosition(firstName, 0)}
      {lastName ? getCharacterAtSpecificPosition(lastName, 0) : getCharacterAtSpecificPosition(firstName, 1)}
    </CustomText>
  </View>
);

const styles = StyleSheet.create({
  circle: {
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: getColorWithOpacity(colors.primary, 0.05),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
