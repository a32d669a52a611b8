import type { StyleProp, ViewStyle } from 'react-native';
import { localize } from '@/foundation/texts';
import { Choices } from './Choices';

export interface UnitEntry {
  id: number;
  title: string;
  translationKey?: string;
}

interface SelectionBarProps {
  titleList?: readonly UnitEntry[];
  /** The `id` of the marked one. */
  selectedTab?: number;
  onPress?: (id: number, title: string) => void;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

export const SelectionBar = ({
  titleList = [],
  selectedTab,
  onPress,
  disabled = false,
  containerStyle,
}: SelectionBarProps) => (
  <Choices
    look="segments"
    items={titleList.map(({ id, title, translationKey }) => ({
      value: id,
      title: localize(translationKey || title),
      disabled,
    }))}
    isOn={(id) => id === selectedTab}
    onPress={(id) => onPress?.(id, titleList.find((entry) => entry.id === id)!.title)}
    style={containerStyle}
  />
);
