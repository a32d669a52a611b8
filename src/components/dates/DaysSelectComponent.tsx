import type { StyleProp, ViewStyle } from 'react-native';
import { DayTiles, type TickEntry } from './DayTiles';
import { weekDaysSeriesNumber } from './repeatTables';

interface DaysSelectComponentProps {
  daySelected: readonly TickEntry[];
  onPress?: (entry: TickEntry, index: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

const nameOf = ({ value }: TickEntry) => weekDaysSeriesNumber.find((day) => day.value === value)?.translationKey;

export const DaysSelectComponent = ({ daySelected, ...tiles }: DaysSelectComponentProps) => (
  <DayTiles {...tiles} entries={daySelected} columns={7} nameOf={nameOf} />
);
