import { localize } from '@/foundation/texts';
import { SCREEN_HEIGHT } from '@/foundation/theme';
import { Sheet, type SheetProps } from './Sheet';

export interface ModalSheetProps {
  modalVisible?: boolean;
  modalTitle?: string;
  /** Asks the caller to hide the sheet; the argument is always false. */
  closeModal?: (open: boolean) => void;
}

interface Content extends Pick<SheetProps, 'scrolls' | 'children'> {
  /** Stays put while its content grows and shrinks. */
  tall?: boolean;
}

/** The sheet that takes an answer: a tap outside doesn't lose it. */
export const ModalSheet = ({
  modalVisible = false,
  modalTitle = 'Modal_Title_Text',
  closeModal,
  tall = false,
  ...content
}: ModalSheetProps & Content) => (
  <Sheet
    {...content}
    visible={modalVisible}
    onClose={() => closeModal?.(false)}
    closes={{ outside: false }}
    title={localize(modalTitle)}
    style={tall ? { height: SCREEN_HEIGHT * 0.88 } : undefined}
  />
);
