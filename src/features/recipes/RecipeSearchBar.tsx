import { StyleSheet, View } from 'react-native';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { RfW } from '@/foundation/theme';
import { AskButton } from './AskKivo';

/** Looks like a search, and opens the page that searches: for recipes, or for whatever a meal is made of. */
export const RecipeSearchBar = ({ route = 'recipes' }: { route?: 'recipes' | 'diet' }) =>
  route === 'diet' ? (
    <CustomSearch
      value=""
      placeholder={localize('recipes.whatAreYouLookingFor')}
      onPress={() => navigate('Search_Food_Item')}
    />
  ) : (
    <View style={styles.row}>
      <CustomSearch
        value=""
        placeholder={localize('recipes.searchForRecipes')}
        onPress={() => navigate('RecipeSearchListing', {})}
        style={styles.grows}
      />
      <AskButton />
    </View>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(10) },
  grows: { flex: 1 },
});
