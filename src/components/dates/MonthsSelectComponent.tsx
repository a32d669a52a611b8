import type { StyleProp, ViewStyle } from 'react-native';
import { DayTiles, type TickEntry } from './DayTiles';

interface MonthsSelectComponentProps {
  monthsSelected: readonly TickEntry[];
  onPress?: (entry: TickEntry, index: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

export const MonthsSelectComponent = ({ monthsSelected, ...tiles }: MonthsSelectComponentProps) => (
  <DayTiles {...tiles} entries={monthsSelected} columns={4} />
);
