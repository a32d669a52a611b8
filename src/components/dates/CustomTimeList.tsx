import { type StyleProp, View, type ViewStyle } from 'react-native';
import { headingOf, TimeList, type TimeListProps } from './TimeList';

interface CustomTimeListProps extends TimeListProps {
  /** Inside the card; `label` stands above it. */
  labelInsideInnerContainer?: string;
  mainContainerStyle?: StyleProp<ViewStyle>;
}

export const CustomTimeList = ({
  labelInsideInnerContainer,
  mainContainerStyle,
  data,
  containerStyle,
  isCaptilizeValue,
  ...heading
}: CustomTimeListProps) => (
  <View style={mainContainerStyle}>
    {headingOf(heading)}
    <TimeList
      data={data}
      label={labelInsideInnerContainer}
      containerStyle={containerStyle}
      isCaptilizeValue={isCaptilizeValue}
    />
  </View>
);
