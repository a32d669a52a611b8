import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';

type LoaderProps = Pick<ActivityIndicatorProps, 'size' | 'color' | 'style' | 'aria-hidden'>;

export const Loader = ({ size = 'small', color = colors.primary, ...rest }: LoaderProps) => (
  <ActivityIndicator aria-label={localize('common.loadingDots')} size={size} color={color} {...rest} />
);
