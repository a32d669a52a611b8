import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Choices } from '@/components/choices/Choices';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { Question } from '@/components/choices/Question';
import { FilterSheet } from '@/components/dialogs/FilterSheet';
import { FormRows } from '@/components/layout/FormRows';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { BabyNameTypeListModal } from './BabyNameTypeListModal';
import { getBabyNameMetaInfo } from './calls';
import { type BabyNameFilterRecord, entriesOf, GENDERS, POSITIONS, SYLLABLES, withFilter } from './filters';
import { LetterStrip } from './LetterStrip';

interface BabyNamesFilterModalProps {
  visible: boolean;
  onClose: () => void;
  filters: BabyNameFilterRecord;
  onApply: (filters: BabyNameFilterRecord) => void;
}

const LISTS = ['origin', 'religion', 'nakshatra'] as const;

export const BabyNamesFilterModal = (sheet: BabyNamesFilterModalProps) => (
  <FilterSheet {...sheet} applyTitle={localize('baby.babyNames.showNames')}>
    {(filters, choose) => <Fields filters={filters} onChange={(choice) => choose(withFilter(filters, choice))} />}
  </FilterSheet>
);

interface FieldsProps {
  filters: BabyNameFilterRecord;
  onChange: (choice: BabyNameFilterRecord) => void;
}

function Fields({ filters, onChange }: FieldsProps) {
  const { data, isLoading, hasFailed, reload } = useQuery(getBabyNameMetaInfo, {});
  const meta = data ?? [];
  const [open, setOpen] = useState<(typeof LISTS)[number] | 'meaning'>();
  const { gender, position, alpha, syllableCount, meaning } = filters;
  const meanings = entriesOf(meta, 'meaning').map(({ name }) => ({ title: name, value: name }));
  const row = (key: (typeof LISTS)[number] | 'meaning', value?: string) => ({
    key,
    label: localize(`baby.babyNames.${key}`),
    value,
    placeholder: localize('common.select'),
    onPress: () => setOpen(key),
    onDelete: value ? () => onChange({ [key]: undefined }) : undefined,
  });
  return (
    <View style={styles.fields}>
      <Question
        label={localize('onBoarding.gender')}
        items={GENDERS.map(({ value, title }) => ({ value, title: localize(title) }))}
        value={gender}
        onSelect={(value) => onChange({ gender: value === gender ? undefined : value })}
      />
      <View style={styles.letter}>
        <Choices
          look="segments"
          label={localize('baby.babyNames.startsEndsWith')}
          items={POSITIONS.map(({ value, title }) => ({ value, title: localize(title) }))}
          isOn={(value) => value === position}
          onPress={(value) => onChange({ position: value })}
        />
        <LetterStrip
          selected={alpha}
          onPress={(letter) => onChange({ alpha: letter === alpha ? undefined : letter })}
        />
      </View>
      <Question
        label={localize('baby.babyNames.syllables')}
        items={SYLLABLES.map((count) => ({ value: count, title: String(count) }))}
        value={syllableCount}
        onSelect={(count) => onChange({ syllableCount: count === syllableCount ? undefined : count })}
      />
      <FormRows
        rows={[
          ...LISTS.map((key) => row(key, entriesOf(meta, key).find(({ slug }) => slug === filters[key])?.name)),
          row('meaning', meaning),
        ]}
      />
      <BabyNameTypeListModal
        kind={open === 'meaning' ? undefined : open}
        onClose={() => setOpen(undefined)}
        onPick={onChange}
      />
      <OnSelectModal
        visible={open === 'meaning'}
        onClose={() => setOpen(undefined)}
        title={localize('baby.babyNames.meaning')}
        items={data && meanings}
        onRetry={hasFailed && !isLoading ? reload : undefined}
        value={meaning}
        onSelect={({ value }) => onChange({ meaning: value })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: RfH(20) },
  letter: { gap: RfH(8) },
});
