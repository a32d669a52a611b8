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

/** Who has logged a few things knows whether the app is any good. Everybody is asked once. */
export function ReviewPrompt() {
  const { id } = useSelector(userSelector);
  const isFocused = useIsFocused();
  const [isAsking, setAsking] = useState(false);
  useEffect(() => {
    const { activityCount = 0, isOpenedModal } =
      getFromStorage(LOCAL_STORAGE_DATA_KEY.FIRST_TIME_REVIEW_INFO)?.[id] ?? {};
    if (isFocused) setAsking(!!APP_REVIEW_URL && activityCount >= ENOUGH && !isOpenedModal);
  }, [isFocused, id]);

  function answer() {
    updateFirstReviewInfo({ userId: id, isOpenedModal: true });
    setAsking(false);
  }
  function review() {
    openExternalUrl(APP_REVIEW_URL!);
    answer();
  }
  return (
    <ResultCard
      visible={isAsking}
      onClose={answer}
      closes={{ outside: false }}
      badge="question"
      title={localize('dashBoard.enjoyingTheWrenfold')}
      text={localize('dashBoard.WeLoveToHearYourThoughts')}
      buttons={[
        { title: localize('dashBoard.leaveAReview'), onPress: review },
        { title: localize('common.notNow'), onPress: answer },
      ]}
    />
  );
}
