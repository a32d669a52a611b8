import { type ModalProps, Modal as PlainModal } from 'react-native';
import { VirtualizedListContextResetter as OutsideLists } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext';

/** Lists inside scroll by themselves, also when it is opened from a row of another list. Phones see to that unasked. */
export const Modal = ({ children, ...props }: ModalProps) => (
  <PlainModal {...props}>
    <OutsideLists>{children}</OutsideLists>
  </PlainModal>
);
