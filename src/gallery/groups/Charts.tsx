import type { Reading } from '@contract/rules/temperature';
import { useState } from 'react';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { LineChart } from '@/components/charts/LineChart';
import { Card } from '@/components/layout/Card';
import { ScaleSliderTempModal } from '@/features/temperature/ScaleSliderTempModal';
import { colors, tones } from '@/foundation/theme';
import { Specimen } from '../Specimen';

const MONTHS = [0, 2, 4, 6, 8, 10, 12];
const curve = (label: string, start: number, gain: number) => ({
  points: MONTHS.map((x) => ({ x, y: start + gain * Math.sqrt(x) })),
  color: tones.faint,
  spline: true,
  label,
});

function Thermometer() {
  const [isOpen, setOpen] = useState(false);
  const [reading, setReading] = useState<Reading>({ temperature: 37.4, unit: 'c' });
  return (
    <>
      <RoundedButton title={`${reading.temperature} °C`} onPress={() => setOpen(true)} />
      <ScaleSliderTempModal
        visible={isOpen}
        onClose={() => setOpen(false)}
        title="Mia's temperature"
        reading={reading}
        unit="c"
        taken={{ ageInMonths: 14 }}
        onChange={setReading}
      />
    </>
  );
}

export default function Charts() {
  return (
    <>
      <Specimen name="LineChart">
        <Card>
          <LineChart
            x={{ name: 'Age in months', ticks: MONTHS, format: String }}
            y={{ name: 'Weight in kg', ticks: [2, 4, 6, 8, 10, 12], format: String }}
            series={[
              curve('97th', 4.2, 2.1),
              curve('50th', 3.3, 1.75),
              curve('3rd', 2.4, 1.4),
              {
                points: [3.1, 4.9, 6.4, 7.2, 8.1].map((y, at) => ({
                  x: at * 2,
                  y,
                  value: `${y} kg`,
                  text: `${at * 2} months`,
                })),
                color: colors.primary,
                dots: true,
                spline: true,
              },
            ]}
          />
        </Card>
      </Specimen>
      <Specimen name="SelectAmountModal with a scale">
        <Thermometer />
      </Specimen>
    </>
  );
}
