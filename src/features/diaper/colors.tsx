import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import type { FormRow } from '@/components/layout/FormRows';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { localize } from '@/foundation/texts';
import { colors, RfH, tones } from '@/foundation/theme';
import { leadsOn } from '@/platform/place';

const STOOL_COLORS = [
  { value: colors.DiaperChangeColor1, name: 'diaper.color.mustard' },
  { value: colors.DiaperChangeColor2, name: 'diaper.color.orange' },
  { value: colors.DiaperChangeColor3, name: 'diaper.color.brown' },
  { value: colors.DiaperChangeColor4, name: 'diaper.color.darkBrown' },
  { value: colors.DiaperChangeColor5, name: 'diaper.color.olive' },
  { value: colors.DiaperChangeColor6, name: 'diaper.color.redBrown' },
  { value: colors.DiaperChangeColor7, name: 'diaper.color.green' },
];

/** The row of the stool's colour: a press opens the palette under it. */
export function useColorRow(color: string, onPick: (color: string) => void): FormRow {
  const [isOpen, setOpen] = useState(false);
  function pick(value: string) {
    trackEvent(AnalyticsEvents.diaperChange.color_pressed, { value });
    onPick(value);
    setOpen(false);
  }
  const chosen = STOOL_COLORS.find(({ value }) => value === color);
  return {
    key: 'color',
    label: localize('label.color'),
    value: chosen && localize(chosen.name),
    placeholder: localize('label.tapToSelect'),
    control: color ? <View style={[styles.dot, { backgroundColor: color }]} /> : undefined,
    onPress: () => setOpen(!isOpen),
    isOpen,
    below: isOpen && (
      <View role="radiogroup" aria-label={localize('label.color')} style={styles.palette} {...leadsOn}>
        {STOOL_COLORS.map(({ value, name }) => (
          <Touch
            key={value}
            role="radio"
            aria-checked={value === color}
            label={localize(name)}
            onPress={() => pick(value)}
            style={[styles.choice, value === color && styles.on]}
          >
            <View style={[styles.dot, { backgroundColor: value }]} />
          </Touch>
        ))}
      </View>
    ),
  };
}

const styles = StyleSheet.create({
  palette: { flexDirection: 'row', flexWrap: 'wrap', gap: 2, paddingBottom: RfH(10) },
  choice: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 2,
    borderColor: 'transparent',
    alignItems: 'center',
    justifyContent: 'center',
  },
  on: { borderColor: colors.primary },
  dot: { width: 30, height: 30, borderRadius: 15, borderWidth: 1, borderColor: tones.edge },
});
