import { RELATION } from '@contract/codes';
import type { Id } from '@contract/types';
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { BabyForm } from '@/features/babies/BabyForm';
import { babySlides } from '@/features/babies/babySlides';
import { toBabyRecord } from '@/features/babies/birth';
import { addBabyAPI } from '@/features/babies/calls';
import { BabyDobConfirmationModal } from '@/features/babies/DobConfirmation';
import { type BabyAnswers, useBabyForm } from '@/features/babies/useBabyForm';
import { useBabyPhoto } from '@/features/babies/useBabyPhoto';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { switchBaby } from '@/foundation/app/routines';
import { dobWasConfirmed } from '@/foundation/storage';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { uuid } from '@/foundation/uuid';
import { AnotherEmail } from './AnotherEmail';
import { useAnswersSoFar, useKeptAnswers } from './answers';
import { Steps, useSettled } from './Steps';

const QUESTIONS = [
  'onBoarding.letsStartWithYourBabysGender',
  'onBoarding.whatIsYourBabyName',
  'onBoarding.whenWaSBabyBorn',
  'onBoarding.wasTheBabyBornBeforeFullTerm',
  'onBoarding.howWasTheBabyBorn',
  'onBoarding.whatWasBabysBirthWeight',
  'onBoarding.whatWasBabysBirthHeight',
  'onBoarding.whatDoesBabyLookLike',
];
const LAST = babySlides.length - 1;

interface Answers extends BabyAnswers {
  at: number;
  isOnePage: boolean;
  draftId: Id;
}

/** The questions about the first baby, one by one or on one page. */
export function BabySteps() {
  const before = useAnswersSoFar<Answers>('baby');
  const form = useBabyForm('first', undefined, before);
  const [at, setAt] = useState(before.at ?? 0);
  const [isOnePage, setOnePage] = useState(before.isOnePage ?? false);
  const [draftId] = useState(before.draftId ?? uuid);
  const isSettled = useSettled(at);
  const [isBusy, setBusy] = useState(false);
  const [isConfirming, setConfirming] = useState(false);
  const [create] = useCall(addBabyAPI, { quiet: true });
  const dispatch = useDispatch();
  const storePhoto = useBabyPhoto();
  const { dialog, showRefusal } = useErrorDialog();
  const { firstName, dob } = form.values;
  useKeptAnswers('baby', { values: form.values, photo: form.photo, at, isOnePage, draftId } satisfies Answers);

  async function store() {
    setConfirming(false);
    setBusy(true);
    const created = await create({ data: { ...toBabyRecord(form.values), relation: RELATION.CAREGIVER, draftId } });
    if (created.ok) {
      const baby = created.data;
      dispatch(switchBaby(baby));
      if (isOnePage) dobWasConfirmed(baby.id);
      if (form.photo) storePhoto(baby.id, form.photo);
    } else showRefusal(created, store);
    setBusy(false);
  }

  function next() {
    if (!isSettled) return; // the return key takes double presses too
    const { field } = babySlides[at]!;
    if (field && !form.check(field, next)) return;
    if (at < LAST) return setAt(at + 1);
    const doubtful = babySlides.findIndex((slide) => slide.field && !form.check(slide.field, next));
    if (doubtful >= 0) setAt(doubtful);
    else if (form.submit(next)) store();
  }

  const confirm = () => setConfirming(form.submit(confirm));

  function skip() {
    trackEvent(AnalyticsEvents.onboarding.skip_pressed, { value: 'baby-intro' });
    setOnePage(true);
  }

  if (isOnePage) {
    return (
      <Steps
        progress={[1, 0]}
        title={localize('onBoarding.babyDetails')}
        onBack={() => setOnePage(false)}
        button={{
          title: localize('common.next'),
          onPress: confirm,
          loader: isBusy,
          disabled: form.isUploading,
        }}
        below={<AnotherEmail />}
      >
        <BabyForm form={form} />
        <BabyDobConfirmationModal
          show={isConfirming}
          baby={{ firstName, dob }}
          onConfirm={store}
          onClose={() => setConfirming(false)}
        />
        {dialog}
      </Steps>
    );
  }
  const { Slide } = babySlides[at]!;
  return (
    <Steps
      progress={[(at + 1) / babySlides.length, 0]}
      title={localize(QUESTIONS[at]!, { babyName: firstName.trim() })}
      subtitle={at ? undefined : localize('onBoarding.aboutBabyInBrief')}
      onBack={at ? () => setAt(at - 1) : undefined}
      onSkip={skip}
      isSettled={isSettled}
      isLow={!at || at === LAST}
      button={
        at
          ? {
              title: localize(at === LAST ? 'common.done' : 'common.next'),
              onPress: next,
              loader: isBusy,
              disabled: form.isUploading,
            }
          : undefined
      }
    >
      <Slide form={form} isCurrent onNext={next} />
      {dialog}
    </Steps>
  );
}
