import type { DirectoryMedicine, Medicine } from '@contract/medicines';
import { useState } from 'react';
import { SearchSheet } from '@/components/choices/SearchSheet';
import { isEnough, useSearchText } from '@/components/entries/useSearchText';
import { PAGE_SIZE } from '@/foundation/config';
import { usePages } from '@/foundation/store/usePages';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { getMedicineCompositionSearch, getMedicineSearchList } from './calls';
import { formName, medicineFormIcon } from './forms';

/** The name of a substance, or a medicine. */
type Found = string | Medicine | DirectoryMedicine;

interface SearchMedicineChemicalModalProps {
  modalVisible: boolean;
  closeModal: () => void;
  title: string;
  selectedMedicine: (found: Found) => void;
  /** What was typed is to stand as it is. */
  setMedicineData: (name: string) => void;
}

/** Names what somebody can't take: a substance, with every medicine that holds it, or one medicine. */
export function SearchMedicineChemicalModal({
  modalVisible,
  closeModal,
  title,
  selectedMedicine,
  setMedicineData,
}: SearchMedicineChemicalModalProps) {
  const [text, setText] = useState('');
  const name = useSearchText(text);
  const substances = useQuery(getMedicineCompositionSearch, name ? { text: name } : undefined);
  const medicines = usePages(
    getMedicineSearchList,
    (page) => (name ? { data: { ...page, name } } : undefined),
    PAGE_SIZE,
  );
  const isIdle = !isEnough(text);

  function close() {
    setText('');
    closeModal();
  }
  return (
    <SearchSheet<Found>
      visible={modalVisible}
      title={title}
      onClose={close}
      text={text}
      onChangeText={setText}
      placeholder={localize('medicine.searchMedicines')}
      found={{
        ...medicines,
        items: isIdle ? [] : [...(substances.data ?? []), ...medicines.items],
        isLoading: !isIdle && (!name || substances.isLoading || medicines.isLoading),
        hasFailed: substances.hasFailed || medicines.hasFailed,
        reload() {
          if (substances.hasFailed) substances.reload();
          if (medicines.hasFailed) medicines.reload();
        },
      }}
      keyOf={(found) => (typeof found === 'string' ? found : found.id)}
      row={(found) =>
        typeof found === 'string'
          ? { title: found, note: localize('medicine.chemicals') }
          : {
              title: found.name,
              note: [formName(found.medicineTypeString), found.composition].filter(Boolean).join(' · '),
              image: medicineFormIcon(found.medicineTypeString),
            }
      }
      onPick={(found) => {
        selectedMedicine(found);
        close();
      }}
      own={
        isIdle
          ? undefined
          : {
              title: localize('medicine.addSearchedMed', { searchedMedicine: text.trim() }),
              onPress() {
                setMedicineData(text.trim());
                close();
              },
            }
      }
      nothing={localize(isIdle ? 'medicine.typeAtleastThreeCharacters' : 'common.nothingFound')}
    />
  );
}
