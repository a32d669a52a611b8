import type { ReactNode } from 'react';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Fields } from '@/components/layout/Fields';
import { Screen } from '@/components/layout/Screen';
import { Kept } from './Kept';
import type { PageFormState } from './usePageForm';

interface FormPageProps {
  title: string;
  /** What comes of it: "Save profile". */
  saveTitle: string;
  onSave: () => void;
  /** Something that belongs to it is on its way still. */
  isWaiting?: boolean;
  form: PageFormState;
  children: ReactNode;
  /** What lies over the page. */
  over?: ReactNode;
}

/** A page with a form and its one button; `usePageForm` is its state. While it is being sent, it can't be changed. */
export const FormPage = ({ title, saveTitle, onSave, isWaiting, form, children, over }: FormPageProps) => {
  return (
    <Screen
      header={<CustomHeader titleText={title} />}
      footer={
        <RoundedButton title={saveTitle} loader={form.isSending || isWaiting} disabled={form.isDone} onPress={onSave} />
      }
    >
      <Fields isHeld={form.isSending || form.isDone}>
        <Kept form={form} />
        {children}
      </Fields>
      {form.dialogs}
      {over}
    </Screen>
  );
};
