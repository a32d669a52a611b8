import type { RecipeCategory } from '@contract/recipes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChipRow } from '@/components/choices/ChipRow';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { CustomText, type } from '@/components/words/CustomText';
import { RecipeList } from '@/features/recipes/RecipeList';
import { useRecipes } from '@/features/recipes/useRecipes';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

/** What other parents cook most, of one kind at a time. */
export function PopularRecipes({ categories }: { categories: RecipeCategory[] }) {
  const kinds = categories
    .filter(({ metaData }) => metaData?.showOnHomePage)
    .sort((one, other) => one.order - other.order);
  const [chosen, choose] = useState<string>();
  const uid = chosen ?? (kinds[0] && String(kinds[0].uid));
  const { recipes, isLoading, hasFailed, reload } = useRecipes({
    sortBy: 'viewCount',
    ...(uid && { categoryUIds: [uid] }),
  });
  return (
    <View style={styles.part}>
      <SectionHeading title={localize('recipes.popularRecipes')} />
      {kinds.length > 0 && (
        <ChipRow
          isInMargins
          label={localize('recipes.popularRecipes')}
          items={kinds.map((kind) => ({ value: String(kind.uid), title: kind.name }))}
          selected={uid}
          onPress={choose}
        />
      )}
      <RecipeList recipes={recipes} isLoading={isLoading} isStrip texts="over" above={uid} />
      {!recipes && hasFailed && !isLoading && <LoadFailed onRetry={reload} />}
      {recipes?.length === 0 && <CustomText {...type.quiet}>{localize('error.sorryNoDataFound')}</CustomText>}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: RfH(12) },
});
