import type { StyleProp, ViewStyle } from 'react-native';
import { localize } from '@/foundation/texts';
import { Choices } from '../choices/Choices';

export interface TickEntry {
  title: string;
  value: string | number;
  checked: boolean;
  translationKey?: string;
}

interface DayTilesProps {
  entries: readonly TickEntry[];
  onPress?: (entry: TickEntry, index: number) => void;
  columns: number;
  /** Key of the full name, where the tiles show letters. */
  nameOf?: (entry: TickEntry) => string | undefined;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Small tiles to tick: weekdays, days of the month, months. */
export const DayTiles = ({ entries, onPress, columns, nameOf, containerStyle }: DayTilesProps) => (
  <Choices
    look="days"
    multiple
    columns={columns}
    items={entries.map((entry) => ({
      value: entry.value,
      title: localize(entry.translationKey || entry.title),
      label: nameOf && localize(nameOf(entry) ?? ''),
    }))}
    isOn={(value) => entries.some((entry) => entry.value === value && entry.checked)}
    onPress={(value) => {
      const index = entries.findIndex((entry) => entry.value === value);
      onPress?.(entries[index]!, index);
    }}
    style={containerStyle}
  />
);
