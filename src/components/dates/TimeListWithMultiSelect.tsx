import { useState } from 'react';
import { removeUnderscoresDashAndCapitalize } from '@/foundation/helpers';
import { OnMultiSelectModal, type OnMultiSelectModalProps } from '../choices/OnMultiSelectModal';
import { SymptomsCustomModal } from '../choices/SymptomsCustomModal';
import { FormRows } from '../layout/FormRows';
import { formRow, headingOf, type TimeListProps, type TimeListRow } from './TimeList';

type SheetOptions = Pick<
  OnMultiSelectModalProps,
  | 'list'
  | 'multiSelect'
  | 'headerRightVisible'
  | 'searchShow'
  | 'serachPlaceHolder'
  | 'maxItemSelect'
  | 'maxItemErrorMsg'
>;

interface MultiSelectRow extends Omit<TimeListRow, 'value' | 'list'>, SheetOptions {
  /** Several show as chips under the row. */
  value?: string[] | string;
  /** Receives a name that wasn't in the list, in a list of its own. */
  addNewclick?: (names: string[]) => void;
}

interface TimeListWithMultiSelectProps
  extends TimeListProps<MultiSelectRow>,
    Pick<
      OnMultiSelectModalProps,
      'showTextwithImage' | 'showListView' | 'showRemoteImage' | 'isLoading' | 'isShowAddNew'
    > {
  isAllowEditing?: boolean;
}

const chosen = (value: MultiSelectRow['value']) => (Array.isArray(value) ? value : []);

/** The card of a form whose rows take several values each. */
export function TimeListWithMultiSelect({
  data = [],
  containerStyle,
  isCaptilizeValue,
  isAllowEditing = true,
  showTextwithImage,
  showListView,
  showRemoteImage,
  isLoading,
  isShowAddNew,
  ...heading
}: TimeListWithMultiSelectProps) {
  const [open, setOpen] = useState<'list' | 'name'>();
  const [place, setPlace] = useState(0);
  const row = data[place];
  const close = () => setOpen(undefined);
  return (
    <>
      <FormRows
        heading={headingOf(heading)}
        rows={data.map(({ value, ...other }, index) => {
          const select = () => {
            if (!isAllowEditing) return;
            setPlace(index);
            setOpen('list');
          };
          const text = typeof value === 'string' && !other.showSelect ? value : undefined;
          return {
            ...formRow({ ...other, value: text }, index, select, isCaptilizeValue),
            chips: chosen(value).map(removeUnderscoresDashAndCapitalize),
          };
        })}
        style={containerStyle}
      />
      <OnMultiSelectModal
        {...row}
        modalVisible={open === 'list'}
        closeModal={close}
        selectedvalues={chosen(row?.value)}
        showTextwithImage={showTextwithImage}
        showListView={showListView}
        showRemoteImage={showRemoteImage}
        isLoading={isLoading}
        isShowAddNew={isShowAddNew}
        addNewclick={() => setOpen('name')}
      />
      <SymptomsCustomModal
        customModal={open === 'name'}
        setCustomModal={close}
        modalTitle="label.custom"
        setSymptoms={(names) => {
          row?.addNewclick?.(names);
          setTimeout(() => setOpen('list')); // once the name sheet has asked to close
        }}
      />
    </>
  );
}
