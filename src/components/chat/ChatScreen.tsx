import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { RfH, RfW } from '@/foundation/theme';
import { dismissMode, Screen } from '../layout/Screen';
import { useReducedMotion } from '../motion';

interface ChatScreenProps {
  header: ReactNode;
  /** What was said, oldest first: a `Bubble` each. */
  children: ReactNode;
  /** Changes with every message that is sent from here: it is scrolled to, wherever one was reading. */
  sent?: unknown;
  /** The `Composer`, or why there is none. */
  footer: ReactNode;
  refreshControl?: ScrollViewProps['refreshControl'];
}

/** So near to the end one is reading what comes. */
const NEAR = RfH(80);

/** A conversation. It opens at its end and follows it, but never moves under somebody who reads further up. */
export function ChatScreen({ header, children, sent, footer, refreshControl }: ChatScreenProps) {
  const list = useRef<ScrollView>(null);
  const isAtEnd = useRef(true);
  const isStill = useReducedMotion();
  const toEnd = (animated: boolean) => list.current?.scrollToEnd({ animated: animated && !isStill });
  useEffect(() => {
    isAtEnd.current = true;
    toEnd(true);
  }, [sent]);
  return (
    <Screen scrolls={false} header={header} footer={footer}>
      <ScrollView
        ref={list}
        onContentSizeChange={() => isAtEnd.current && toEnd(false)}
        onLayout={() => isAtEnd.current && toEnd(false)} // the keyboard has come
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          isAtEnd.current = contentOffset.y + layoutMeasurement.height > contentSize.height - NEAR;
        }}
        scrollEventThrottle={50}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={dismissMode}
        showsVerticalScrollIndicator={false}
        refreshControl={refreshControl}
      >
        {children}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: RfH(14), paddingHorizontal: RfW(16), paddingTop: RfH(8), paddingBottom: RfH(20) },
});
