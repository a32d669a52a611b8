import { View } from 'react-native';
import { CustomImage } from '@/components/pictures/CustomImage';
import { getColorWithOpacity, RfH } from '@/foundation/theme';
import { activityVisual, type Shown } from './visual';

interface ActivityIconProps {
  of: string | Shown;
  size?: number;
  /** Over a picture the tint would not show. */
  backgroundColor?: string;
}

/** The picture of an activity on a tint of its colour. */
export function ActivityIcon({ of, size = RfH(40), backgroundColor }: ActivityIconProps) {
  const { color, picture } = activityVisual(of);
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size * 0.32,
        backgroundColor: backgroundColor ?? getColorWithOpacity(color, 0.16),
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <CustomImage image={picture} width={size * 0.58} />
    </View>
  );
}
