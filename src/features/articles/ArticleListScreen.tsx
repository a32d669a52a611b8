import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ChipRow } from '@/components/choices/ChipRow';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { ListEnd } from '@/components/waiting/ListEnd';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { CustomText, type } from '@/components/words/CustomText';
import { decodeHtmlEntities } from '@/foundation/helpers';
import { useAsked, WRITTEN_BY_EDITORS } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { ArticleCardSkeleton } from './ArticleCardSkeleton';
import { ArticleTile } from './ArticleTile';
import { GET_ARTICLE_CATEGORY_BY_SLUG } from './documents';
import { useArticles } from './useArticles';

const ALL = 'all';

/** The articles of a category, or of one of its children. */
export default function ArticleListScreen() {
  const { data: asked } = useParams<'ArticleListScreen'>();
  const { slug = '', name = '', childCategory = ALL, parentCategory } = asked ?? {};
  const { data } = useAsked(GET_ARTICLE_CATEGORY_BY_SLUG, slug ? { slug } : undefined, WRITTEN_BY_EDITORS);
  const category = data?.cms_articleCategory_getBySlug;
  const children = category?.children ?? [];
  const [chosen, choose] = useState(childCategory === ALL ? (parentCategory ?? slug) : childCategory);
  return (
    <Screen
      scrolls={false}
      header={<CustomHeader titleText={decodeHtmlEntities(category?.name ?? name) || localize('more.articles')} />}
    >
      {children.length > 0 && (
        <ChipRow
          label={localize('articles.topics')}
          items={[
            { value: slug, title: localize('articles.all') },
            ...children.map((child) => ({ value: child.slug, title: decodeHtmlEntities(child.name) })),
          ]}
          selected={chosen}
          onPress={choose}
        />
      )}
      <ArticlesOf key={chosen} category={chosen} />
    </Screen>
  );
}

function ArticlesOf({ category }: { category: string }) {
  const { articles, ...list } = useArticles({
    categories: category ? [category] : [],
    size: 20,
  });
  if (!articles) {
    if (list.hasFailed && !list.isLoading) return <LoadFailed onRetry={list.reload} />;
    return (
      <View style={styles.list}>
        <ArticleCardSkeleton />
        <ArticleCardSkeleton />
      </View>
    );
  }
  return (
    <FlatList
      data={articles}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <ArticleTile article={item} screen="Article-List" hasBookmark />}
      {...list.paging}
      initialNumToRender={4}
      disableVirtualization // in a browser, rows that weren't drawn would be missing when one comes back
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
      ListEmptyComponent={
        <CustomText {...type.quiet} style={styles.nothing}>
          {localize('error.sorryNoDataFound')}
        </CustomText>
      }
      ListFooterComponent={<ListEnd list={list} />}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: RfW(16), paddingTop: RfH(12), paddingBottom: RfH(28), gap: RfH(24) },
  nothing: { textAlign: 'center', paddingVertical: RfH(30) },
});
