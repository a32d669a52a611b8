import { type ReactNode, useState } from 'react';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { RoundedButton } from '../buttons/RoundedButton';
import { Sheet, type SheetProps } from '../dialogs/Sheet';
import { CustomTextInput } from './CustomTextInput';

interface EntryProps {
  title?: string;
  placeholder?: string;
  /** What it starts with. */
  value?: string;
  maxLength?: number;
  /** It is being saved: the caller closes the sheet once that has worked. */
  loader?: boolean;
  onSave: (text: string) => void;
  /** Why it could not be saved. */
  children?: ReactNode;
}

/** Asks for a short text: the name of something that isn't in a list. A tap outside doesn't lose it. */
export const CustomTextInputModal = ({
  visible,
  onClose,
  children,
  ...entry
}: EntryProps & Pick<SheetProps, 'visible' | 'onClose'>) => (
  <Sheet visible={visible} onClose={onClose} title={entry.title} closes={{ outside: false }}>
    <Entry {...entry} />
    {children}
  </Sheet>
);

function Entry({
  title,
  placeholder,
  value = '',
  maxLength = 100,
  loader = false,
  onSave,
}: Omit<EntryProps, 'children'>) {
  const [text, setText] = useState(value.slice(0, maxLength));
  const [isTried, setTried] = useState(false);
  const isMissing = !text.trim();
  function save() {
    setTried(true);
    if (!isMissing && !loader) onSave(text.trim());
  }
  return (
    <>
      <CustomTextInput
        autoFocus
        label={title}
        placeholder={placeholder}
        maxLength={maxLength}
        value={text}
        editable={!loader}
        onChangeText={setText}
        onSubmitEditing={save}
        hint={`${text.length}/${maxLength}`}
        error={isTried && isMissing ? localize('validation.fillIn') : undefined}
      />
      <RoundedButton title={localize('common.save')} loader={loader} onPress={save} style={{ marginTop: RfH(14) }} />
    </>
  );
}
