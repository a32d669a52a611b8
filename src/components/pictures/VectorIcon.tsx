import { type ComponentType, lazy, memo, Suspense } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { colors } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { type IconName, Icon as LineIcon } from './Icon';
import { shapes } from './IconShapes';

interface GlyphProps {
  name: string;
  size: number;
  color: string;
  style?: StyleProp<TextStyle>;
}

const family = (load: () => Promise<{ default: unknown }>) =>
  lazy(load as () => Promise<{ default: ComponentType<GlyphProps> }>);

// Each font is a file of its own, fetched with the first glyph that needs it.
const families = {
  FontAwesome: family(() => import('@expo/vector-icons/FontAwesome')),
  FontAwesome5: family(() => import('@expo/vector-icons/FontAwesome5')),
  MaterialCommunityIcons: family(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  MaterialIcons: family(() => import('@expo/vector-icons/MaterialIcons')),
  Ionicons: family(() => import('@expo/vector-icons/Ionicons')),
  Entypo: family(() => import('@expo/vector-icons/Entypo')),
  Octicons: family(() => import('@expo/vector-icons/Octicons')),
};
export type IconFamily = keyof typeof families;

const SAME_SHAPE: Record<string, IconName> = {
  'angle-down': 'chevron-down',
  'angle-left': 'chevron-left',
  'angle-right': 'chevron-right',
  'angle-up': 'chevron-up',
  'arrow-back': 'arrow-left',
  'arrow-forward': 'arrow-right',
  'checkmark-circle': 'circle-check',
  checkmark: 'check',
  create: 'pencil',
  delete: 'trash',
  edit: 'pencil',
  'file-badge': 'file-text',
  'message-star': 'message-square',
  'more-horiz': 'ellipsis',
  'more-vert': 'ellipsis-vertical',
  time: 'clock',
  'trash-can': 'trash',
};

/** Controls are drawn with the app's own line icons wherever one shows the same thing. */
function lineIconOf(glyph: string): IconName | undefined {
  const plain = glyph.replace(/^(ios|md)-/, '').replace(/-(outline|sharp|o)$/, '');
  return SAME_SHAPE[plain] ?? (plain in shapes ? (plain as IconName) : undefined);
}

interface VectorIconProps {
  iconFamily?: IconFamily | (string & {});
  name?: string;
  size?: number;
  color?: string;
  onPress?: () => void;
  onLongPress?: () => void;
  /** What a press does, for those who can't see the glyph. */
  label?: string;
  style?: StyleProp<TextStyle>;
}

/** A glyph by font family and name. A family that isn't known draws nothing. */
export const Icon = memo(function VectorIcon({
  iconFamily = '',
  name = '',
  size = 20,
  color = colors.primaryBlack,
  onPress,
  onLongPress,
  label,
  style,
}: VectorIconProps) {
  if (!Object.hasOwn(families, iconFamily)) return null;
  const Glyph = families[iconFamily as IconFamily];
  const line = lineIconOf(name);
  const glyph = line ? (
    <View style={style}>
      <LineIcon name={line} size={size} color={color} />
    </View>
  ) : (
    <Suspense fallback={<View style={{ width: size, height: size }} />}>
      <Glyph name={name} size={size} color={color} style={style} />
    </Suspense>
  );
  if (!onPress && !onLongPress) return glyph;
  return (
    <Touch
      label={label ?? name.replace(/-/g, ' ')}
      hitSlop={(44 - size) / 2}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      {glyph}
    </Touch>
  );
});
