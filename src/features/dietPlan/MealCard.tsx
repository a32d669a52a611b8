import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { IconButton } from '@/components/buttons/IconButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomText, type } from '@/components/words/CustomText';
import { timePatternSelector } from '@/foundation/app/selectors';
import { formatTimeText } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, RfH, tones } from '@/foundation/theme';
import { energyOf } from './energy';
import { ExampleCard } from './example';
import { FoodRow } from './FoodRow';
import { caloriesOf, type MealEntryRecord, type MealSlotRecord } from './sample';

interface MealCardProps {
  slot: MealSlotRecord;
  onMenu: (entry: MealEntryRecord) => void;
  onPress?: (entry: MealEntryRecord) => void;
  onAdd?: () => void;
  /** Keeps the meal, to plan it again. */
  onSave?: () => void;
}

export const slotTitle = ({ slug }: Pick<MealSlotRecord, 'slug'>) => localize(`dietPlan.slot.${slug}`);

/** A meal of the day, and what was eaten then. */
export function MealCard({ slot, onMenu, onPress, onAdd, onSave }: MealCardProps) {
  const pattern = useSelector(timePatternSelector);
  const title = slotTitle(slot);
  return (
    <ExampleCard
      picture={slot.image}
      title={title}
      text={energyOf({ eaten: caloriesOf(slot.entries), planned: slot.planned })}
      action={
        onAdd && (
          <IconButton
            icon="plus"
            label={localize('dietPlan.addTo', { meal: title })}
            onPress={onAdd}
            color={colors.primary}
            circle={44}
            backgroundColor={tones.tint}
          />
        )
      }
    >
      {slot.entries.length ? (
        <View>
          {slot.entries.map((entry) => (
            <FoodRow
              key={entry.food}
              title={localize(entry.food)}
              text={`${localize(entry.quantity)} · ${formatTimeText(entry.time, pattern)}`}
              calories={entry.calories}
              onPress={onPress && (() => onPress(entry))}
              action={
                <IconButton
                  icon="ellipsis-vertical"
                  label={`${localize('common.moreOptions')}: ${localize(entry.food)}`}
                  onPress={() => onMenu(entry)}
                  color={tones.quiet}
                />
              }
            />
          ))}
          {onSave && <RoundedButton look="text" title={localize('dietPlan.saveAsMealPlan')} onPress={onSave} />}
        </View>
      ) : (
        <View style={styles.empty}>
          <CustomText {...type.quiet}>{localize(`dietPlan.empty.${slot.slug}`)}</CustomText>
        </View>
      )}
    </ExampleCard>
  );
}

const styles = StyleSheet.create({
  empty: { padding: RfH(14), borderRadius: RfH(12), backgroundColor: tones.tint },
});
