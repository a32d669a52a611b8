import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { userSelector } from '@/foundation/app/selectors';
import { APP_REVIEW_URL } from '@/foundation/config';
import { openExternalUrl } from '@/foundation/files';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, updateFirstReviewInfo } from '@/foundation/storage';
import { localize } from '@/foundation/texts';

const ENOUGH = 5;

/** Nobody who is up at night with a baby wants to be asked. */
function isByDay() {
  const hour = new Date().getHours();
  return hour >= 8 && hour < 20;
}

/** Who has logged a few things knows whether the app is any good. Everybody is asked once. */
export function ReviewPrompt() {
  const { id } = useSelector(userSelector);
  const isFocused = useIsFocused();
  const [isAsking, setAsking] = useState(false);
  useEffect(() => {
    const { activityCount = 0, isOpenedModal } =
      getFromStorage(LOCAL_STORAGE_DATA_KEY.FIRST_TIME_REVIEW_INFO)?.[id] ?? {};
    if (!isFocused || !APP_REVIEW_URL || activityCount < ENOUGH || isOpenedModal || !isByDay()) return;
    setAsking(true);
    updateFirstReviewInfo({ userId: id, isOpenedModal: true }); // also for whoever closes the app in place of an answer
  }, [isFocused, id]);

  const close = () => setAsking(false);
  function review() {
    openExternalUrl(APP_REVIEW_URL!);
    close();
  }
  return (
    <ResultCard
      visible={isAsking}
      onClose={close}
      closes={{ outside: false }}
      badge="question"
      title={localize('dashBoard.enjoyingTheWrenfold')}
      text={localize('dashBoard.WeLoveToHearYourThoughts')}
      buttons={[
        { title: localize('dashBoard.leaveAReview'), onPress: review },
        { title: localize('common.notNow'), onPress: close },
      ]}
    />
  );
}
