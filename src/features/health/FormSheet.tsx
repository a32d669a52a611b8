import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import type { FormState } from '@/components/entries/useForm';
import { Refusal } from '@/components/words/Refusal';
import { Kept } from '@/features/forms/Kept';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import type { SheetFormState } from './useSheetForm';

interface FormSheetProps {
  visible: boolean;
  /** Names the baby too. */
  title: string;
  /** What comes of it: "Save contact". */
  saveTitle: string;
  form: Omit<SheetFormState<string>, keyof FormState<string>>;
  children: ReactNode;
}

/** A form over the list that it belongs to; `useSheetForm` is its state. */
export const FormSheet = ({ visible, title, saveTitle, form, children }: FormSheetProps) => (
  <Sheet
    visible={visible}
    onClose={form.close}
    title={title}
    footer={
      <Footer>
        <Refusal text={form.refusal} />
        <View style={styles.buttons}>
          {form.remove && (
            <RoundedButton
              look="danger"
              title={localize('common.delete')}
              loader={form.isDeleting}
              disabled={form.isSaving}
              onPress={form.remove}
              style={styles.remove}
            />
          )}
          <RoundedButton
            title={saveTitle}
            loader={form.isSaving}
            disabled={form.isDeleting}
            onPress={form.save}
            style={styles.save}
          />
        </View>
      </Footer>
    }
  >
    <View style={styles.fields}>
      <Kept form={form} />
      {children}
    </View>
    {form.dialogs}
  </Sheet>
);

const styles = StyleSheet.create({
  fields: { gap: RfH(14) },
  buttons: { flexDirection: 'row', gap: RfW(10) },
  remove: { flex: 1 },
  save: { flex: 2 },
});
