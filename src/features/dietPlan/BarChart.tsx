import { StyleSheet, View } from 'react-native';
import { CustomText, type } from '@/components/words/CustomText';
import { colors, getColorWithOpacity, RfH } from '@/foundation/theme';

interface BarChartProps {
  bars: { label: string; value: number }[];
  /** The value of a bar as high as the chart. */
  highest: number;
}

const HEIGHT = RfH(130);

/** A few values side by side, each with its figure over it; the last one stands out. */
export const BarChart = ({ bars, highest }: BarChartProps) => (
  <View style={styles.chart}>
    {bars.map(({ label, value }, at) => (
      <View key={label} style={styles.column}>
        <CustomText {...type.caption} maxFontSizeMultiplier={1.2}>
          {value}
        </CustomText>
        <View
          style={[
            styles.bar,
            { height: (HEIGHT * value) / highest },
            at === bars.length - 1 && { backgroundColor: colors.primary },
          ]}
        />
        <CustomText {...type.caption} maxFontSizeMultiplier={1.2}>
          {label}
        </CustomText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', alignItems: 'flex-end' },
  column: { flex: 1, alignItems: 'center', gap: 4 },
  bar: { width: '56%', borderRadius: 6, backgroundColor: getColorWithOpacity(colors.primary, 0.25) },
});
