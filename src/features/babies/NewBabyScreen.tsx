import type { Baby, NewBaby } from '@contract/babies';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { animations } from '@/assets/animations';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Fields } from '@/components/layout/Fields';
import { Screen } from '@/components/layout/Screen';
import { useNavigationAround, useParams } from '@/components/navigation';
import { catchError } from '@/components/waiting/catchError';
import { CustomText, type } from '@/components/words/CustomText';
import { LeavingQuestion } from '@/features/forms/LeavingQuestion';
import { losesForm, useLeaving } from '@/features/forms/useLeaving';
import { checkisPrimaryOnly } from '@/foundation/activity';
import { switchBaby } from '@/foundation/app/routines';
import { babyListSelector } from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { dobWasConfirmed } from '@/foundation/storage';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';
import { useDraft } from '@/foundation/useDraft';
import { BabyForm } from './BabyForm';
import { babyChanges, toBabyRecord } from './birth';
import { addBabyAPI, deleteBabyAPI, updateBabyAPI } from './calls';
import { BabyDobConfirmationModal } from './DobConfirmation';
import { type BabyAnswers, useBabyForm } from './useBabyForm';
import { useBabyPhoto } from './useBabyPhoto';

/** Adds a baby, or changes and deletes the one it was opened for. */
export default catchError(function NewBabyScreen() {
  const { updateData } = useParams<'NewBaby'>();
  const dispatch = useDispatch();
  const babies = useSelector(babyListSelector);
  const baby = updateData?.id ? (babies?.find(({ id }) => id === updateData.id) ?? updateData) : undefined;
  const navigation = useNavigationAround();
  const draft = useDraft<BabyAnswers>(baby ? `baby,${baby.id}` : 'baby');
  const form = useBabyForm(baby ? 'edit' : 'add', baby, draft.found?.values);
  /** As it was when the form began: what others have changed since stays. */
  const [opened] = useState(baby);
  const [isSent, setSent] = useState(draft.found?.isSent ?? false);
  const storePhoto = useBabyPhoto();
  const { dialog, showRefusal } = useErrorDialog();
  const [add, isAdding] = useCall(addBabyAPI, { quiet: true });
  const [update, isUpdating] = useCall(updateBabyAPI, { quiet: true });
  const [remove, isDeleting] = useCall(deleteBabyAPI, { quiet: true });
  /** The new baby waits until its date of birth is confirmed. */
  const [pending, setPending] = useState<NewBaby>();
  const [isChangingDob, setChangingDob] = useState(false);
  const [isAdded, setAdded] = useState(false);
  const [isUpdated, setUpdated] = useState(false);
  const isSaving = isAdding || isUpdating;
  const { values, photo, changed, hasChanges } = form;
  const { dob, firstName } = values;

  useEffect(() => {
    if (hasChanges && !isAdded && !isUpdated) draft.keep({ values: changed, photo }, isSent);
    else draft.drop();
  }, [values, photo, isSent, isAdded, isUpdated]);
  // Whoever leaves a new baby finds it again.
  const mayLose = !!baby && hasChanges && !isUpdated && !isDeleting;
  const leaving = useLeaving(isSaving || mayLose ? losesForm(isSaving, draft.drop) : undefined);
  useEffect(() => {
    if (isUpdated) navigation?.goBack(); // once leaving needs no question any more
  }, [isUpdated]);

  async function save() {
    if (!form.submit(save)) return;
    if (!opened) return setPending(toBabyRecord(values));
    const updated = await update({ patientId: opened.id, data: babyChanges(values, opened) });
    if (!updated.ok) {
      showRefusal(updated, save);
      return;
    }
    draft.drop();
    setUpdated(true);
  }

  async function create(record: NewBaby) {
    setPending(undefined);
    setSent(true);
    const added = await add({ data: { ...record, draftId: draft.id } });
    if (!added.ok) {
      showRefusal(added, () => create(record));
      return;
    }
    draft.drop();
    dispatch(switchBaby(added.data)); // its parents want to log for it
    dobWasConfirmed(added.data.id);
    if (photo) storePhoto(added.data.id, photo);
    setAdded(true);
  }

  async function deleteBaby(given: Baby) {
    const deleted = await remove({ patientId: given.id });
    if (deleted.ok) navigate('Home');
    else showRefusal(deleted, () => deleteBaby(given));
  }
  const askToDelete = (given: Baby) =>
    alertBox(
      localize('constantMessages.deleteBabyMessageTitle', { babyName: given.firstName }),
      localize('constantMessages.deleteBabyMessageDescription'),
      {
        positiveText: localize('common.cancel'),
        negativeText: localize('baby.continueDeletingAccount'),
        onNegativeClick: () => deleteBaby(given),
      },
    );

  const goHome = () => {
    setAdded(false);
    navigate('Home');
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
          {form.isIncomplete && (
            <CustomText {...type.quiet} color={tones.danger} role="alert" style={{ textAlign: 'center' }}>
              {localize('baby.somethingIsMissing')}
            </CustomText>
          )}
          <RoundedButton
            title={localize('user.saveProfile')}
            onPress={save}
            loader={isSaving}
            disabled={form.isUploading || isDeleting || isAdded || isUpdated}
          />
        </>
      }
    >
      <Fields isHeld={isSaving || isDeleting}>
        <BabyForm form={form} onChangeDob={() => setChangingDob(true)} />
      </Fields>
      <BabyDobConfirmationModal
        show={!!pending || isChangingDob}
        baby={baby ? { ...baby, firstName } : { firstName, dob }}
        onConfirm={() => {
          setChangingDob(false);
          if (pending) create(pending);
        }}
        onClose={() => {
          setPending(undefined);
          setChangingDob(false);
        }}
      />
      <ResultCard
        visible={isAdded}
        onClose={goHome}
        party
        animation={animations['activity-lottie-baby-add']}
        title={localize('success.BabyAddedSuccessfully', { firstName })}
        text={localize('success.YourBabyAdded')}
        buttons={[{ title: localize('onBoarding.startTracking'), onPress: goHome }]}
      />
      <LeavingQuestion leaving={leaving} />
      {dialog}
    </Screen>
  );
});
