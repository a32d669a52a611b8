import { memo } from 'react';
import { localize } from '@/foundation/texts';
import { TextEntry, type TextEntryProps } from './TextEntry';

interface CustomTextInputNewProps extends TextEntryProps {
  isshowLabel?: boolean;
  /** The whole field is a button that opens a picker. */
  textModeOnly?: boolean;
  textModeOnlyPlaceholderText?: string;
  noOfLines?: number;
}

/** The label stands inside the box, above the value; `topMargin` is used as it is given. */
export const CustomTextInputNew = memo(function CustomTextInputNew({
  label,
  placeholder,
  isshowLabel = true,
  textModeOnly = false,
  textModeOnlyPlaceholderText = localize('common.select'),
  noOfLines,
  onPress,
  topMargin = 16,
  ...entry
}: CustomTextInputNewProps) {
  return (
    <TextEntry
      caption={isshowLabel ? 'inside' : 'hidden'}
      label={label || placeholder}
      placeholder={textModeOnly ? textModeOnlyPlaceholderText : placeholder}
      numberOfLines={noOfLines}
      onPress={textModeOnly ? (onPress ?? (() => {})) : undefined}
      topMargin={topMargin}
      {...entry}
    />
  );
});
