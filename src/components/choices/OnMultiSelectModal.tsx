import { useEffect, useState } from 'react';
import { images } from '@/assets/images';
import { alertBox, toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { Footer, RoundedButton } from '../buttons/RoundedButton';
import { ModalSheet, type ModalSheetProps } from '../dialogs/ModalSheet';
import { CustomImage } from '../pictures/CustomImage';
import { Skeleton } from '../waiting/Skeleton';
import { ChoiceList, type ListItem } from './ChoiceList';

interface MultiSelectItem extends ListItem {
  /** Says who the entry is; also the key of its picture. */
  value: string;
  image?: string;
  /** Key of the picture for an entry that has none. */
  placeHolderIcon?: string;
}

export interface OnMultiSelectModalProps extends ModalSheetProps {
  list?: readonly MultiSelectItem[];
  selectedvalues?: string[];
  /** All chosen values after each tap; one value when only one may be chosen. */
  onSelect?: (values: any) => void;
  multiSelect?: boolean;
  /** Offers to save, which is the only way to hand over an emptied selection. */
  headerRightVisible?: boolean;
  searchShow?: boolean;
  serachPlaceHolder?: string;
  /** Tiles with pictures, or one column of them with `showListView`. */
  showTextwithImage?: boolean;
  showListView?: boolean;
  showRemoteImage?: boolean;
  isLoading?: boolean;
  /** 0 for any number. */
  maxItemSelect?: number;
  maxItemErrorMsg?: string;
  isShowAddNew?: boolean;
  addNewclick?: () => void;
  customShow?: boolean;
  customTitle?: string;
  onCustomPress?: () => void;
}

/** Several of a list. */
export function OnMultiSelectModal(props: OnMultiSelectModalProps) {
  const { modalVisible, modalTitle, closeModal, isLoading } = props;
  const sheet = { modalVisible, modalTitle, closeModal };
  return (
    <ModalSheet {...sheet} scrolls={false} tall>
      {isLoading ? <Skeleton bones={LINES} style={{ padding: RfW(16), gap: RfH(20) }} /> : <Options {...props} />}
    </ModalSheet>
  );
}

const LINES = Array.from({ length: 8 }, (_, at) => ({ width: `${at % 2 ? 62 : 78}%`, height: 18 }) as const);

function Options({
  modalTitle,
  closeModal,
  list = [],
  selectedvalues = [],
  onSelect,
  multiSelect = false,
  headerRightVisible = false,
  searchShow = false,
  serachPlaceHolder = localize('label.searchhere'),
  showTextwithImage = false,
  showListView = false,
  showRemoteImage = false,
  maxItemSelect = 0,
  maxItemErrorMsg = '',
  isShowAddNew = false,
  addNewclick,
  customShow = false,
  customTitle = localize('common.custom'),
  onCustomPress,
}: OnMultiSelectModalProps) {
  const [selection, setSelection] = useState(selectedvalues);
  const close = () => closeModal?.(false);

  useEffect(() => {
    if (multiSelect && selection.length) onSelect?.(selection);
  }, [selection]);

  function press({ value }: MultiSelectItem) {
    if (!multiSelect) {
      onSelect?.(value);
      close();
      return;
    }
    const isFull = !!maxItemSelect && selection.length >= maxItemSelect;
    if (isFull && !selection.includes(value)) alertBox(localize('common.alert'), maxItemErrorMsg);
    else setSelection(toggled(selection, value));
  }

  const tiles = showTextwithImage && !showListView;
  return (
    <>
      <ChoiceList
        label={modalTitle && localize(modalTitle)}
        items={list}
        isOn={({ value }) => selection.includes(value)}
        onPress={press}
        multiple={multiSelect}
        layout={tiles ? 'tiles' : 'lines'}
        picture={
          tiles
            ? ({ value, image, placeHolderIcon = '' }) => (
                <CustomImage
                  image={(showRemoteImage && image) || images[value]}
                  placeholder={images[placeHolderIcon]}
                  width={RfH(35)}
                />
              )
            : undefined
        }
        search={searchShow ? serachPlaceHolder : undefined}
        more={[
          isShowAddNew && { title: localize('label.addnew'), onPress: () => addNewclick?.() },
          customShow && {
            title: customTitle,
            onPress: () => {
              close();
              onCustomPress?.();
            },
          },
        ]}
        style={{ flex: 1 }}
      />
      {headerRightVisible && (
        <Footer>
          <RoundedButton
            title={localize('common.save')}
            onPress={() => {
              onSelect?.(selection);
              close();
            }}
          />
        </Footer>
      )}
    </>
  );
}
