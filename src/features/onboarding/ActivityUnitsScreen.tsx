import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { Screen } from '@/components/layout/Screen';
import { ScreenTitleHeading } from '@/components/layout/ScreenTitleHeading';
import { useBackToStep, useParams, useStack } from '@/components/navigation';
import { ConfigurationActivity } from '@/features/activityTypes/ConfigurationActivity';
import { VaccinationRegion } from '@/features/vaccination/VaccinationRegion';
import { checkisPrimaryOnly } from '@/foundation/activity';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { setDefaultUnits } from '@/foundation/app/routines';
import { babyDetailSelector, defaultUnitsSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { submitDefaultUnits } from './calls';
import { StepHeader } from './Steps';
import { setShowWelcomePopup, showWelcomePopupSelector } from './slice';
import { UnitChoices } from './UnitChoices';
import { choiceOf, getDefaultUnitRecords } from './units';

/** What an account or a baby needs once: units and tracked activities, or the country of its vaccinations. */
export default function ActivityUnitsScreen() {
  const { showsRegionView, navigateFrom, appointmentId } = useParams<'ActivityUnits'>();
  if (!showsRegionView) return <Defaults />;
  return <VaccinationRegion navigateFrom={navigateFrom} appointmentId={appointmentId} />;
}

function Defaults() {
  const navigation = useStack();
  const dispatch = useDispatch();
  const baby = useSelector(babyDetailSelector);
  const units = useSelector(defaultUnitsSelector);
  const isWelcomed = useSelector(showWelcomePopupSelector);
  const [choice, setChoice] = useState(() => choiceOf(units));
  /** The activities are those of the whole family: whoever was invited finds them chosen. */
  const mayConfigure = checkisPrimaryOnly(baby);
  const [isConfiguring, setConfiguring] = useState(mayConfigure && units.length > 0); // after a reload in the middle
  const [save, isSaving] = useCall(submitDefaultUnits, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();
  const toUnits = isConfiguring ? () => setConfiguring(false) : undefined;
  useBackToStep(toUnits); // and no further: the home screen needs the answers

  async function saveUnits() {
    const saved = await save({ data: { defaultUnits: getDefaultUnitRecords(choice) } });
    if (saved.ok) {
      dispatch(setDefaultUnits(saved.data.defaultUnits));
      if (mayConfigure) setConfiguring(true);
      else finish();
    } else showRefusal(saved, saveUnits);
  }
  function finish() {
    if (!isWelcomed) {
      trackEvent(AnalyticsEvents.common.user_onboarding_success);
      dispatch(setShowWelcomePopup({ showWelcomePopup: true }));
    }
    navigation.goBack();
  }

  const header = (
    <StepHeader
      parts={[
        [localize('user.measurement'), 1],
        ...(mayConfigure ? [[localize('baby.configureActivities'), isConfiguring ? 1 : 0] as const] : []),
      ]}
      onBack={toUnits}
    />
  );
  if (isConfiguring) {
    return (
      <Screen scrolls={false} header={header}>
        <ConfigurationActivity
          babyDetails={baby}
          showDesignType={2}
          buttonText={localize('common.done')}
          onPress={finish}
          customHeaderComponent={
            <ScreenTitleHeading
              title={localize('user.whatActivitiesDoYouWantToTrack', { babyName: baby.firstName })}
              description={localize('user.selectTheActivitiesYouWouldLikeToTrack')}
            />
          }
        />
      </Screen>
    );
  }
  return (
    <Screen
      header={header}
      footer={<RoundedButton title={localize('common.save')} onPress={saveUnits} loader={isSaving} />}
    >
      <ScreenTitleHeading
        title={localize('user.selectDefaultUnitsToLog')}
        description={localize('user.selectTheUnitsToUseAsDefault')}
      />
      <UnitChoices value={choice} onChange={setChoice} />
      {dialog}
    </Screen>
  );
}
