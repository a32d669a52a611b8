import { StyleSheet, View } from 'react-native';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { Strip } from '@/components/layout/Strip';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { ArticleTile, FULL_WIDTH } from './ArticleTile';
import { useFavourites } from './useFavourites';

interface FavouritesProps {
  title: string;
  screen: string;
  /** Says how articles get here, as long as there are none; else there is nothing then. */
  saysWhenEmpty?: boolean;
}

/** The articles that the user has marked, the last one first. */
export function Favourites({ title, screen, saysWhenEmpty = false }: FavouritesProps) {
  const { marked: favourites } = useFavourites();
  if (!favourites || (!favourites.length && !saysWhenEmpty)) return null;
  return (
    <View style={styles.part}>
      <SectionHeading title={title} />
      {favourites.length ? (
        <Strip>
          {favourites.map((article) => (
            <ArticleTile
              key={article.id}
              article={article}
              width={favourites.length > 1 ? RfW(200) : FULL_WIDTH}
              screen={screen}
              hasBookmark
            />
          ))}
        </Strip>
      ) : (
        <View style={styles.empty}>
          <Icon name="bookmark" color={tones.quiet} />
          <CustomText {...type.quiet} style={styles.words}>
            {localize('articles.no_bookmarks_added')}
          </CustomText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: RfH(12) },
  empty: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: RfH(60) },
  words: { flex: 1 },
});
