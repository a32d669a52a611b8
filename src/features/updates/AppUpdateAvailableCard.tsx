import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { APP_UPDATE_URL } from '@/foundation/config';
import { openExternalUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, tones } from '@/foundation/theme';
import { useUpdate } from './useUpdate';

/** Leads from the menu to the store while a newer build is published. */
export function AppUpdateAvailableCard() {
  const { available, build, name } = useUpdate();
  if (!available) return null;
  return (
    <Touch onPress={() => openExternalUrl(APP_UPDATE_URL)} style={styles.card}>
      <View style={styles.row}>
        <CustomText {...type.section} style={styles.title}>
          {localize('user.appUpdateAvailable')}
        </CustomText>
        <CustomText {...type.caption} fontFamily={fonts.fontSemibold} color={colors.primary} style={styles.chip}>
          {name ? `v${name} (${build})` : `(${build})`}
        </CustomText>
        <Icon name="arrow-right" size={20} color={colors.primary} />
      </View>
      <CustomText {...type.caption}>{localize('user.tapToUpdate')}</CustomText>
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: RfW(16),
    borderRadius: RfH(16),
    gap: RfH(4),
    backgroundColor: tones.tint,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
  title: { flex: 1 },
  chip: {
    paddingHorizontal: RfW(8),
    paddingVertical: RfH(3),
    borderRadius: RfH(10),
    overflow: 'hidden',
    backgroundColor: tones.tint,
  },
});
