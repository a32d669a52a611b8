import { StyleSheet } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Card } from '@/components/layout/Card';
import { useParams, useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { useRecordSheet } from '@/features/activities/useRecordSheet';
import { useSymptoms } from '@/features/activities/useTaxonomy';
import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { birthOf, differenceInMonth } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { useTeeth } from './calls';
import { TeethKey, TeethSvgComponent } from './TeethSvgComponent';
import { eruptedTeeths, type Place, stateAt, teethKeyOf } from './teeth';
import { teethingLog } from './teethingLog';
import { toothName } from './words';

/** Logs that a tooth has come, or changes what was logged. */
export default logRoute(function TeethingScreen(props: LogProps) {
  const { baby } = props;
  const { place: asked } = useParams<'Teething'>();
  const log = useActivityLog(teethingLog(baby, asked), props);
  const navigation = useStack();
  const records = useTeeth(baby);
  const recorded = eruptedTeeths(records);
  const [sheet, show] = useRecordSheet(baby);
  const { place } = log.values;

  /** A tooth comes once: the one that was logged opens its record. */
  function press(pressed: Place) {
    const record = recorded.get(teethKeyOf(pressed));
    if (record) show(record);
    else log.set({ place: pressed });
  }
  function openInformation() {
    trackEvent(AnalyticsEvents.common.info_pressed, { screen: 'teething' });
    navigation.navigate('TeethingInformation');
  }
  return (
    <LogForm log={log}>
      <Card style={styles.card}>
        <CustomText {...type.section} style={styles.center}>
          {log.record
            ? localize('teething.babysTeeth', { babyName: baby.firstName })
            : localize('teething.tapToLogYourBaby')}
        </CustomText>
        <TeethSvgComponent
          stateOf={stateAt(recorded, records && differenceInMonth(birthOf(baby)))}
          chosen={place}
          onPressTeeth={log.record ? undefined : press}
        >
          {place && (
            <CustomText {...type.section} style={styles.center}>
              {toothName(place)}
            </CustomText>
          )}
        </TeethSvgComponent>
        <TeethKey />
        <RoundedButton look="text" title={localize('teething.babyTeethEruption')} onPress={openInformation} />
      </Card>
      <LogRows
        log={log}
        rows={[
          { asks: 'day', field: 'day', label: 'common.date' },
          { asks: 'choices', field: 'symptoms', label: 'label.symptoms', ...useSymptoms('teething') },
        ]}
      />
      {sheet}
    </LogForm>
  );
});

const styles = StyleSheet.create({
  card: { gap: RfH(10), paddingHorizontal: RfW(10), paddingBottom: RfH(4) },
  center: { textAlign: 'center' },
});
