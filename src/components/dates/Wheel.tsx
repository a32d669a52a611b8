import { memo, type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, fonts, tones } from '@/foundation/theme';
import { slider } from '../choices/slider';
import { CustomText, type } from '../words/CustomText';

interface WheelProps {
  items: readonly string[];
  index: number;
  onChange: (index: number) => void;
  label: string;
  width?: number;
}

const LINE = 42;
const AROUND = 2;
/** The scrolling has come to rest when nothing moved for so long. */
const REST = 110;
/** Digits typed within this time make one number. */
const TYPING = 900;

// React Native's snapping doesn't reach the browser, which has its own.
const snaps = (style: object) => (Platform.OS === 'web' ? (style as ViewStyle) : undefined);

/**
 * A column to flick through. Arrow keys step, digits jump, a tap takes what is in sight. What passes the middle counts at
 * once: who presses "Done" while the wheel still runs gets what they see.
 */
export function Wheel({ items, index, onChange, label, width = 64 }: WheelProps) {
  const scroll = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const placed = useRef(false);
  const offset = useRef(0);
  /** It moves to its value, not by a finger. */
  const isLed = useRef(false);
  const isTurning = useRef(false);
  const typed = useRef({ text: '', at: 0 });
  const [near, setNear] = useState(index);
  const [turns, setTurns] = useState(0);

  function show(animated: boolean) {
    setNear(index);
    const y = index * LINE;
    if (Math.abs(offset.current - y) < 1) return;
    isLed.current = true;
    scroll.current?.scrollTo({ y, animated });
  }
  // Also after a turn that changed nothing: there is no such time, and the wheel mustn't say so.
  useEffect(() => {
    if (placed.current && !isTurning.current) show(true);
  }, [index, turns]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const go = (place: number) => onChange(Math.min(items.length - 1, Math.max(0, place)));
  const latest = useRef({ go, show, index });
  useEffect(() => {
    latest.current = { go, show, index };
  });
  const [press] = useState(() => (place: number) => latest.current.go(place));

  function jump(digit: string) {
    const now = Date.now();
    const text = now - typed.current.at < TYPING ? typed.current.text + digit : digit;
    typed.current = { text, at: now };
    const place = items.findIndex((item) => Number(item) === Number(text));
    if (place >= 0) go(place);
  }

  return (
    <View
      {...slider({
        name: label,
        value: index,
        max: items.length - 1,
        text: items[index],
        onMove: go,
        isList: true,
        keys: Object.fromEntries([...'0123456789'].map((digit) => [digit, () => jump(digit)])),
      })}
      style={[styles.wheel, { width }]}
    >
      <ScrollView
        ref={scroll}
        onLayout={() => {
          show(false);
          placed.current = true;
        }}
        onTouchStart={() => {
          isLed.current = false;
        }}
        showsVerticalScrollIndicator={false}
        tabIndex={-1} // browsers stop at whatever scrolls; the wheel itself has the focus
        nestedScrollEnabled
        snapToInterval={LINE}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          const { y } = nativeEvent.contentOffset;
          const place = Math.min(items.length - 1, Math.max(0, Math.round(y / LINE)));
          offset.current = y;
          isTurning.current = !isLed.current;
          setNear(place);
          if (isTurning.current && place !== index) press(place);
          clearTimeout(rest.current);
          rest.current = setTimeout(() => {
            // A busy phone has stopped it on its way, or hasn't begun to move it to a newer value.
            if (isLed.current && place !== latest.current.index) return latest.current.show(true);
            isLed.current = false;
            isTurning.current = false;
            setTurns((count) => count + 1);
          }, REST);
        }}
        style={snaps({ scrollSnapType: 'y mandatory', overscrollBehavior: 'contain' })}
        contentContainerStyle={styles.lines}
      >
        {items.map((item, place) => (
          <Line key={item} text={item} place={place} isNear={place === near} onPress={press} />
        ))}
      </ScrollView>
    </View>
  );
}

interface LineProps {
  text: string;
  place: number;
  isNear: boolean;
  onPress: (place: number) => void;
}

/** There are many, and only two of them change while the wheel turns. */
const Line = memo(function Line({ text, place, isNear, onPress }: LineProps) {
  return (
    <View
      aria-hidden
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => onPress(place)}
      style={[styles.line, snaps({ scrollSnapAlign: 'center', cursor: 'pointer' })]}
    >
      <CustomText
        {...type.section}
        fontFamily={isNear ? fonts.fontSemibold : fonts.fontRegular}
        color={isNear ? colors.secondary : tones.faint}
        maxFontSizeMultiplier={1.4} // lines have one height
        style={styles.text}
      >
        {text}
      </CustomText>
    </View>
  );
});

/** Wheels side by side, with one band through their middle. */
export const Wheels = ({ children }: { children: ReactNode }) => (
  <View style={styles.wheels}>
    <View style={styles.band} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  wheel: { flexShrink: 1, height: LINE * (2 * AROUND + 1) },
  lines: { paddingVertical: LINE * AROUND },
  line: { height: LINE, alignItems: 'center', justifyContent: 'center' },
  text: { fontVariant: ['tabular-nums'] },
  wheels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: LINE * AROUND,
    height: LINE,
    borderRadius: 12,
    backgroundColor: tones.tint,
  },
});
