import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { Screen } from '@/components/layout/Screen';
import { useStack } from '@/components/navigation';
import { Loader } from '@/components/waiting/Loader';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { useBabyForm } from '@/features/babies/useBabyForm';
import { getBabyList } from '@/foundation/app/calls';
import { babyDetailSelector, defaultUnitsSelector, userSelector } from '@/foundation/app/selectors';
import { useQuery } from '@/foundation/store/useQuery';
import { BabySteps } from './BabySteps';
import { OwnSteps, useOwnForm } from './OwnSteps';

/** From a new account to the home screen. What is stored decides where it goes on, also after a reload. */
export function FirstRun() {
  const navigation = useStack();
  const { onBoarded, emailVerified } = useSelector(userSelector);
  const baby = useSelector(babyDetailSelector);
  const units = useSelector(defaultUnitsSelector);
  // Somebody who was invited has a baby already, and so has whoever left in the middle.
  const { data: babies, hasFailed, reload } = useQuery(getBabyList, {});
  const form = useBabyForm('first');
  const ownForm = useOwnForm(baby);
  /** A baby that is there may be what was sent first, and corrected since. */
  const isTold = form.isDone || !form.isSent;

  useEffect(() => {
    if (!onBoarded) return;
    // The last answer may have been lost, or it was all told on another phone.
    form.giveUp();
    ownForm.giveUp();
    // An address that was changed on the way has to be proved like any other.
    if (!emailVerified) return navigation.reset({ routes: [{ name: 'EmailVerification' }] });
    const questions = units.length ? [] : [{ name: 'ActivityUnits' } as const];
    navigation.reset({ routes: [{ name: 'HomeTab' }, ...questions] });
  }, [onBoarded]);

  if (baby.id && isTold && !onBoarded) return <OwnSteps baby={baby} form={ownForm} />;
  if (babies && !onBoarded) return <BabySteps form={form} />;
  return (
    <Screen contentStyle={{ justifyContent: 'center' }}>
      {hasFailed ? <LoadFailed onRetry={reload} /> : <Loader size="large" />}
    </Screen>
  );
}
