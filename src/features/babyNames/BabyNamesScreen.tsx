import { ARTICLE_TAG_BABY_NAMES, BANNER_SCREEN, BANNER_PLACEMENT as Placement } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { CustomImage } from '@/components/pictures/CustomImage';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { ArticleCard } from '@/features/articles/ArticleCard';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, LETTER_SCALE, RfH, RfW } from '@/foundation/theme';
import { BabyNamesCard, Separator } from './BabyNamesCard';
import type { KindKey } from './NameChoices';
import { NoFavourites } from './NoFavourites';
import { SearchBar } from './SearchBar';
import { useFavouriteNames } from './useFavouriteNames';

/** The ways to begin with, and how many of them share a row. */
const WAYS: { kind: KindKey; title: string; color: string; inRow: number }[] = [
  { kind: 'girlName', title: 'baby.babyNames.girlName', color: colors.roseRed, inRow: 2 },
  { kind: 'boyName', title: 'baby.babyNames.boyName', color: colors.primary, inRow: 2 },
  { kind: 'origin', title: 'baby.babyNames.origin', color: colors.green, inRow: 3 },
  { kind: 'religion', title: 'baby.babyNames.religion', color: colors.orange, inRow: 3 },
  { kind: 'nakshatra', title: 'baby.babyNames.nakshatra', color: colors.primary, inRow: 3 },
];
const SHOWN = 10;

/** The way to all names, and to those that the user likes. */
export default function BabyNamesScreen() {
  return (
    <Screen header={<CustomHeader titleText={localize('more.babyNames')} />} contentStyle={styles.page}>
      <BannerComponent screen_name={BANNER_SCREEN.BABY_NAMES_DASHBOARD} section={Placement.TOP} isHidePagination />
      <SearchBar
        onPress={() => navigate('BABY_NAMES_LIST', { isSearching: true })}
        onPressFilter={() => navigate('BABY_NAMES_LIST', { isOpenFilterModal: true })}
        onPressLetter={(selectedAlphabate) => navigate('BABY_NAMES_LIST', { selectedAlphabate })}
      />
      <View style={styles.ways}>
        {WAYS.map((way) => (
          <Touch
            key={way.kind}
            onPress={() => navigate('BABY_NAMES_TYPE', { key: way.kind })}
            style={[
              styles.way,
              { backgroundColor: getColorWithOpacity(way.color, 0.1), minWidth: WIDTHS[way.inRow]! * LETTER_SCALE },
            ]}
          >
            <CustomImage image={images[way.kind]} width={RfH(48)} />
            <CustomText {...type.value} style={styles.title}>
              {localize(way.title)}
            </CustomText>
          </Touch>
        ))}
      </View>
      <Favourites />
      <ArticleCard title={localize('more.articles')} tags={[ARTICLE_TAG_BABY_NAMES]} screen="BABY_NAMES" />
    </Screen>
  );
}

function Favourites() {
  const { marked: favourites, hasFailed, reload } = useFavouriteNames();
  const body = () => {
    if (!favourites)
      return hasFailed ? <LoadFailed onRetry={reload} /> : <ListViewSkeleton lines={2} height={RfH(62)} />;
    if (!favourites.length) return <NoFavourites />;
    return (
      <Card style={styles.names}>
        {favourites.slice(0, SHOWN).map((name, at) => (
          <View key={name.id}>
            {at > 0 && <Separator />}
            <BabyNamesCard item={name} />
          </View>
        ))}
      </Card>
    );
  };
  return (
    <View style={styles.part}>
      <SectionHeading
        title={localize('baby.babyNames.myFavouriteBabyNames')}
        action={favourites && favourites.length > SHOWN ? localize('common.seeAll') : undefined}
        onPress={() => navigate('BABY_NAMES_FAVOURITE')}
      />
      {body()}
    </View>
  );
}

const WIDTHS: Record<number, number> = { 2: RfW(150), 3: RfW(96) };

const styles = StyleSheet.create({
  page: { gap: RfH(20) },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  way: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(8),
    minHeight: RfH(112),
    padding: RfW(8),
    borderRadius: RfH(18),
  },
  title: { textAlign: 'center' },
  part: { gap: RfH(10) },
  names: { padding: 0 },
});
