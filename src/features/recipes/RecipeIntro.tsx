import type { Recipe } from '@contract/recipes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { readText } from '@/components/words/html';
import { localize } from '@/foundation/texts';
import { colors, fonts, LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';
import { AllergicChildren } from './AllergicChildren';
import { cookingTime } from './recipes';

/** Whom a recipe suits, and what it takes. */
export function RecipeIntro({ recipe }: { recipe: Recipe }) {
  const { categories, fromMonth, allergens, description, prepTime, cookTime, nutrition, servesCount, difficulty } =
    recipe;
  const chips = [
    ...categories.slice(0, 2).map(({ name }) => name),
    localize('recipes.fromMonths', { count: fromMonth }),
  ];
  const tiles: [icon: IconName, text: string][] = [
    ['clock', cookingTime(prepTime, cookTime)],
    ['users', localize('recipes.servings', { count: servesCount })],
    ['flame', nutrition?.calories ? localize('recipes.caloriesEach', { count: nutrition.calories }) : '–'],
    ['chef-hat', localize(`recipes.difficulty.${difficulty}`)],
  ];
  return (
    <>
      <View style={styles.chips}>
        {chips.map((name) => (
          <View key={name} style={styles.chip}>
            <CustomText {...type.quiet} color={colors.primary} fontFamily={fonts.fontMedium}>
              {name}
            </CustomText>
          </View>
        ))}
      </View>
      {!!description && <Description html={description} />}
      {allergens.length > 0 && (
        <View style={styles.allergens}>
          <Icon name="alert" size={18} color={tones.warning} />
          <CustomText {...type.quiet} color={colors.secondary} style={styles.words}>
            {localize('recipes.contains', { allergens: allergens.join(', ') })}
          </CustomText>
        </View>
      )}
      <AllergicChildren holds={recipe.holds} suggests={recipe.suggests} />
      <View style={styles.tiles}>
        {tiles.map(([icon, text]) => (
          <View key={icon} style={styles.tile}>
            <Icon name={icon} size={22} color={colors.primary} />
            <CustomText {...type.caption} color={colors.secondary} fontFamily={fonts.fontMedium} style={styles.middle}>
              {text}
            </CustomText>
          </View>
        ))}
      </View>
    </>
  );
}

/** Of a long description only the beginning is there at first. */
const BEGINNING = 133;

function Description({ html }: { html: string }) {
  const [isWhole, setWhole] = useState(false);
  const text = readText(html);
  const isLong = text.length > BEGINNING;
  return (
    <View>
      {isLong && !isWhole ? (
        <CustomText {...type.body}>{text.slice(0, BEGINNING).trimEnd()}…</CustomText>
      ) : (
        <CustomRenderHtml source={html} />
      )}
      {isLong && (
        <Touch onPress={() => setWhole(!isWhole)} aria-expanded={isWhole} style={styles.more}>
          <CustomText {...type.link}>{localize(isWhole ? 'common.seeLess' : 'common.seeMore')}</CustomText>
        </Touch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(8) },
  chip: { paddingHorizontal: RfW(12), paddingVertical: RfH(5), borderRadius: 16, backgroundColor: tones.tint },
  allergens: { flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
  words: { flex: 1 },
  more: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(8) },
  tile: {
    flex: 1,
    minWidth: 64 * LETTER_SCALE,
    alignItems: 'center',
    gap: RfH(6),
    paddingVertical: RfH(12),
    paddingHorizontal: RfW(4),
    borderRadius: RfH(14),
    borderWidth: 1,
    borderColor: tones.edge,
    backgroundColor: colors.white,
  },
  middle: { textAlign: 'center' },
});
