import type { DefaultUnit } from '@contract/account';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { getDefaultUnitsApiCall } from '@/features/home/calls';
import { submitDefaultUnits } from '@/features/onboarding/calls';
import { UnitChoices } from '@/features/onboarding/UnitChoices';
import { choiceOf, getDefaultUnitRecords, type UnitChoice } from '@/features/onboarding/units';
import { setDefaultUnits } from '@/foundation/app/routines';
import { defaultUnitsSelector, userSelector } from '@/foundation/app/selectors';
import { outdated } from '@/foundation/store/answers';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { ownTimezone } from '@/foundation/timezones';

/** Of whoever has never chosen. */
const UNSAID: DefaultUnit[] = [{ type: 'temperature', unit: 'c' }];

/** The units in which the whole app records and shows amounts. */
export default function DefaultUnitsScreen() {
  const navigation = useStack();
  const dispatch = useDispatch();
  const units = useSelector(defaultUnitsSelector);
  const { timezone } = useSelector(userSelector);
  useQuery(getDefaultUnitsApiCall, {}); // they may have been changed on another phone
  const [changed, setChanged] = useState<UnitChoice>();
  const choice = changed ?? choiceOf(units.length ? units : UNSAID);
  const [saved, setSaved] = useState<'first' | 'again'>();
  const [submit, isSaving] = useCall(submitDefaultUnits, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();

  async function save() {
    const answer = await submit({ data: { defaultUnits: getDefaultUnitRecords(choice) } });
    if (answer.ok) {
      setSaved(units.length ? 'again' : 'first');
      dispatch(setDefaultUnits(answer.data.defaultUnits));
      dispatch(outdated()); // some sentences come from the server with their times in them
      setChanged(undefined);
    } else showRefusal(answer, save);
  }
  return (
    <Screen
      header={<CustomHeader titleText={localize('user.defaultUnits')} />}
      footer={<RoundedButton title={localize('common.save')} loader={isSaving} onPress={save} />}
    >
      <UnitChoices value={choice} onChange={setChanged} />
      <Card>
        <CustomText {...type.quiet}>{localize('user.timeZone')}</CustomText>
        <CustomText {...type.value}>{timezone || ownTimezone()}</CustomText>
        <CustomText {...type.caption}>{localize('user.timezoneWillBeUsedToSendMedicine')}</CustomText>
      </Card>
      <ResultCard
        visible={!!saved}
        onClose={() => setSaved(undefined)}
        badge="done"
        title={localize(saved === 'first' ? 'success.unitActivityAdded' : 'success.unitActivityUpdated')}
        text={localize('success.YournitActivityAdded')}
        buttons={[{ title: localize('common.done'), onPress: navigation.goBack }]}
      />
      {dialog}
    </Screen>
  );
}
