import type { ReactNode } from 'react';
import { colors, SCREEN_HEIGHT, tones } from '@/foundation/theme';
import { Sheet } from './Sheet';

interface CustomBottomSheetProps {
  isVisible?: boolean;
  onRequestClose?: () => void;
  /** A tap above the sheet and the back key close it as well as its cross. */
  isAbleToOutsideClose?: boolean;
  title?: string;
  children?: ReactNode;
  isHeaderHide?: boolean;
  isHideCloseButton?: boolean;
  isShowBorderBottomHeader?: boolean;
  headerColor?: string;
  isDarkMode?: boolean;
}

export const CustomBottomSheet = ({
  isVisible = false,
  onRequestClose,
  isAbleToOutsideClose = false,
  title = '',
  children,
  isHeaderHide = false,
  isHideCloseButton = false,
  isShowBorderBottomHeader = false,
  headerColor = colors.white,
  isDarkMode = false,
}: CustomBottomSheetProps) => (
  <Sheet
    visible={isVisible}
    onClose={onRequestClose}
    closes={{ back: isAbleToOutsideClose, outside: isAbleToOutsideClose }}
    title={isHeaderHide ? undefined : title}
    titleStyle={isDarkMode && { color: colors.white }}
    headerStyle={[
      { backgroundColor: isDarkMode ? colors.secondary : headerColor },
      isShowBorderBottomHeader && { borderBottomWidth: 1, borderBottomColor: tones.edge },
    ]}
    action={isHideCloseButton && !isHeaderHide ? null : undefined}
    maxHeight={SCREEN_HEIGHT * 0.94}
    scrolls={false}
  >
    {children}
  </Sheet>
);
