import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { APP_UPDATE_URL } from '@/foundation/config';
import { openExternalUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { useUpdate } from './useUpdate';

/** Invites to update from the home screen; "Later" lasts until that is opened anew. */
export function InAppUpdate() {
  const { available } = useUpdate();
  const [isLater, setLater] = useState(false);
  if (!available || isLater) return null;
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <CustomImage image={images.squareLogo} width={40} />
        <View style={styles.words}>
          <CustomText {...type.value} role="heading">
            {localize('inApp.updateAvailable')}
          </CustomText>
          <CustomText {...type.caption}>{localize('inApp.recommendUpdateMsg')}</CustomText>
        </View>
      </View>
      <View style={styles.row}>
        <RoundedButton
          look="text"
          title={localize('inApp.later')}
          titleStyle={{ color: tones.quiet }}
          onPress={() => setLater(true)}
          style={styles.button}
        />
        <RoundedButton
          title={localize('common.updateNow')}
          onPress={() => openExternalUrl(APP_UPDATE_URL)}
          style={styles.button}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: RfH(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12) },
  words: { flex: 1, gap: RfH(2) },
  button: { flex: 1, minHeight: 44 },
});
