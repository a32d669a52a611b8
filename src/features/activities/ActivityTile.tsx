import { View } from 'react-native';
import { Picture } from '@/components/Picture';
import { getColorWithOpacity, RfH } from '@/foundation/theme';
import { activityVisual, type Shown } from './visual';

/** The picture of an activity on a tint of its colour. */
export function ActivityTile({ of, size = RfH(40) }: { of: string | Shown; size?: number }) {
  const { color, picture } = activityVisual(of);
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size * 0.32,
        backgroundColor: getColorWithOpacity(color, 0.16),
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Picture image={picture} width={size * 0.58} />
    </View>
  );
}
