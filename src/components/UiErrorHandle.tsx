import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { CustomText, type } from './CustomText';
import { useNavigationAround, useRouteAround } from './navigation';
import { Picture } from './Picture';
import { RoundedButton } from './RoundedButton';

/** Stands in for a screen that could not be drawn. */
export function UiErrorHandle() {
  const navigation = useNavigationAround();
  const isHome = useRouteAround() === 'Home';
  return (
    <View role="alert" style={styles.page}>
      <Picture image={images.errorScreen} width={RfH(160)} />
      <CustomText {...type.page} role="heading" style={styles.text}>
        {localize('error.weAreSorry')}
      </CustomText>
      <CustomText {...type.quiet} style={styles.text}>
        {localize('error.errorOccuredLoadingFile')}
      </CustomText>
      {!isHome && (
        <RoundedButton
          bottom
          title={localize('common.gotoHomepage')}
          onPress={() => navigation?.navigate('HomeTab', {})}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    minHeight: RfH(320),
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(10),
    paddingHorizontal: RfW(32),
    paddingBottom: RfH(80),
    backgroundColor: colors.pageBackground,
  },
  text: { textAlign: 'center' },
});
