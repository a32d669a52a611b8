import type { MedicalCondition } from '@contract/codes';
import { useState } from 'react';
import { SearchSheet } from '@/components/choices/SearchSheet';
import { useSearchText } from '@/components/entries/useSearchText';
import { usePages } from '@/foundation/store/usePages';
import { localize } from '@/foundation/texts';
import { getMedicalHistoryTaxonomy } from './calls';
import { conditionText } from './conditions';

interface MedicalConditionsSearchProps {
  visible: boolean;
  onClose: () => void;
  /** Those of children or of adults. */
  kind: MedicalCondition;
  /** Gets the name as records hold it; `conditionText` shows it. */
  onPick: (name: string) => void;
}

/** Finds a medical condition in the catalogue, by its name in either language. */
export function MedicalConditionsSearch({ visible, onClose, kind, onPick }: MedicalConditionsSearchProps) {
  const [text, setText] = useState('');
  const name = useSearchText(text, 1);
  const found = usePages(getMedicalHistoryTaxonomy, (page) =>
    visible ? { name: kind, data: { name, sortBy: 'name', ...page } } : undefined,
  );
  return (
    <SearchSheet
      visible={visible}
      onClose={onClose}
      title={localize('baby.medicalHistory.condition')}
      text={text}
      onChangeText={setText}
      found={found}
      nothing={localize('noData.noConditionFound')}
      row={(condition) => ({ title: conditionText(condition.name) })}
      keyOf={({ id }) => id}
      onPick={(condition) => {
        setText('');
        onPick(condition.name);
      }}
    />
  );
}
