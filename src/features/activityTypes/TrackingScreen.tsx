import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useStack } from '@/components/navigation';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { localize } from '@/foundation/texts';
import { ConfigurationActivity } from './ConfigurationActivity';

export default function TrackingScreen() {
  const navigation = useStack();
  const babyDetails = useBabyOfScreen();
  return (
    <Screen
      scrolls={false}
      header={
        <CustomHeader
          titleText={localize('baby.configureActivities')}
          rightText={localize('baby.reorder')}
          onPressRight={
            checkPrimaryOrGuardian(babyDetails)
              ? () => navigation.navigate('Reorder_activity', { babyDetails })
              : undefined
          }
        />
      }
    >
      <ConfigurationActivity
        babyDetails={babyDetails}
        buttonText={localize('common.done')}
        onPress={navigation.goBack}
        isShowAddNewActivityOption={checkPrimaryOrGuardian(babyDetails)}
      />
    </Screen>
  );
}
