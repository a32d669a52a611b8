import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Screen } from '@/components/layout/Screen';
import { useStack } from '@/components/navigation';
import { Loader } from '@/components/waiting/Loader';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { switchBaby } from '@/features/activities/open';
import { getBabyList } from '@/foundation/app/routines';
import { babyDetailSelector, defaultUnitsSelector, userSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { BabySteps } from './BabySteps';
import { OwnSteps } from './OwnSteps';

/** From a new account to the home screen. What is stored decides where it goes on, also after a reload. */
export function FirstRun() {
  const dispatch = useDispatch();
  const navigation = useStack();
  const { onBoarded, emailVerified } = useSelector(userSelector);
  const baby = useSelector(babyDetailSelector);
  const units = useSelector(defaultUnitsSelector);
  const [loadBabies] = useCall(getBabyList, { quiet: true });
  const [search, setSearch] = useState<'running' | 'done' | 'failed'>('running');

  /** Somebody who was invited has a baby already, and so has whoever left in the middle. */
  async function findBaby() {
    const babies = await loadBabies();
    const [first] = babies.ok ? babies.data : [];
    if (first) switchBaby(dispatch, first);
    return babies;
  }
  async function begin() {
    setSearch('running');
    const babies = await findBaby();
    setSearch(babies.ok ? 'done' : 'failed');
  }
  useEffect(() => {
    if (!baby.id) begin();
  }, []);

  useEffect(() => {
    if (!onBoarded) return;
    // An address that was changed on the way has to be proved like any other.
    if (!emailVerified) return navigation.reset({ routes: [{ name: 'EmailVerification' }] });
    const questions = units.length ? [] : [{ name: 'ActivityUnits' } as const];
    navigation.reset({ routes: [{ name: 'HomeTab' }, ...questions] });
  }, [onBoarded]);

  if (baby.id && !onBoarded) return <OwnSteps baby={baby} />;
  if (search === 'done' && !onBoarded) return <BabySteps findBaby={findBaby} />;
  return (
    <Screen contentStyle={{ justifyContent: 'center' }}>
      {search === 'failed' ? <LoadFailed onRetry={begin} /> : <Loader size="large" />}
    </Screen>
  );
}
