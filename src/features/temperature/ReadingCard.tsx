import type { TemperatureUnit } from '@contract/codes';
import { degreesIn, type Reading, type Taken, warningOf } from '@contract/rules/temperature';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Card } from '@/components/layout/Card';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { SCALES } from './reading';
import { ScaleSliderTempModal } from './ScaleSliderTempModal';
import { ScaleTempSlider } from './ScaleTempSlider';

interface ReadingCardProps {
  /** Whose temperature it is. */
  title: string;
  reading: Reading;
  /** In which it is shown and changed. */
  unit: TemperatureUnit;
  taken: Taken;
  /** With nothing where it is right as it stands. */
  onChange: (reading?: Reading) => void;
}

/** What the thermometer shows: to be dragged, or typed. */
export function ReadingCard({ title, reading, unit, taken, onChange }: ReadingCardProps) {
  const value = degreesIn(unit, reading);
  const [sliding, setSliding] = useState<number>();
  const [isTyping, setTyping] = useState(false);
  const { sign } = SCALES[unit];
  const shown = sliding ?? value;
  const warning = warningOf({ temperature: shown, unit }, taken);
  const color = warning ? tones.danger : colors.secondary;

  function take(temperature: number) {
    setSliding(undefined);
    onChange(temperature === value ? undefined : { temperature, unit });
  }
  return (
    <Card style={styles.card}>
      <View style={styles.reading}>
        <CustomText
          color={color}
          fontFamily={fonts.fontSemibold}
          fontSize={responsiveFontSize(60)}
          maxFontSizeMultiplier={1} // the thermometer stands beside it
          style={styles.value}
        >
          {shown.toFixed(1)}
          <CustomText {...type.section} fontSize={responsiveFontSize(24)} maxFontSizeMultiplier={1} color={color}>
            {`\u00a0${sign}`}
          </CustomText>
        </CustomText>
        <View style={styles.state}>
          {warning && (
            <CustomText {...type.value} color={tones.danger} style={styles.chip}>
              {localize(`temperature.${warning}`)}
            </CustomText>
          )}
        </View>
        <Touch onPress={() => setTyping(true)} style={styles.type}>
          <Icon name="keyboard" size={20} color={colors.primary} />
          <CustomText {...type.link}>{localize('temperature.type')}</CustomText>
        </Touch>
      </View>
      <ScaleTempSlider value={value} {...{ unit, taken }} onSlide={setSliding} onChange={take} />
      <ScaleSliderTempModal
        isTyped
        visible={isTyping}
        onClose={() => setTyping(false)}
        {...{ title, reading, unit, taken }}
        onChange={({ temperature }) => take(temperature)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: RfH(10) },
  reading: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
  value: { fontVariant: ['tabular-nums'] },
  state: { height: RfH(40), justifyContent: 'center' },
  chip: {
    paddingHorizontal: RfW(12),
    paddingVertical: RfH(5),
    borderRadius: RfH(14),
    overflow: 'hidden',
    backgroundColor: getColorWithOpacity(tones.danger, 0.1),
  },
  type: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(8),
    minHeight: 44,
    paddingRight: RfW(8),
    borderRadius: 8,
  },
});
