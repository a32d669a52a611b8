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
  /** An address that was changed on the way, like any other. Until then whoever was invited sees no baby. */
  const mustProve = !emailVerified && (onBoarded || !baby.id);

  useEffect(() => {
    if (onBoarded) {
      // The last answer may have been lost, or it was all told on another phone.
      form.giveUp();
      ownForm.giveUp();
    }
    if (mustProve) return navigation.reset({ routes: [{ name: 'EmailVerification' }] });
    if (!onBoarded) return;
    const questions = units.length ? [] : [{ name: 'ActivityUnits' } as const];
    navigation.reset({ routes: [{ name: 'HomeTab' }, ...questions] });
  }, [onBoarded, mustProve]);

  if (baby.id && isTold && !onBoarded) return <OwnSteps baby={baby} form={ownForm} />;
  if (babies && !onBoarded && !mustProve) return <BabySteps form={form} />;
  return (
    <Screen contentStyle={{ justifyContent: 'center' }}>
      {hasFailed ? <LoadFailed onRetry={reload} /> : <Loader size="large" />}
    </Screen>
  );
}
