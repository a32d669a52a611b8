import { StyleSheet, View } from 'react-native';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

const REASONS = [
  'activity.yourChildReceivesFullProtectionAtTheRightTime',
  'activity.YouDontMissImportantMilestones',
  'activity.peaceOfMindKnowingYouareStayingOnTopofTheirHealthNeeds',
];

/** No programme plans the next dose of a vaccine of one's own: why it is worth a reminder. */
export const NextDoseReasons = () => (
  <View style={styles.reasons}>
    <CustomText {...type.value} style={styles.center}>
      {localize('activity.WouldSchedulNextdose')}
    </CustomText>
    <CustomText {...type.quiet}>{localize('activity.bySettingAReminder')}</CustomText>
    {REASONS.map((reason) => (
      <CustomText key={reason} {...type.quiet}>{`• ${localize(reason)}`}</CustomText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  reasons: { alignSelf: 'stretch', gap: RfH(6) },
  center: { textAlign: 'center' },
});
