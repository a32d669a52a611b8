import type { Baby, BabyInput } from '@contract/types';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { animations } from '@/assets/animations';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useNavigationAround, useParams } from '@/components/navigation';
import { catchError } from '@/components/waiting/catchError';
import { CustomText, type } from '@/components/words/CustomText';
import { checkisPrimaryOnly } from '@/foundation/activity';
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
import { BabyDobConfirmationModal } from './DobConfirmation';
import { addBabyAPI, deleteBabyAPI, getBabyListAPI, updateBabyAPI } from './slice';
import { useBabyChanges } from './useBabyChanges';
import { type BabyAnswers, useBabyForm } from './useBabyForm';
import { useBabyPhoto } from './useBabyPhoto';

const DONE = {
  added: {
    title: 'success.BabyAddedSuccessfully',
    subTitle: 'success.YourBabyAdded',
    button: 'onBoarding.startTracking',
    animation: animations['activity-lottie-baby-add'],
  },
  deleted: {
    title: 'success.BabydeletedSuccessfully',
    subTitle: 'success.YourBabydeleted',
    button: 'common.continue',
    animation: animations['activity-lottie-success'],
  },
};

/** Adds a baby, or changes and deletes the one it was opened for. */
export default catchError(function NewBabyScreen() {
  const { updateData } = useParams<'NewBaby'>();
  const babies = useSelector(babyListSelector);
  const baby = updateData?.id ? (babies?.find(({ id }) => id === updateData.id) ?? updateData) : undefined;
  const navigation = useNavigationAround();
  const draft = useDraft<BabyAnswers>('baby');
  const form = useBabyForm(baby ? 'edit' : 'add', baby, baby ? undefined : draft.found?.values);
  /** As it was when the form began: what others have changed since stays. */
  const [opened] = useState(baby);
  const [initial] = useState(form.values);
  const [isSent, setSent] = useState(draft.found?.isSent ?? false);
  const changes = useBabyChanges();
  const storePhoto = useBabyPhoto();
  const { dialog, showRefusal } = useErrorDialog();
  const [add, isAdding] = useCall(addBabyAPI, { quiet: true });
  const [update, isUpdating] = useCall(updateBabyAPI, { quiet: true });
  const [remove, isDeleting] = useCall(deleteBabyAPI, { quiet: true });
  const [load] = useCall(getBabyListAPI, { quiet: true });
  /** The new baby waits until its date of birth is confirmed. */
  const [pending, setPending] = useState<BabyInput>();
  const [isChangingDob, setChangingDob] = useState(false);
  const [done, setDone] = useState<keyof typeof DONE>();
  const { values, photo } = form;
  const { dob, firstName } = values;

  useEffect(() => {
    if (!baby && (photo || values !== initial)) draft.keep({ values, photo }, isSent);
  }, [values, photo, isSent]);

  async function save() {
    if (!form.submit(save)) return;
    if (!opened) return setPending(toBabyRecord(values));
    const updated = await update({ patientId: opened.id, data: babyChanges(values, opened) });
    if (updated.ok) {
      changes.changed(updated.data);
      navigation?.goBack();
    } else if (!updated.superseded) showRefusal(updated.error);
  }

  async function create(record: BabyInput) {
    setPending(undefined);
    setSent(true);
    const added = await add({ ...record, draftId: draft.id });
    if (!added.ok) {
      if (!added.superseded) showRefusal(added.error);
      return;
    }
    draft.drop();
    changes.added(added.data);
    dobWasConfirmed(added.data.id);
    if (photo) storePhoto(added.data.id, photo);
    setDone('added');
  }

  async function deleteBaby({ id }: Baby) {
    const deleted = await remove({ patientId: id });
    const left = deleted.ok ? undefined : await load(); // the answer to an earlier try may have got lost
    if (deleted.ok || (left?.ok && !left.data.some((known) => known.id === id))) {
      changes.deleted(id);
      setDone('deleted');
    } else if (!deleted.superseded) showRefusal(deleted.error);
  }
  const askToDelete = (given: Baby) =>
    alertBox(
      localize('constantMessages.deleteBabyMessageTitle'),
      localize('constantMessages.deleteBabyMessageDescription'),
      {
        positiveText: localize('common.cancel'),
        negativeText: localize('baby.continueDeletingAccount'),
        onNegativeClick: () => deleteBaby(given),
      },
    );

  const goHome = () => {
    setDone(undefined);
    navigate('Home');
  };
  const mayDelete = baby && checkisPrimaryOnly(baby) && (babies?.length ?? 0) > 1;
  const result = done && DONE[done];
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
            loader={isAdding || isUpdating}
            disabled={form.isUploading || isDeleting || !!done}
          />
        </>
      }
    >
      <BabyForm form={form} onChangeDob={() => setChangingDob(true)} />
      <BabyDobConfirmationModal
        show={!!pending || isChangingDob}
        baby={{ id: baby?.id, firstName, dob }}
        onConfirm={(confirmed) => {
          setChangingDob(false);
          if (pending) create(pending);
          else form.set({ dob: confirmed });
        }}
        onClose={() => {
          setPending(undefined);
          setChangingDob(false);
        }}
      />
      <ResultCard
        visible={!!result}
        onClose={goHome}
        party={done === 'added'}
        animation={result?.animation}
        title={result && localize(result.title)}
        text={result && localize(result.subTitle)}
        buttons={[{ title: result && localize(result.button), onPress: goHome }]}
      />
      {dialog}
    </Screen>
  );
});
