import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ResultCard } from '@/components/ResultCard';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { setOpenBabyConfirmation } from '@/foundation/app/routines';
import { babyDetailSelector, isBabyConfirmationPopupOpenedSelector } from '@/foundation/app/selectors';
import { ageCalculator, formatDate } from '@/foundation/dates';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';

/** The message about the saved activity leaves first. */
const DELAY = 700;

/** After the first few activities: all advice depends on the date of birth. */
export function DobConfirmation() {
  const dispatch = useDispatch();
  const baby = useSelector(babyDetailSelector);
  const isAsked = useSelector(isBabyConfirmationPopupOpenedSelector);
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    setTimeout(() => setShown(isAsked), DELAY);
  }, [isAsked]);

  function close() {
    dispatch(setOpenBabyConfirmation(false));
    setShown(false);
  }
  const lines = [
    `${localize('common.dobColon')} ${formatDate(baby.dob, 'DD-MM-YYYY hh:mm a')}`,
    `${localize('common.ageColon')} ${ageCalculator(baby.dob)}`,
    localize('common.isThisCorrect'),
  ];
  return (
    <ResultCard
      visible={isShown && checkPrimaryOrGuardian(baby)}
      badge="question"
      title={localize('common.plzConfirmThatBabyAge', { babyFirstName: baby.firstName })}
      text={lines.join('\n')}
      onClose={() => setShown(false)}
      closes={{ outside: false }}
      buttons={[
        { title: localize('common.confirm'), onPress: close },
        {
          title: localize('common.iWantToChange'),
          onPress: () => {
            close();
            navigate('NewBaby', { babyDetails: baby });
          },
        },
      ]}
    />
  );
}
