import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';
import { ChoiceList, titleOf } from '../choices/ChoiceList';
import { Sheet } from '../dialogs/Sheet';
import { CustomTextInput } from '../entries/CustomTextInput';
import { FormLine, Separator } from '../layout/FormRows';
import { Icon } from '../pictures/Icon';
import type { OptionEntry } from './repeatTables';

interface DayDateTimeAndMonthDropDownProps<Entry extends OptionEntry> {
  dropDownModalvisible?: boolean;
  toggleDropDownModal?: () => void;
  closeDropdownModal?: () => void;
  selectedItem?: Entry;
  optionsListData?: readonly Entry[];
  /** Called first when the choice changes. */
  resetData?: () => void;
  onSelectListItem?: (entry: Entry) => void;
  showSeperator?: boolean;
  /** 1 for the row of a form that asks how often, 2 for a small box. */
  viewType?: number;
  /** Of the list and, for screen readers, of the box. */
  title?: string;
}

export function DayDateTimeAndMonthDropDown<Entry extends OptionEntry>({
  dropDownModalvisible = false,
  toggleDropDownModal = () => {},
  closeDropdownModal,
  selectedItem,
  optionsListData = [],
  resetData,
  onSelectListItem,
  showSeperator = true,
  viewType = 1,
  title = localize('medicine.frequency'),
}: DayDateTimeAndMonthDropDownProps<Entry>) {
  const value = selectedItem && titleOf(selectedItem);
  return (
    <>
      {showSeperator && <Separator />}
      {viewType === 1 && (
        <FormLine label={title} value={value} placeholder={localize('common.select')} onPress={toggleDropDownModal} />
      )}
      {viewType === 2 && (
        <CustomTextInput
          caption="hidden"
          label={title}
          value={value}
          placeholder={localize('common.select')}
          onPress={toggleDropDownModal}
          right={<Icon name="chevrons-up-down" size={18} color={tones.quiet} />}
          style={{ flex: 1 }}
        />
      )}
      <Sheet visible={dropDownModalvisible} onClose={closeDropdownModal} title={title} scrolls={false}>
        <ChoiceList
          items={optionsListData}
          isOn={(entry) => entry.value === selectedItem?.value}
          onPress={(entry) => {
            if (selectedItem && selectedItem.value !== entry.value) resetData?.();
            onSelectListItem?.(entry);
          }}
        />
      </Sheet>
    </>
  );
}
