import type { BabyAccess } from '@contract/types';
import { useRoute } from '@react-navigation/native';
import { catchError } from '@/components/catchError';
import { CaregiverScreen } from './CaregiverScreen';
import { FirstRun } from './FirstRun';

interface Params {
  isCareGiver?: boolean;
  careGiverEditdata?: BabyAccess;
}

/** The first run; the form for other people's access shares its route. */
export default catchError(function OnBoardingScreen() {
  const { isCareGiver, careGiverEditdata } = (useRoute().params ?? {}) as Params;
  return isCareGiver ? <CaregiverScreen access={careGiverEditdata} /> : <FirstRun />;
});
