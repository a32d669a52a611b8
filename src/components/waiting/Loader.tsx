import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';

type LoaderProps = Pick<ActivityIndicatorProps, 'size' | 'color' | 'style' | 'aria-hidden'>;

/** The wheel that turns. `Loading` fills a page with it, `InPlaceLoader` lies over what waits. */
export const Loader = ({ size = 'small', color = colors.primary, ...rest }: LoaderProps) => (
  <ActivityIndicator aria-label={localize('common.loadingDots')} size={size} color={color} {...rest} />
);
