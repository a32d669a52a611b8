import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { colors, fonts, RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { CustomText, type } from '../words/CustomText';

interface ViewChipsProps<Id extends string | number> {
  views: readonly { id: Id; title: string }[];
  shown: Id;
  onPress: (id: Id) => void;
  label: string;
}

/** Views of one list, in a strip that scrolls; the dark one is open. For a few take `TabBar`. */
export function ViewChips<Id extends string | number>({ views, shown, onPress, label }: ViewChipsProps<Id>) {
  const strip = useRef<ScrollView>(null);
  const [starts, setStarts] = useState<Partial<Record<Id, number>>>({});
  const start = starts[shown];
  useEffect(() => {
    // Its neighbour before it stays in sight.
    if (start !== undefined) strip.current?.scrollTo({ x: start - SCREEN_WIDTH / 4, animated: true });
  }, [start]);
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      role="radiogroup"
      aria-label={label}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {views.map(({ id, title }) => {
        const isOn = id === shown;
        return (
          <Touch
            key={id}
            role="radio"
            aria-checked={isOn}
            onPress={() => onPress(id)}
            onLayout={({ nativeEvent: { layout } }) => setStarts((before) => ({ ...before, [id]: layout.x }))}
            style={[styles.chip, isOn && styles.on]}
          >
            <CustomText
              {...type.quiet}
              fontFamily={isOn ? fonts.fontMedium : fonts.fontRegular}
              color={isOn ? colors.white : colors.secondary}
            >
              {title}
            </CustomText>
          </Touch>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: -RfW(16), flexGrow: 0 }, // to the edges of the screen
  row: { gap: RfW(8), paddingHorizontal: RfW(16), paddingVertical: 3 },
  chip: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: RfW(16),
    paddingVertical: RfH(8),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    backgroundColor: colors.white,
  },
  on: { backgroundColor: colors.secondary, borderColor: colors.secondary },
});
