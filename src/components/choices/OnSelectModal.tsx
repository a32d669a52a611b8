import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { localize } from '@/foundation/texts';
import { Footer, RoundedButton } from '../buttons/RoundedButton';
import { ModalSheet, type ModalSheetProps } from '../dialogs/ModalSheet';
import { ChoiceList, type ListItem } from './ChoiceList';

export interface OnSelectModalProps<Item extends ListItem = any> extends ModalSheetProps {
  list?: readonly Item[];
  /** When set, a pick is the whole item; otherwise its title. */
  selectKey?: string;
  /** Title of the item that is chosen now. */
  selectedValue?: string;
  onSelect?: (pick: any) => void;
  searchShow?: boolean;
  customShow?: boolean;
  customTitle?: string;
  onCustomPress?: () => void;
  /** A grid of short titles; a tap marks one, the button at the foot takes it. */
  isBloodGroup?: boolean;
  isRightButtonVisible?: boolean;
  rightText?: string;
  onRightButtonClickHandler?: (pick: any) => void;
  onSelectModalStyle?: StyleProp<ViewStyle>;
}

/** One of a list. */
export function OnSelectModal(props: OnSelectModalProps) {
  const { modalVisible = true, modalTitle, closeModal, searchShow } = props;
  const sheet = { modalVisible, modalTitle, closeModal };
  return (
    <ModalSheet {...sheet} scrolls={false} tall={searchShow}>
      <Options {...props} />
    </ModalSheet>
  );
}

function Options({
  modalTitle,
  list = [],
  selectKey,
  selectedValue,
  onSelect,
  closeModal,
  searchShow = false,
  customShow = false,
  customTitle = localize('label.custom'),
  onCustomPress,
  isBloodGroup = false,
  isRightButtonVisible = false,
  rightText,
  onRightButtonClickHandler,
  onSelectModalStyle,
}: OnSelectModalProps) {
  const [pick, setPick] = useState<any>('');
  const close = () => closeModal?.(false);
  const chosen = (pick?.title ?? pick) || selectedValue;
  return (
    <>
      <ChoiceList<ListItem>
        label={modalTitle && localize(modalTitle)}
        items={list}
        isOn={(item) => !!chosen && item.title === chosen}
        onPress={(item) => {
          const next = selectKey ? item : item.title;
          setPick(next);
          if (isBloodGroup) return;
          onSelect?.(next);
          close();
        }}
        layout={isBloodGroup ? 'grid' : 'lines'}
        search={searchShow ? localize('common.search') : undefined}
        more={[
          customShow && {
            title: customTitle,
            onPress: () => {
              close();
              onCustomPress?.();
            },
          },
        ]}
        style={onSelectModalStyle}
      />
      {isRightButtonVisible && (
        <Footer>
          <RoundedButton
            title={rightText}
            onPress={
              onRightButtonClickHandler &&
              (() => {
                close();
                onRightButtonClickHandler(pick);
              })
            }
          />
        </Footer>
      )}
    </>
  );
}
