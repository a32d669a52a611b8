import type { Baby } from '@contract/babies';
import type { DirectoryMedicine, Medicine } from '@contract/medicines';
import type { UserId } from '@contract/types';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { SearchSheet } from '@/components/choices/SearchSheet';
import { isEnough, useSearchText } from '@/components/entries/useSearchText';
import { CustomText, type } from '@/components/words/CustomText';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { userSelector } from '@/foundation/app/selectors';
import { PAGE_SIZE } from '@/foundation/config';
import { useCall } from '@/foundation/store/useCall';
import { usePages } from '@/foundation/store/usePages';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import {
  addNewMedicine,
  getCustomMedicineSearchList,
  getMedicineSearchList,
  getRecentCustomMedicineSearchList,
} from './calls';
import { formName, medicineFormIcon } from './forms';

type Row = Medicine | DirectoryMedicine;

const RECENT = 5;
const OTC = 'OTC';

interface SearchMedicinesModalProps {
  baby: Baby;
  modalVisible: boolean;
  closeModal: () => void;
  /** Always a medicine of the catalogue: what is picked from the directory is copied into it first. */
  selectedMedicine: (medicine: Medicine) => void;
  /** The typed name is to become a medicine of one's own. */
  onOwn: (name: string) => void;
}

/** Finds a medicine in the directory, among those of one's own and those that the baby had before. */
export function SearchMedicinesModal({
  baby,
  modalVisible,
  closeModal,
  selectedMedicine,
  onOwn,
}: SearchMedicinesModalProps) {
  const { id: userId } = useSelector(userSelector);
  const [text, setText] = useState('');
  const name = useSearchText(text);
  const [copy, isCopying] = useCall(addNewMedicine);
  const found = usePages(getMedicineSearchList, (page) => (name ? { data: { ...page, name } } : undefined), PAGE_SIZE);
  const before = useBefore(baby.id, modalVisible);

  async function pick(row: Row) {
    if (isCopying) return;
    // Those of the directory alone don't say whose they are.
    if ('isSystemDefined' in row) return done(row);
    const added = await copy({ data: { isSystemDefined: true, refId: row.id, draftId: undefined } });
    if (added.ok) done(added.data);
  }
  function done(medicine: Medicine) {
    setText('');
    selectedMedicine(medicine);
  }
  function addOwn() {
    trackEvent(AnalyticsEvents.medicine.create_new_medicine_pressed, { searchValue: text });
    setText('');
    onOwn(text.trim());
  }
  function close() {
    setText('');
    closeModal();
  }

  const isIdle = !isEnough(text);
  const isShort = isIdle && !!text.trim();
  const hint = localize('medicine.typeAtleastThreeCharacters');
  const shown = isIdle ? before : { ...found, isLoading: found.isLoading || !name };
  return (
    <SearchSheet<Row>
      visible={modalVisible}
      title={localize('medicine.selectMedicine')}
      onClose={close}
      text={text}
      onChangeText={setText}
      placeholder={localize('medicine.searchMedicines')}
      found={shown}
      keyOf={({ id }) => id}
      row={(medicine) => ({
        title: medicine.name,
        note: noteOf(medicine, userId),
        image: medicineFormIcon(medicine.medicineTypeString),
        heading: isIdle
          ? before.headings.get(medicine.id)
          : medicine === found.items[0]
            ? 'medicine.possibleMatches'
            : undefined,
      })}
      onPick={pick}
      own={
        isIdle
          ? undefined
          : { title: localize('medicine.addSearchedMed', { searchedMedicine: text.trim() }), onPress: addOwn }
      }
      header={
        isShort && shown.items.length ? (
          <CustomText {...type.quiet} role="status">
            {hint}
          </CustomText>
        ) : undefined
      }
      nothing={isIdle ? hint : undefined}
    />
  );
}

/** What tells one bottle from another: its form, what is in it, who makes it, and whether it needs a prescription. */
function noteOf(medicine: Row, userId: UserId) {
  const { medicineTypeString, composition, manufacturerName } = medicine;
  const isOwn = 'isSystemDefined' in medicine && !medicine.isSystemDefined && medicine.createdById === userId;
  const isFree = 'rxRequried' in medicine && medicine.rxRequried.includes(OTC);
  return [
    formName(medicineTypeString),
    composition,
    manufacturerName,
    isFree && OTC,
    isOwn && localize('medicine.addedByYou'),
  ]
    .filter(Boolean)
    .join(' · ');
}

/** What the baby had lately, then the rest of one's own. */
function useBefore(patientId: string, isShown: boolean) {
  const recent = useQuery(getRecentCustomMedicineSearchList, { patientId }, { isShown });
  const own = useQuery(getCustomMedicineSearchList, { data: { page: 1, size: PAGE_SIZE } }, { isShown });
  const latest = recent.data?.slice(0, RECENT) ?? [];
  const others = own.data?.results.filter(({ id }) => !latest.some((medicine) => medicine.id === id)) ?? [];
  const headings = new Map([
    [others[0]?.id, 'medicine.ownMedicines'],
    [latest[0]?.id, 'medicine.recentMedicine'],
  ]);
  return { items: [...latest, ...others], headings, isLoading: recent.isLoading && !recent.data };
}
