import type { StyleProp, ViewStyle } from 'react-native';
import { DayTiles, type TickEntry } from './DayTiles';

interface DatesSelectComponentProps {
  datesSelected: readonly TickEntry[];
  onPress?: (entry: TickEntry, index: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

export const DatesSelectComponent = ({ datesSelected, ...tiles }: DatesSelectComponentProps) => (
  <DayTiles {...tiles} entries={datesSelected} columns={7} />
);
