import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText, type } from '@/components/CustomText';
import { Screen } from '@/components/Screen';
import { titleCaseIfExists } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

const wordsOf = (route: string) =>
  titleCaseIfExists(route.replace(/[a-z](?=[A-Z])|[A-Z](?=[A-Z][a-z])/g, '$& ').replace(/ Screen$/, ''));

/** Stands where a screen is still to come. */
export function Placeholder() {
  const { name } = useRoute();
  const navigation = useNavigation();
  return (
    <Screen>
      <View style={styles.middle}>
        <CustomText {...type.section} role="heading">
          {wordsOf(name)}
        </CustomText>
        <CustomText {...type.quiet}>{localize('shell.comesHere', { name: wordsOf(name) })}</CustomText>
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
