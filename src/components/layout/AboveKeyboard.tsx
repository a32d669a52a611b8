import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, type ViewStyle } from 'react-native';

interface AboveKeyboardProps {
  /** What its content leaves free at the foot of the screen: an open keyboard covers that first. */
  inset: number;
  children: ReactNode;
  pointerEvents?: 'box-none' | 'none';
  style?: ViewStyle | (ViewStyle | false)[];
}

/** Ends where an open keyboard begins. Its padding at the foot is its own: a phone writes over any other. */
export const AboveKeyboard = ({ inset, ...view }: AboveKeyboardProps) => (
  <KeyboardAvoidingView
    behavior={Platform.OS === 'web' ? undefined : 'padding'} // browsers see to it themselves
    keyboardVerticalOffset={-inset}
    {...view}
  />
);
