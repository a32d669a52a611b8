import type { ReactNode } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { RfH } from '@/foundation/theme';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Field, type FieldProps } from './Field';
import { filterText, type TextFilter } from './filterText';

type Passed = Omit<FieldProps, 'onChangeText' | 'clearable' | 'onReveal' | 'revealed' | 'right' | 'boxStyle'>;

export interface TextEntryProps extends TextFilter, Passed {
  onChangeHandler?: (text: string) => void;
  showClearButton?: boolean;
  /** Makes it a password field with an eye. */
  handleShowPassword?: (shown: boolean) => void;
  showPasswordField?: boolean;
  /** Gives way to the value. */
  rightIcon?: ImageValue;
  showRightIconWithValue?: boolean;
  rightComponent?: ReactNode;
  topMargin?: number;
  inputLabelStyle?: StyleProp<TextStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  textInputInnerContainer?: StyleProp<ViewStyle>;
}

/** What a password manager may fill in. */
function autoFill({
  handleShowPassword,
  secureTextEntry,
  keyboardType,
}: TextEntryProps): TextInputProps['autoComplete'] {
  if (handleShowPassword || secureTextEntry) return 'current-password';
  return keyboardType === 'email-address' ? 'email' : 'off';
}

/** A field that its form owns: the form gives the text and is told of each accepted change. */
export function TextEntry(props: TextEntryProps) {
  const {
    isSpecialCharactersAllowed,
    isOnlyAlphabetsAllowed,
    isSpaceAllowed,
    onChangeHandler,
    showClearButton = true,
    handleShowPassword,
    showPasswordField = false,
    rightIcon,
    showRightIconWithValue = false,
    rightComponent,
    topMargin = 0,
    inputLabelStyle,
    textInputStyle,
    textInputInnerContainer,
    error,
    style,
    ...field
  } = props;
  return (
    <Field
      autoComplete={autoFill(props)}
      autoCapitalize="none"
      autoCorrect={false}
      submitBehavior={field.next ? 'submit' : 'blurAndSubmit'} // the return key ends a text of several lines too
      {...field}
      error={capitalizeFirstLetter(error)}
      onChangeText={(text) => {
        const accepted = filterText(text, { isSpecialCharactersAllowed, isOnlyAlphabetsAllowed, isSpaceAllowed });
        if (accepted !== undefined) onChangeHandler?.(accepted);
      }}
      clearable={showClearButton && !handleShowPassword}
      onReveal={handleShowPassword}
      revealed={showPasswordField}
      right={
        <>
          {!!rightIcon && (showRightIconWithValue || !field.value) && <CustomImage image={rightIcon} width={RfH(22)} />}
          {rightComponent}
        </>
      }
      style={[{ marginTop: topMargin }, style]}
      labelStyle={inputLabelStyle}
      inputStyle={textInputStyle}
      boxStyle={textInputInnerContainer}
    />
  );
}
