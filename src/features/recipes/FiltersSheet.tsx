import type { RecipeCategory, RecipeCategoryType } from '@contract/recipes';
import { StyleSheet, View } from 'react-native';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { Choices } from '@/components/choices/Choices';
import { RangeSlider } from '@/components/choices/RangeSlider';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { type Filters, GROUPS, MOST_CALORIES, NO_FILTERS, toggled } from './filters';

interface FiltersSheetProps {
  visible: boolean;
  categories: RecipeCategory[];
  /** The kind that the list is narrowed to already: it isn't offered. */
  without?: RecipeCategoryType;
  filters: Filters;
  onChange: (filters: Filters) => void;
  /** How many recipes are left. */
  found?: number;
  onClose: () => void;
}

/** Narrows a list of recipes. What is chosen applies at once; the button says what is left. */
export function FiltersSheet({ visible, categories, without, filters, onChange, found, onClose }: FiltersSheetProps) {
  const groups = GROUPS.map(([kind, title]) => ({
    kind,
    title: localize(title),
    items: categories.filter((one) => one.type === kind).map(({ uid, name }) => ({ value: uid, title: name })),
  })).filter(({ kind, items }) => items.length > 0 && kind !== without);
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={localize('recipes.filters')}
      footer={
        <Footer style={styles.footer}>
          <RoundedButton look="text" title={localize('recipes.clearAllFilters')} onPress={() => onChange(NO_FILTERS)} />
          <RoundedButton title={whatIsLeft(found)} onPress={onClose} disabled={found === 0} style={styles.grows} />
        </Footer>
      }
    >
      <View style={styles.groups}>
        {groups.map(({ kind, title, items }) => (
          <Group key={kind} title={title}>
            <Choices
              label={title}
              items={items}
              isOn={(uid) => filters.chosen[kind] === uid}
              onPress={(uid) => onChange(toggled(filters, kind, uid))}
            />
          </Group>
        ))}
        <Group title={localize('recipes.caloriesRange')}>
          <RangeSlider
            names={[localize('recipes.caloriesAtLeast'), localize('recipes.caloriesAtMost')]}
            value={filters.calories}
            max={MOST_CALORIES}
            step={10}
            inWords={(calories) => `${calories} kcal`}
            onChange={(calories) => onChange({ ...filters, calories })}
          />
        </Group>
      </View>
    </Sheet>
  );
}

function whatIsLeft(found?: number) {
  if (found === undefined) return localize('recipes.applyFilters');
  return found ? localize('recipes.show', { count: found }) : localize('recipes.showNone');
}

const Group = ({ title, children }: { title: string; children: React.ReactNode }) => (
  <View style={styles.group}>
    <CustomText {...type.value} role="heading">
      {title}
    </CustomText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  groups: { gap: RfH(22) },
  group: { gap: RfH(10) },
  footer: { flexDirection: 'row', flexWrap: 'wrap' },
  grows: { flexGrow: 1 },
});
