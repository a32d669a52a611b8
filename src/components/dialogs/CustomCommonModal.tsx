import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { SCREEN_HEIGHT } from '@/foundation/theme';
import { catchError } from '../waiting/catchError';
import { Sheet } from './Sheet';

interface CustomCommonModalProps {
  modalVisible?: boolean;
  /** Called by the cross and the back key; the owner clears `modalVisible`. */
  closeModal?: () => void;
  children?: ReactNode;
  headerText?: string;
  headerTextStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  /** At most. */
  height?: number;
  showTopHeader?: boolean;
  showCustomHeader?: () => ReactNode;
  isHideMainCross?: boolean;
  isShowCrossButtonWithHeader?: boolean;
  isShowCrossButtonWithHeaderLeftSide?: boolean;
  modalInnerContainer?: ViewStyle;
  /** False for content that scrolls by itself, such as long lists. */
  scrolls?: boolean;
}

/** The app's bottom sheet with a title and a cross. */
export const CustomCommonModal = catchError(function CustomCommonModal({
  modalVisible = false,
  closeModal,
  children,
  headerText = '',
  headerTextStyle,
  numberOfLines = 1,
  height = SCREEN_HEIGHT * 0.8,
  showTopHeader = true,
  showCustomHeader,
  isHideMainCross = false,
  isShowCrossButtonWithHeader = false,
  isShowCrossButtonWithHeaderLeftSide = false,
  modalInnerContainer,
  scrolls,
}: CustomCommonModalProps) {
  const hasCross = !isHideMainCross || isShowCrossButtonWithHeader || isShowCrossButtonWithHeaderLeftSide;
  const title = showTopHeader ? headerText : hasCross ? '' : undefined; // the cross has its place beside an empty one
  return (
    <Sheet
      visible={modalVisible}
      onClose={closeModal}
      closes={{ outside: false }}
      title={title}
      titleStyle={headerTextStyle}
      titleLines={numberOfLines}
      action={hasCross ? undefined : null}
      above={showCustomHeader?.()}
      maxHeight={height}
      scrolls={scrolls}
      style={modalInnerContainer}
    >
      {children}
    </Sheet>
  );
});
