import { StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

/** How names get here. */
export const NoFavourites = () => (
  <Card style={styles.card}>
    <CustomImage image={images.heartWithRedBg} width={RfH(52)} />
    <CustomText {...type.value}>{localize('baby.babyNames.noFavoouriteBabynameAddedYetTitle')}</CustomText>
    <CustomText {...type.quiet} style={styles.text}>
      {localize('baby.babyNames.noFavoouriteBabynameAddedYetSubTitle')}
    </CustomText>
    <RoundedButton
      look="text"
      title={localize('baby.babyNames.addFavouriteBabyNames')}
      onPress={() => navigate('BABY_NAMES_LIST')}
    />
  </Card>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: RfH(6) },
  text: { textAlign: 'center' },
});
