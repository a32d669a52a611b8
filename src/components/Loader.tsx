import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { colors } from '@/foundation/theme';

type LoaderProps = Pick<ActivityIndicatorProps, 'size' | 'color' | 'style'>;

export const Loader = ({ size = 'small', color = colors.primary, style }: LoaderProps) => (
  <ActivityIndicator size={size} color={color} style={style} />
);
