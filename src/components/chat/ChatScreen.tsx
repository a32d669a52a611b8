import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { RfH, RfW } from '@/foundation/theme';
import { dismissMode, Screen } from '../layout/Screen';
import { useReducedMotion } from '../motion';

interface ChatScreenProps {
  header: ReactNode;
  /** What was said, oldest first: a `Bubble` each. */
  children: ReactNode;
  /** Changes with every message that is sent from here: it is scrolled to, wherever one was reading. */
  sent?: unknown;
  /** Where what is new begins: the end of a long answer would be no good place to start. */
  readFrom?: number;
  /** The `Composer`, or why there is none. */
  footer: ReactNode;
}

/** So near to the end one is reading what comes. */
const NEAR = RfH(80);

/** A conversation. It opens at its end and follows it, but never moves under somebody who reads further up. */
export function ChatScreen({ header, children, sent, readFrom, footer }: ChatScreenProps) {
  const list = useRef<ScrollView>(null);
  const isAtEnd = useRef(true);
  const heights = useRef({ content: 0, shown: 0 });
  const isStill = useReducedMotion();
  const toEnd = (animates: boolean) => {
    const animated = animates && !isStill;
    const { content, shown } = heights.current;
    if (readFrom === undefined) list.current?.scrollToEnd({ animated });
    else list.current?.scrollTo({ y: Math.max(0, Math.min(readFrom, content - shown)), animated });
  };
  useEffect(() => {
    isAtEnd.current = true;
    toEnd(true);
  }, [sent]);
  useEffect(() => {
    if (isAtEnd.current) toEnd(false);
  }, [readFrom]);
  return (
    <Screen scrolls={false} header={header} footer={footer}>
      <ScrollView
        ref={list}
        onContentSizeChange={(_, height) => {
          heights.current.content = height;
          if (isAtEnd.current) toEnd(false);
        }}
        onLayout={({ nativeEvent }) => {
          heights.current.shown = nativeEvent.layout.height; // the keyboard has come
          if (isAtEnd.current) toEnd(false);
        }}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          isAtEnd.current = contentOffset.y + layoutMeasurement.height > contentSize.height - NEAR;
        }}
        scrollEventThrottle={50}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={dismissMode}
        showsVerticalScrollIndicator={false}
      >
        {children}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: RfH(14), paddingHorizontal: RfW(16), paddingTop: RfH(8), paddingBottom: RfH(20) },
});
