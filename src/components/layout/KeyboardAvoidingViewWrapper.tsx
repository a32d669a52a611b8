import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { isDisplayWithNotch } from '@/foundation/theme';
import { dismissMode } from './Screen';

interface KeyboardAvoidingViewWrapperProps
  extends Pick<
    ScrollViewProps,
    | 'onScroll'
    | 'refreshControl'
    | 'showsVerticalScrollIndicator'
    | 'bounces'
    | 'keyboardDismissMode'
    | 'contentInsetAdjustmentBehavior'
  > {
  children?: ReactNode;
  /** Some room between the focused field and the keyboard. */
  keyboardVerticalOffset?: boolean;
  behavior?: 'padding' | 'height' | 'position';
  /** The children scroll by themselves, or not at all. */
  disableScrollView?: boolean;
  paddingBottom?: boolean;
  style?: StyleProp<ViewStyle>;
  scrollStyle?: StyleProp<ViewStyle>;
}

const BEHAVIOR = Platform.OS === 'ios' ? 'padding' : 'height';
const ROOM = Platform.select({ ios: isDisplayWithNotch() ? 60 : 20, default: 0 });

/** Scrolls a form and keeps the field that is typed in above the keyboard. */
export function KeyboardAvoidingViewWrapper({
  children,
  keyboardVerticalOffset = true,
  behavior = BEHAVIOR,
  disableScrollView = false,
  paddingBottom = true,
  style,
  scrollStyle = styles.fill,
  showsVerticalScrollIndicator = false,
  keyboardDismissMode = dismissMode,
  contentInsetAdjustmentBehavior = 'always',
  ...scroll
}: KeyboardAvoidingViewWrapperProps) {
  return (
    <KeyboardAvoidingView
      behavior={behavior}
      keyboardVerticalOffset={keyboardVerticalOffset ? ROOM : 0}
      style={scrollStyle}
    >
      {disableScrollView ? (
        children
      ) : (
        <ScrollView
          {...scroll}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={keyboardDismissMode}
          showsVerticalScrollIndicator={showsVerticalScrollIndicator}
          contentInsetAdjustmentBehavior={contentInsetAdjustmentBehavior}
          contentContainerStyle={[paddingBottom && styles.end, style]}
        >
          {children}
        </ScrollView>
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, end: { paddingBottom: 50 } });
