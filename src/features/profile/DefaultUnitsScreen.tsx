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
import { submitDefaultUnits } from '@/features/onboarding/calls';
import { UnitChoices } from '@/features/onboarding/UnitChoices';
import { choiceOf, getDefaultUnitRecords } from '@/features/onboarding/units';
import { setDefaultUnits } from '@/foundation/app/routines';
import { defaultUnitsSelector, userSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { ownTimezone } from '@/foundation/timezones';

/** The units in which the whole app records and shows amounts. */
export default function DefaultUnitsScreen() {
  const navigation = useStack();
  const dispatch = useDispatch();
  const units = useSelector(defaultUnitsSelector);
  const { timezone } = useSelector(userSelector);
  const [choice, setChoice] = useState(() => choiceOf(units));
  const [isSaved, setSaved] = useState(false);
  const [submit, isSaving] = useCall(submitDefaultUnits, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();

  async function save() {
    const saved = await submit({ data: { defaultUnits: getDefaultUnitRecords(choice) } });
    if (saved.ok) {
      dispatch(setDefaultUnits(saved.data.defaultUnits));
      setSaved(true);
    } else if (!saved.superseded) showRefusal(saved.error, save);
  }
  return (
    <Screen
      header={<CustomHeader titleText={localize('user.defaultUnits')} />}
      footer={<RoundedButton title={localize('common.save')} loader={isSaving} onPress={save} />}
    >
      <UnitChoices value={choice} onChange={setChoice} />
      <Card>
        <CustomText {...type.quiet}>{localize('user.timeZone')}</CustomText>
        <CustomText {...type.value}>{timezone || ownTimezone()}</CustomText>
        <CustomText {...type.caption}>{localize('user.timezoneWillBeUsedToSendMedicine')}</CustomText>
      </Card>
      <ResultCard
        visible={isSaved}
        onClose={() => setSaved(false)}
        badge="done"
        title={localize('success.unitActivityUpdated')}
        text={localize('success.YournitActivityAdded')}
        buttons={[{ title: localize('common.continue'), onPress: navigation.goBack }]}
      />
      {dialog}
    </Screen>
  );
}
