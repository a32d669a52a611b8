import type { TemperatureUnit } from '@contract/codes';
import { degreesIn, type Reading, type Taken } from '@contract/rules/temperature';
import { SelectAmountModal } from '@/components/entries/SelectAmountModal';
import { SCALES } from './reading';
import { ScaleTempSlider } from './ScaleTempSlider';

interface ScaleSliderTempModalProps {
  visible: boolean;
  onClose: () => void;
  title: string;
  reading: Reading;
  /** In which it is shown and changed. */
  unit: TemperatureUnit;
  taken: Taken;
  onChange: (reading: Reading) => void;
  /** Where the form has a thermometer already. */
  isTyped?: boolean;
}

/** Asks for a temperature, with a thermometer or by typing. */
export function ScaleSliderTempModal({
  reading,
  unit,
  taken,
  onChange,
  isTyped,
  onClose,
  ...sheet
}: ScaleSliderTempModalProps) {
  const { sign, atLeast, below } = SCALES[unit];
  return (
    <SelectAmountModal
      {...sheet}
      onClose={onClose}
      units={[{ unit: sign, below: [below], atLeast }]}
      decimals={1}
      value={{ first: degreesIn(unit, reading).toFixed(1), second: '', unitIndex: 0 }}
      scale={
        isTyped
          ? undefined
          : (value, onMove) => <ScaleTempSlider value={value} {...{ unit, taken }} onSlide={onMove} onChange={onMove} />
      }
      onSave={({ first }) => {
        onClose();
        onChange({ temperature: Number(first), unit });
      }}
    />
  );
}
