import { memo } from 'react';
import { RfH } from '@/foundation/theme';
import { TextEntry, type TextEntryProps } from './TextEntry';

/** The label stands above the box; `topMargin` is given in design points. */
export const CustomTextInput = memo(function CustomTextInput({ topMargin = 25, ...entry }: TextEntryProps) {
  return <TextEntry caption="above" topMargin={RfH(topMargin)} {...entry} />;
});
