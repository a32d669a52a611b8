import type { StyleProp, ViewStyle } from 'react-native';

export interface LottieProps {
  source: object;
  autoPlay?: boolean;
  loop?: boolean;
  style?: StyleProp<ViewStyle>;
}
