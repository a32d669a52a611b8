import { useDispatch, useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { SheetEnd } from '@/components/dialogs/SheetEnd';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { useForm } from '@/components/entries/useForm';
import { setUser } from '@/foundation/app/routines';
import { userSelector } from '@/foundation/app/selectors';
import { dropChangesOf } from '@/foundation/drafts';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { correctAddress } from './calls';
import { EmailField } from './EmailField';
import { emailProblem, OWN_FORM } from './rules';

interface AddressSheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Corrects an address that is still to be proved, for an account that holds a baby already. */
export const AddressSheet = ({ visible, onClose }: AddressSheetProps) => (
  <Sheet visible={visible} onClose={onClose} title={localize('auth.wantToUpdateYourEmail')}>
    <Address onSaved={onClose} />
  </Sheet>
);

function Address({ onSaved }: { onSaved: () => void }) {
  const dispatch = useDispatch();
  const { id: userId, email } = useSelector(userSelector);
  const form = useForm('address', { email }, (values) => ({ email: emailProblem(values.email) }));
  const [correct, isSaving] = useCall(correctAddress, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();

  async function save() {
    if (isSaving || !form.submit()) return;
    const saved = await correct({ userId, data: form.values });
    if (!saved.ok) return showRefusal(saved, save);
    dropChangesOf(OWN_FORM); // the first run would bring back the old one: it begins with what the account has by now
    onSaved();
    dispatch(setUser(saved.data));
  }
  return (
    <>
      <EmailField {...form.field('email')} onSubmitEditing={save} autoFocus />
      <SheetEnd>
        <RoundedButton title={localize('auth.resendCode')} loader={isSaving} onPress={save} />
      </SheetEnd>
      {dialog}
    </>
  );
}
