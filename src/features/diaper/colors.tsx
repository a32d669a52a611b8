import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import type { FormRow } from '@/components/layout/FormRows';
import { CustomText, type } from '@/components/words/CustomText';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { localize } from '@/foundation/texts';
import { colors, RfH, tones } from '@/foundation/theme';
import { leadsOn } from '@/platform/place';
import { colorList, colorText } from './options';

/** The row of the stool's colour: a press opens the palette under it. */
export function useColorRow(color: string, onPick: (color: string) => void): FormRow {
  const [isOpen, setOpen] = useState(false);
  function pick(value: string) {
    trackEvent(AnalyticsEvents.diaperChange.color_pressed, { value });
    onPick(value);
    setOpen(false);
  }
  return {
    key: 'color',
    label: localize('label.color'),
    value: colorText(color),
    placeholder: localize('label.tapToSelect'),
    control: color ? <View style={[styles.dot, { backgroundColor: color }]} /> : undefined,
    onPress: () => setOpen(!isOpen),
    isOpen,
    below: isOpen && (
      <View style={styles.below}>
        <View role="radiogroup" aria-label={localize('label.color')} style={styles.palette} {...leadsOn}>
          {colorList.map(({ value, title }) => (
            <Touch
              key={value}
              role="radio"
              aria-checked={value === color}
              label={localize(title)}
              onPress={() => pick(value)}
              style={[styles.choice, value === color && styles.on]}
            >
              <View style={[styles.dot, { backgroundColor: value }]} />
            </Touch>
          ))}
        </View>
        <CustomText {...type.quiet}>{localize('diaper.color.forDoctor')}</CustomText>
      </View>
    ),
  };
}

const styles = StyleSheet.create({
  palette: { flexDirection: 'row', flexWrap: 'wrap', gap: 2 },
  below: { gap: RfH(4), paddingBottom: RfH(10) },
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
