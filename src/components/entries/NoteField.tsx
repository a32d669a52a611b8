import { NOTES_LENGTH } from '@contract/codes';
import { localize } from '@/foundation/texts';
import { CustomTextInput, type CustomTextInputProps } from './CustomTextInput';

/** A word about what is being recorded. */
export const NoteField = (props: Pick<CustomTextInputProps, 'value' | 'onChangeText'>) => (
  <CustomTextInput
    placeholder={localize('label.addNoteHere')}
    caption="hidden"
    maxLength={NOTES_LENGTH}
    multiline
    numberOfLines={3}
    {...props}
  />
);
