import type { Baby } from '@contract/babies';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { animations } from '@/assets/animations';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Fields } from '@/components/layout/Fields';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { catchError } from '@/components/waiting/catchError';
import { Refusal } from '@/components/words/Refusal';
import { Kept } from '@/features/forms/Kept';
import { checkisPrimaryOnly } from '@/foundation/activity';
import { babyListSelector } from '@/foundation/app/selectors';
import { askToLose } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { dobWasConfirmed } from '@/foundation/storage';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { BabyForm } from './BabyForm';
import { deleteBabyAPI } from './calls';
import { BabyDobConfirmationModal } from './DobConfirmation';
import { useBabyForm } from './useBabyForm';

/** Adds a baby, or changes and deletes the one it was opened for. */
export default catchError(function NewBabyScreen() {
  const { updateData } = useParams<'NewBaby'>();
  const babies = useSelector(babyListSelector);
  const baby = updateData?.id ? (babies?.find(({ id }) => id === updateData.id) ?? updateData) : undefined;
  const form = useBabyForm(baby ? 'edit' : 'add', baby);
  const { isSending, isDone } = form;
  const { dob, firstName } = form.values;
  const [remove, isDeleting] = useCall(deleteBabyAPI, { quiet: true });
  /** All is told, but for a yes to the date of birth. */
  const [isConfirming, setConfirming] = useState(false);
  const [isChangingDob, setChangingDob] = useState(false);
  const [added, setAdded] = useState<Baby>();

  async function save() {
    if (!form.submit(save)) return;
    if (!baby) return setConfirming(true);
    const updated = await form.update();
    if (updated.ok) form.leaving.leave();
  }

  async function create() {
    setConfirming(false);
    const created = await form.create();
    if (!created.ok) return;
    dobWasConfirmed(created.data.id);
    setAdded(created.data);
  }

  async function deleteBaby(given: Baby) {
    const deleted = await remove({ patientId: given.id });
    if (!deleted.ok) return form.showRefusal(deleted, () => deleteBaby(given));
    form.giveUp();
    form.leaving.leave(() => {}); // the page may be closed already
    navigate('Home');
  }
  const askToDelete = (given: Baby) =>
    askToLose(
      localize('constantMessages.deleteBabyMessageTitle', { babyName: given.firstName }),
      localize('constantMessages.deleteBabyMessageDescription'),
      localize('baby.continueDeletingAccount'),
      () => deleteBaby(given),
    );

  const goHome = () => {
    setAdded(undefined);
    navigate('Home');
  };
  const share = () => {
    goHome();
    navigate('FamilyCareGiver', { babyDetails: added });
  };
  const mayDelete = baby && checkisPrimaryOnly(baby) && (babies?.length ?? 0) > 1;
  return (
    <Screen
      header={
        <CustomHeader
          titleText={localize(baby ? 'baby.editBaby' : 'baby.newBaby')}
          rightIcon="trash"
          rightLabel={localize('baby.deleteBaby')}
          onPressRight={mayDelete ? () => !isDeleting && askToDelete(baby) : undefined}
        />
      }
      footer={
        <>
          <Refusal text={form.isIncomplete && localize('baby.somethingIsMissing')} />
          <RoundedButton
            title={localize('user.saveProfile')}
            onPress={save}
            loader={isSending}
            disabled={form.isUploading || isDeleting || isDone}
          />
        </>
      }
    >
      <Fields isHeld={isSending || isDeleting}>
        <Kept form={form} />
        <BabyForm form={form} onChangeDob={() => setChangingDob(true)} />
      </Fields>
      <BabyDobConfirmationModal
        show={isConfirming || isChangingDob}
        baby={baby ? { ...baby, firstName } : { firstName, dob }}
        onConfirm={() => {
          setChangingDob(false);
          if (isConfirming) create();
        }}
        onClose={() => {
          setConfirming(false);
          setChangingDob(false);
        }}
      />
      <ResultCard
        visible={!!added}
        onClose={goHome}
        party
        animation={animations['activity-lottie-baby-add']}
        title={localize('success.BabyAddedSuccessfully', { firstName })}
        text={localize('success.YourBabyAdded', { firstName })}
        buttons={[
          { title: localize('onBoarding.startTracking'), onPress: goHome },
          { title: localize('baby.shareWithFamily'), onPress: share, look: 'text' },
        ]}
      />
      {form.dialogs}
    </Screen>
  );
});
