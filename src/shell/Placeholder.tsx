import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

/** Stands where a screen is still to come. */
export function Placeholder() {
  const isTab = useNavigation().getState()?.type === 'tab';
  return (
    <Screen header={!isTab && <CustomHeader titleText="" />}>
      <View style={styles.middle}>
        <CustomImage image={images.comesLater} width={RfH(170)} />
        <CustomText {...type.section} role="heading" style={styles.center}>
          {localize('shell.stillToCome')}
        </CustomText>
        <CustomText {...type.quiet} style={styles.center}>
          {localize('shell.comesHere')}
        </CustomText>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: RfH(8), paddingBottom: RfH(56) },
  center: { textAlign: 'center' },
});
