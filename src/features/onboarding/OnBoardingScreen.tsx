import type { Baby, BabyAccess } from '@contract/types';
import { useRoute } from '@react-navigation/native';
import { catchError } from '@/components/waiting/catchError';
import { CaregiverScreen } from './CaregiverScreen';
import { FirstRun } from './FirstRun';

interface Params {
  isCareGiver?: boolean;
  careGiverEditdata?: BabyAccess;
  /** Whom the access is for; else the baby whose profile was opened last. */
  babyDetails?: Baby;
}

/** The first run; the form for other people's access shares its route. */
export default catchError(function OnBoardingScreen() {
  const { isCareGiver, careGiverEditdata, babyDetails } = (useRoute().params ?? {}) as Params;
  return isCareGiver ? <CaregiverScreen access={careGiverEditdata} babyDetails={babyDetails} /> : <FirstRun />;
});
