import { memo } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { ResultCard } from './ResultCard';

interface ConfirmationModalProps {
  confirmModal: boolean;
  modalText?: string;
  modalTitlestyle?: StyleProp<TextStyle>;
  modalSubText?: string;
  modalSubTitlestyle?: StyleProp<TextStyle>;
  buttonTextNo?: string;
  onPressNo?: () => void;
  noButtonTransparent?: boolean;
  noContainerStyle?: StyleProp<ViewStyle>;
  buttonTextYes?: string;
  onPressYes?: () => void;
  yesButtonTransparent?: boolean;
  yesContainerStyle?: StyleProp<ViewStyle>;
}

/** No or yes, side by side. Only the two buttons answer: what was typed depends on it. */
export const ConfirmationModal = memo(function ConfirmationModal({
  confirmModal,
  modalText,
  modalTitlestyle,
  modalSubText,
  modalSubTitlestyle,
  buttonTextNo = 'No',
  onPressNo,
  noButtonTransparent = true,
  noContainerStyle,
  buttonTextYes = 'Yes',
  onPressYes,
  yesButtonTransparent = false,
  yesContainerStyle,
}: ConfirmationModalProps) {
  const look = (outlined: boolean) => (outlined ? 'outline' : 'filled');
  return (
    <ResultCard
      visible={confirmModal}
      closes={{ back: false, outside: false }}
      title={modalText}
      titleStyle={modalTitlestyle}
      text={modalSubText}
      textStyle={modalSubTitlestyle}
      row
      buttons={[
        { title: buttonTextNo, onPress: onPressNo, look: look(noButtonTransparent), style: noContainerStyle },
        { title: buttonTextYes, onPress: onPressYes, look: look(yesButtonTransparent), style: yesContainerStyle },
      ]}
    />
  );
});
