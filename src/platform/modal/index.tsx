import { type ModalProps, Modal as PlainModal } from 'react-native';

/** An iPhone keeps an overlay upright unless told otherwise, and with it the film that somebody turns the phone for. */
export const Modal = (props: ModalProps) => <PlainModal supportedOrientations={['portrait', 'landscape']} {...props} />;
