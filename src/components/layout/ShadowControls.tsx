import Slider from '@react-native-community/slider';
import { View } from 'react-native';
import { colors } from '@/foundation/theme';
import { onKeys } from '../buttons/keys';
import { CustomText, type } from '../words/CustomText';
import type { Shadow } from './ShadowBox';

const SLIDERS: { name: string; field: keyof Shadow; from: number; to: number; step: number }[] = [
  { name: 'shadowOffset - X', field: 'x', from: -50, to: 50, step: 1 },
  { name: 'shadowOffset - Y', field: 'y', from: -50, to: 50, step: 1 },
  { name: 'shadowRadius', field: 'radius', from: 0, to: 100, step: 1 },
  { name: 'shadowOpacity', field: 'opacity', from: 0, to: 1, step: 0.05 },
];

/** For finding a shadow by eye. */
export default function ShadowControls({ shadow, onChange }: { shadow: Shadow; onChange: (shadow: Shadow) => void }) {
  const set = ({ field, from, to }: (typeof SLIDERS)[number], value: number) =>
    onChange({ ...shadow, [field]: Math.min(to, Math.max(from, value)) });
  return (
    <View style={{ paddingHorizontal: 12, paddingTop: 50 }}>
      {SLIDERS.map((slider) => {
        const { name, field, from, to, step } = slider;
        const value = shadow[field];
        return (
          <View key={field}>
            <CustomText {...type.caption}>{`${name} (${value.toFixed(2)})`}</CustomText>
            <Slider
              accessibilityLabel={name}
              aria-valuenow={value}
              tabIndex={0}
              {...onKeys({ ArrowRight: () => set(slider, value + step), ArrowLeft: () => set(slider, value - step) })}
              minimumTrackTintColor={colors.primary}
              thumbTintColor={colors.primary}
              minimumValue={from}
              maximumValue={to}
              step={step}
              value={value}
              onValueChange={(next) => set(slider, next)}
            />
          </View>
        );
      })}
    </View>
  );
}
