import type { CmsListItem, CmsSection } from '@contract/content';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Card } from '@/components/layout/Card';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { CustomText, type } from '@/components/words/CustomText';
import { checkisPrimaryOnly } from '@/foundation/activity';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { RfH, RfW } from '@/foundation/theme';
import { BannerPicture } from './BannerPicture';
import { invites } from './choose';
import { useBannerPress } from './useBanners';

/** What an entry of a page leads to, if anywhere. */
export function useOfferPress() {
  const act = useBannerPress();
  return ({ metadata: { action, payload } = {} }: CmsListItem) =>
    action && payload ? () => act({ action, payload }) : undefined;
}

/** Cards that the editors have put together: a picture, a few words, a button. */
export function OfferCards({ title = '', subTitle, listItems = [] }: CmsSection) {
  const press = useOfferPress();
  const mayInvite = checkisPrimaryOnly(useSelector(babyDetailSelector));
  const offers = listItems.filter(({ metadata = {} }) => mayInvite || !invites(metadata));
  if (!offers.length) return null;
  return (
    <View style={styles.part}>
      <SectionHeading title={title} text={subTitle} />
      {offers.map((item, at) => (
        <Card key={at} style={styles.offer}>
          {item.image && <BannerPicture image={item.image} width={RfW(76)} alt="" />}
          <View style={styles.words}>
            <CustomText {...type.value}>{item.title}</CustomText>
            {!!item.subTitle && <CustomText {...type.quiet}>{item.subTitle}</CustomText>}
            {!!item.metadata?.cta && (
              <RoundedButton look="text" title={item.metadata.cta} onPress={press(item)} style={styles.button} />
            )}
          </View>
        </Card>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: RfH(12) },
  offer: { flexDirection: 'row', alignItems: 'center', gap: RfW(14) },
  words: { flex: 1, gap: RfH(2) },
  button: { alignSelf: 'flex-start', paddingHorizontal: 0 },
});
