import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Sheet } from './Sheet';

interface CustomUniversalModalProps {
  show: boolean;
  /** A tap above the sheet, and the back key. */
  onClose?: () => void;
  title?: string;
  children?: ReactNode;
  styleWrapper?: StyleProp<ViewStyle>;
  styleContainerInside?: ViewStyle;
}

/** A bare sheet for pickers and short lists. */
export const CustomUniversalModal = ({
  show,
  onClose,
  title,
  children,
  styleWrapper,
  styleContainerInside,
}: CustomUniversalModalProps) => (
  <Sheet visible={show} onClose={onClose} title={title || undefined} scrolls={false} style={styleContainerInside}>
    <View style={[{ flexShrink: 1 }, styleWrapper]}>{children}</View>
  </Sheet>
);
