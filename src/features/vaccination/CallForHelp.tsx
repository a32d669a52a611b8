import { TAXONOMY } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { getTaxonomyByType } from '@/features/activities/calls';
import { makeCall } from '@/foundation/helpers';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { getColorWithOpacity, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { useEmergencyNumber } from './emergencyNumbers';

/** When a reaction to a vaccine can't wait, and the call that helps. */
export function CallForHelp({ region }: { region?: string }) {
  const { data } = useQuery(getTaxonomyByType, { name: TAXONOMY.VACCINATION_COUNTRY, data: {} });
  const home = data?.results.find(({ slug }) => slug === region);
  // The clock of some phones belongs to no country.
  const mobile = useEmergencyNumber() ?? home?.metaData?.emergencyNumber;
  return (
    <View style={styles.box}>
      <View style={styles.heading}>
        <Icon name="alert" size={20} color={tones.danger} />
        <CustomText {...type.section} fontSize={responsiveFontSize(16)} role="heading" style={styles.words}>
          {localize('label.whenToCallForEmulation')}
        </CustomText>
      </View>
      <CustomText {...type.body}>{localize('label.troubleBreathingOrSwallowingMsg')}</CustomText>
      {mobile && (
        <Touch onPress={() => makeCall(mobile)} style={styles.call}>
          <Icon name="phone" size={18} color={tones.danger} />
          <CustomText {...type.value} color={tones.danger} style={styles.words}>
            {localize('label.callMobileNow', { mobile })}
          </CustomText>
        </Touch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: RfH(6),
    paddingHorizontal: RfW(16),
    paddingTop: RfH(14),
    paddingBottom: RfH(6),
    borderRadius: RfH(16),
    backgroundColor: getColorWithOpacity(tones.danger, 0.07),
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
  words: { flexShrink: 1 },
  call: { flexDirection: 'row', alignItems: 'center', gap: RfW(8), minHeight: 48, borderRadius: 8 },
});
