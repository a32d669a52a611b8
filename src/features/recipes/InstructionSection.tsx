import type { Direction, Recipe } from '@contract/recipes';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/layout/Card';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { pictureUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, fonts, LETTER_SCALE, RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { cookingTime, inOrder } from './recipes';

const BLOCKS = [
  ['equipmentsNeeded', 'recipes.equipmentNeeded'],
  ['variationsAndSubstitutes', 'recipes.variationsSubstitutions'],
  ['servingSuggestions', 'recipes.servingSuggestions'],
  ['storageTips', 'recipes.storageTips'],
  ['visualPresentation', 'recipes.visualPresentation'],
] as const;

/** How a recipe is made, and what is good to know about it. */
export function InstructionSection({ recipe: { prepTime, cookTime, instructions } }: { recipe: Recipe }) {
  const times: [title: string, minutes: number][] = [
    ['recipes.prepTime', prepTime],
    ['recipes.cookTime', cookTime ?? 0],
  ];
  return (
    <View style={styles.part}>
      <View style={styles.times}>
        {times
          .filter(([, minutes]) => minutes > 0)
          .map(([title, minutes]) => (
            <View key={title} style={styles.time}>
              <CustomText {...type.caption}>{localize(title)}</CustomText>
              <CustomText {...type.value}>{cookingTime(minutes)}</CustomText>
            </View>
          ))}
      </View>
      {inOrder(instructions?.directions).map((direction) => (
        <Step key={direction.step} direction={direction} />
      ))}
      {BLOCKS.map(([field, title]) => {
        const html = instructions?.[field];
        if (!html) return null;
        return (
          <View key={field} style={styles.block}>
            <CustomText {...type.section} role="heading">
              {localize(title)}
            </CustomText>
            <CustomRenderHtml source={html} />
          </View>
        );
      })}
    </View>
  );
}

const Step = ({ direction: { step, title, description, utensils, image } }: { direction: Direction }) => (
  <Card style={styles.step}>
    <CustomText {...type.quiet} color={colors.primary} fontFamily={fonts.fontMedium}>
      {localize('recipes.step', { step })}
    </CustomText>
    {!!title && (
      <CustomText {...type.section} role="heading" aria-level={3}>
        {title}
      </CustomText>
    )}
    <CustomImage
      image={pictureUrl(image, SCREEN_WIDTH)}
      fallback={null}
      fit="cover"
      width="100%"
      height={RfH(170)}
      style={styles.picture}
    />
    <CustomText {...type.body}>{description}</CustomText>
    {utensils.length > 0 && <CustomText {...type.quiet}>{utensils.join(' · ')}</CustomText>}
  </Card>
);

const styles = StyleSheet.create({
  part: { gap: RfH(14) },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(12) },
  time: { flex: 1, minWidth: 110 * LETTER_SCALE, gap: 2 },
  step: { gap: RfH(6) },
  picture: { borderRadius: RfH(12) },
  block: { gap: RfH(8), paddingTop: RfH(14), borderTopWidth: 1, borderTopColor: tones.edge },
});
