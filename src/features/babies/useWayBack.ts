import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { useBackKey } from '@/components/navigation';
import { isAndroid } from '@/foundation/config';
import { alertBox } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { leaveApp } from '@/platform/back';

export interface WayBack {
  /** "timeline": the screen was opened from the home screen and leads back there. */
  navigateFrom?: string;
  /** False for the screens of the tabs: back is the home screen. */
  isBacknavigationNeeded?: boolean;
  /** The home screen: back leaves the app. */
  exitApp?: boolean;
  /** Nothing leads away from a running tour. */
  tourVisible?: boolean;
}

const askToLeave = () =>
  alertBox(localize('validation.areYouSure'), localize('validation.areYouSureYouWantToExitApp'), {
    positiveText: localize('common.yes'),
    onPositiveClick: leaveApp,
    negativeText: localize('common.no'),
  });

/** Where the baby screens lead back to, by the phone's back key and by the arrow in their header. */
export function useWayBack({ navigateFrom, isBacknavigationNeeded = true, exitApp, tourVisible }: WayBack) {
  const navigation = use(NavigationContext);

  function goBack() {
    if (tourVisible) return;
    if (!isBacknavigationNeeded) return navigate('Home');
    if (exitApp && isAndroid) return askToLeave();
    if (navigateFrom === 'timeline') return navigate('Home');
    if (navigation?.getParent() && navigation.getState().routeNames.includes('More')) {
      navigation.reset({ index: 0, routes: [{ name: 'More' }] });
    } else if (navigation?.canGoBack()) navigation.goBack();
    else navigate('Home');
  }
  useBackKey(goBack);
  return goBack;
}
