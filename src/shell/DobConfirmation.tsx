import { lazy, Suspense, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Unasked } from '@/components/dialogs/turns';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { setOpenBabyConfirmation } from '@/foundation/app/routines';
import { babyDetailSelector, isBabyConfirmationPopupOpenedSelector } from '@/foundation/app/selectors';

const BabyDobConfirmationModal = lazy(() => import('./DobQuestion'));

/** The message about the saved activity leaves first. */
const DELAY = 700;

/** After the first few activities: all advice depends on the date of birth. */
export function DobConfirmation() {
  const dispatch = useDispatch();
  const baby = useSelector(babyDetailSelector);
  const isAsked = useSelector(isBabyConfirmationPopupOpenedSelector);
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setShown(isAsked), DELAY);
    return () => clearTimeout(timer);
  }, [isAsked]);

  function finish() {
    dispatch(setOpenBabyConfirmation(false));
    setShown(false);
  }
  if (!isShown || !checkPrimaryOrGuardian(baby)) return null;
  return (
    <Unasked value="now">
      <Suspense>
        <BabyDobConfirmationModal show baby={baby} onConfirm={finish} onClose={finish} />
      </Suspense>
    </Unasked>
  );
}
