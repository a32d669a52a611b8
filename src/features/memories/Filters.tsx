import type { Baby } from '@contract/babies';
import type { Iso } from '@contract/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Choices } from '@/components/choices/Choices';
import { Toggle } from '@/components/choices/Toggle';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { FilterSheet } from '@/components/dialogs/FilterSheet';
import { FormRows } from '@/components/layout/FormRows';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import type { MemoryFilters } from './filters';
import { categoriesOf, useMemoryMilestones } from './MilestoneMemoryModal';
import { earliestMemory } from './when';

interface FiltersProps {
  visible: boolean;
  onClose: () => void;
  baby: Baby;
  filters: MemoryFilters;
  onApply: (filters: MemoryFilters) => void;
  /** The album is open at a year or month, which stands in the place of the dates. */
  hasPeriod: boolean;
}

export const Filters = ({ baby, hasPeriod, ...sheet }: FiltersProps) => (
  <FilterSheet {...sheet} applyTitle={localize('common.apply')} staysOpen>
    {(filters, choose) => <Choice {...{ baby, hasPeriod, filters, choose }} />}
  </FilterSheet>
);

interface ChoiceProps extends Pick<FiltersProps, 'baby' | 'filters' | 'hasPeriod'> {
  choose: (filters: MemoryFilters) => void;
}

function Choice({ baby, filters, hasPeriod, choose }: ChoiceProps) {
  const { data } = useMemoryMilestones(baby);
  const [open, setOpen] = useState<'from' | 'until'>();
  const { from, until, category, isFavourite, oldestFirst } = filters;
  const set = (changes: Partial<MemoryFilters>) => choose({ ...filters, ...changes });
  const row = (key: 'from' | 'until', label: string, value?: Iso) => ({
    key,
    label: localize(label),
    value: value && formatDate(value),
    placeholder: localize('common.selectDate'),
    onPress: () => setOpen(key),
    onDelete: value ? () => set({ [key]: undefined }) : undefined,
  });
  return (
    <View style={styles.parts}>
      {!hasPeriod && <FormRows rows={[row('from', 'common.from', from), row('until', 'memories.until', until)]} />}
      <FormRows
        rows={[
          {
            key: 'favourites',
            label: localize('memories.showFavouritesOnly'),
            control: (
              <Toggle
                label={localize('memories.showFavouritesOnly')}
                value={!!isFavourite}
                onValueChange={(isOn) => set({ isFavourite: isOn || undefined })}
              />
            ),
          },
        ]}
      />
      <SectionHeading title={localize('common.category')} />
      <Choices
        label={localize('common.category')}
        items={categoriesOf(data?.results ?? []).map(({ id, name }) => ({
          value: id,
          title: name,
        }))}
        isOn={(id) => id === category?.id}
        onPress={(id) => {
          const pressed = categoriesOf(data?.results ?? []).find((one) => one.id === id);
          set({ category: pressed && id !== category?.id ? { id, name: pressed.name } : undefined });
        }}
      />
      <SectionHeading title={localize('common.sortBy')} />
      <Choices
        look="segments"
        label={localize('common.sortBy')}
        items={[
          { value: false, title: localize('memories.dateLatestFirst') },
          { value: true, title: localize('memories.dateOldestFirst') },
        ]}
        isOn={(value) => value === !!oldestFirst}
        onPress={(value) => set({ oldestFirst: value || undefined })}
      />
      <DateTimePicker
        mode="date"
        modalOpen={open === 'from'}
        setOpen={() => setOpen(undefined)}
        title={localize('common.from')}
        date={from}
        minimumDate={earliestMemory(baby)}
        maximumDate="now"
        setDate={(date) => {
          const next = date.toISOString();
          set({ from: next, until: until && until < next ? next : until });
        }}
      />
      <DateTimePicker
        mode="date"
        modalOpen={open === 'until'}
        setOpen={() => setOpen(undefined)}
        title={localize('memories.until')}
        date={until}
        minimumDate={from ?? earliestMemory(baby)}
        maximumDate="now"
        setDate={(date) => set({ until: date.toISOString() })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { gap: RfH(14) },
});
