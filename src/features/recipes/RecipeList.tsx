import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { columnWidth, tilesInRow } from '@/components/choices/Choices';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { Strip } from '@/components/layout/Strip';
import { Skeleton } from '@/components/waiting/Skeleton';
import { RfH, RfW, SCREEN_WIDTH } from '@/foundation/theme';
import type { RecipeSummary } from './documents';
import { RecipeCard, type RecipeCardProps } from './RecipeCard';

interface RecipeListProps extends Pick<RecipeCardProps, 'texts' | 'above'> {
  title?: string;
  recipes?: RecipeSummary[];
  /** Beside each other in one row, else in columns. */
  isStrip?: boolean;
  /** Of a card in a row. */
  width?: number;
  isLoading?: boolean;
  /** Under the last of them. */
  footer?: ReactNode;
}

const CARD_WIDTH = RfW(158);
export const WIDE_CARD = SCREEN_WIDTH - RfW(62);

/** Recipes under a title. Without any there is nothing, not even the title. */
export function RecipeList({
  title,
  recipes,
  isStrip = false,
  width = CARD_WIDTH,
  isLoading = false,
  footer,
  texts,
  above,
}: RecipeListProps) {
  if (!recipes) return isLoading && <RecipeSkeleton width={isStrip ? width : undefined} />;
  if (!recipes.length) return null;
  return (
    <View style={styles.part}>
      {!!title && <SectionHeading title={title} />}
      {isStrip ? (
        <Strip>
          {recipes.map((recipe) => (
            <RecipeCard key={recipe.id} recipe={recipe} width={width} texts={texts} above={above} />
          ))}
        </Strip>
      ) : (
        <View style={styles.columns}>
          {recipes.map((recipe) => (
            <View key={recipe.id} style={{ width: columnWidth(tilesInRow(2), GAP) }}>
              <RecipeCard recipe={recipe} texts={texts} above={above} />
            </View>
          ))}
        </View>
      )}
      {footer}
    </View>
  );
}

/** In per cent of the page. */
const GAP = 3.4;

/** A heading and two recipes that are about to come. */
const RecipeSkeleton = ({ width = CARD_WIDTH }: { width?: number }) => (
  <Skeleton
    style={{ gap: RfH(12), overflow: 'hidden' }}
    bones={[
      { width: 150, height: 20 },
      {
        flexDirection: 'row',
        gap: RfW(10),
        children: [0, 1].map(() => ({ width, height: Math.min(RfH(194), width), borderRadius: RfH(14) })),
      },
      { width: width * 0.8, height: 16 },
    ]}
  />
);

const styles = StyleSheet.create({
  part: { gap: RfH(12) },
  columns: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: RfH(20) },
});
