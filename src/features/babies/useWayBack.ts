import { useBackKey, useNavigationAround } from '@/components/navigation';
import { isAndroid } from '@/foundation/config';
import { alertBox } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { leaveApp } from '@/platform/back';

export interface WayBack {
  /** The home screen: back leaves the app. */
  exitApp?: boolean;
  /** Nothing leads away from a running tour. */
  tourVisible?: boolean;
}

const askToLeave = () =>
  alertBox(localize('validation.areYouSureYouWantToExitApp'), '', {
    positiveText: localize('common.close'),
    onPositiveClick: leaveApp,
    middleText: localize('common.stay'),
    cancelable: true,
  });

/** Where the baby screens lead back to, by the phone's back key and by the arrow in their header. */
export function useWayBack({ exitApp, tourVisible }: WayBack) {
  const navigation = useNavigationAround();

  function goBack() {
    if (tourVisible) return;
    if (exitApp && isAndroid) askToLeave();
    else if (navigation?.canGoBack()) navigation.goBack();
    else navigate('Home');
  }
  useBackKey(goBack);
  return goBack;
}
