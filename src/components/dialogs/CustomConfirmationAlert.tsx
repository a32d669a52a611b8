import type { StyleProp, TextStyle } from 'react-native';
import type { ImageValue } from '../pictures/Picture';
import { ResultCard } from './ResultCard';

interface CustomConfirmationAlertProps {
  visible?: boolean;
  mainTitle?: string;
  subtitle?: string;
  image?: ImageValue;
  confirmButtonText?: string;
  onPress?: () => void;
  cancelButtonText?: string;
  /** The second button and the back key. */
  close?: () => void;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
}

/** A question with two answers. */
export const CustomConfirmationAlert = ({
  visible = false,
  mainTitle,
  subtitle,
  image,
  confirmButtonText,
  onPress,
  cancelButtonText,
  close,
  titleStyle,
  subTitleStyle,
}: CustomConfirmationAlertProps) => (
  <ResultCard
    visible={visible}
    onClose={close}
    closes={{ outside: false }}
    image={image}
    title={mainTitle}
    text={subtitle}
    titleStyle={titleStyle}
    textStyle={subTitleStyle}
    buttons={[
      { title: confirmButtonText, onPress },
      { title: cancelButtonText, onPress: close, look: 'outline' },
    ]}
  />
);
