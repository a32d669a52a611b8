import { RELATION } from '@contract/codes';
import { useState } from 'react';
import { BabyForm } from '@/features/babies/BabyForm';
import { babySlides } from '@/features/babies/babySlides';
import { BabyDobConfirmationModal } from '@/features/babies/DobConfirmation';
import type { BabyFormState } from '@/features/babies/useBabyForm';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { dobWasConfirmed } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import { AnotherEmail } from './AnotherEmail';
import { NotBornYet } from './NotBornYet';
import { Steps, useSettled } from './Steps';

/** With what helps to answer; `needsBirth` where nobody gets on before it. */
const QUESTIONS: { title: string; hint?: string; needsBirth?: boolean }[] = [
  { title: 'onBoarding.letsStartWithYourBabysGender', hint: 'onBoarding.aboutBabyInBrief', needsBirth: true },
  { title: 'onBoarding.whatIsYourBabyName' },
  { title: 'onBoarding.whenWaSBabyBorn', hint: 'onBoarding.checkBirth', needsBirth: true },
  { title: 'onBoarding.wasTheBabyBornBeforeFullTerm' },
  { title: 'onBoarding.howWasTheBabyBorn' },
  { title: 'onBoarding.whatWasBabysBirthWeight', hint: 'onBoarding.mayBeLeftOut' },
  { title: 'onBoarding.whatWasBabysBirthHeight', hint: 'onBoarding.mayBeLeftOut' },
  { title: 'onBoarding.whatDoesBabyLookLike', hint: 'onBoarding.mayBeLeftOut' },
];
const LAST = babySlides.length - 1;

/** The questions about the first baby, one by one or on one page. */
export function BabySteps({ form }: { form: BabyFormState }) {
  const { at, isOnePage } = form;
  const setAt = (next: number) => form.set({ at: next });
  const isSettled = useSettled(at);
  const [isConfirming, setConfirming] = useState(false);
  const { firstName, dob } = form.values;

  async function store() {
    setConfirming(false);
    const created = await form.create(RELATION.CAREGIVER);
    if (created.ok && isOnePage) dobWasConfirmed(created.data.id);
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

  function showAll() {
    trackEvent(AnalyticsEvents.onboarding.skip_pressed, { value: 'baby-intro' });
    form.set({ isOnePage: true });
  }

  if (isOnePage) {
    return (
      <Steps
        progress={[1, 0]}
        title={localize('onBoarding.babyDetails')}
        subtitle={localize('onBoarding.enough')}
        onBack={() => form.set({ isOnePage: false })}
        button={{
          title: localize('common.next'),
          onPress: confirm,
          loader: form.isSending,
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
        {form.dialogs}
      </Steps>
    );
  }
  const { Slide } = babySlides[at]!;
  const { title, hint, needsBirth } = QUESTIONS[at]!;
  return (
    <Steps
      progress={[(at + 1) / babySlides.length, 0]}
      title={localize(title, { babyName: firstName.trim() })}
      subtitle={hint && localize(hint)}
      onBack={at ? () => setAt(at - 1) : undefined}
      onOnePage={showAll}
      isSettled={isSettled}
      isLow={!at || at === LAST}
      below={needsBirth && <NotBornYet />}
      button={
        at
          ? {
              title: localize(at === LAST ? 'common.done' : 'common.next'),
              onPress: next,
              loader: form.isSending,
              disabled: form.isUploading,
            }
          : undefined
      }
    >
      <Slide form={form} isCurrent onNext={next} />
      {form.dialogs}
    </Steps>
  );
}
