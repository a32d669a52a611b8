import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText, type } from '@/components/CustomText';
import { Screen } from '@/components/Screen';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

/** Stands where a screen is still to come. */
export function Placeholder() {
  const navigation = useNavigation();
  return (
    <Screen>
      <View style={styles.middle}>
        <CustomText {...type.section} role="heading">
          {localize('shell.stillToCome')}
        </CustomText>
        <CustomText {...type.quiet}>{localize('shell.comesHere')}</CustomText>
        {navigation.canGoBack() && (
          <Button look="text" title={localize('common.back')} onPress={() => navigation.goBack()} />
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: RfH(8) },
});
