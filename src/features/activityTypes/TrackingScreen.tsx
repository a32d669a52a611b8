import type { Baby } from '@contract/types';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useSelector } from 'react-redux';
import { CustomHeader } from '@/components/CustomHeader';
import { Screen } from '@/components/Screen';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { ROUTE_NAMES } from '@/foundation/routes';
import { localize } from '@/foundation/texts';
import { ConfigurationActivity } from './ConfigurationActivity';

/** The baby that the screen was opened for, else the current one. */
export function useBabyOfScreen(): Baby {
  const current = useSelector(babyDetailSelector);
  const { babyDetails } = (useRoute().params ?? {}) as { babyDetails?: Baby };
  return babyDetails?.id ? babyDetails : current;
}

export default function TrackingScreen() {
  const navigation = useNavigation<any>();
  const babyDetails = useBabyOfScreen();
  return (
    <Screen
      scrolls={false}
      header={
        <CustomHeader
          titleText={localize('baby.configureActivities')}
          isRightButtonVisible
          rightText={localize('baby.reorder')}
          onRightButtonClickHandler={() => navigation.navigate(ROUTE_NAMES.REORDER_ACTIVITY, { babyDetails })}
        />
      }
    >
      <ConfigurationActivity
        babyDetails={babyDetails}
        buttonText={localize('common.save')}
        onPress={navigation.goBack}
      />
    </Screen>
  );
}
