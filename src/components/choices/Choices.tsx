import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  colors,
  fonts,
  getColorWithOpacity,
  HAS_LARGE_LETTERS,
  LETTER_SCALE,
  RfH,
  RfW,
  SHARE,
  surface,
  tones,
} from '@/foundation/theme';
import { leadsOn } from '@/platform/place';
import { Touch } from '../buttons/Touch';
import { CustomText, type } from '../words/CustomText';

export interface Choice<Value> {
  value: Value;
  title: string;
  /** Said in the title's place where that is only a letter or a sign. */
  label?: string;
  picture?: ReactNode;
  disabled?: boolean;
}

interface ChoicesProps<Value> {
  items: readonly Choice<Value>[];
  /** Left out where nothing stays chosen, since a press leads on. */
  isOn?: (value: Value) => boolean;
  onPress: (value: Value) => void;
  /** Pills that wrap, one bar of segments, tiles with a picture, or small tiles of a calendar. */
  look?: 'pills' | 'segments' | 'tiles' | 'days';
  /** Several may be on. */
  multiple?: boolean;
  columns?: number;
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** A handful of options, all in sight. */
export function Choices<Value extends string | number | boolean>({
  items,
  isOn,
  onPress,
  look = 'pills',
  multiple = false,
  columns = 3,
  label,
  style,
}: ChoicesProps<Value>) {
  return (
    <View
      role={multiple ? 'group' : 'radiogroup'}
      aria-label={label}
      style={[styles[look], style]}
      {...(!isOn && leadsOn)}
    >
      {items.map(({ value, title, label: name = title, picture, disabled }) => {
        const on = !!isOn?.(value);
        return (
          <Touch
            key={String(value)}
            role={multiple ? 'checkbox' : 'radio'}
            aria-checked={on}
            label={name}
            disabled={disabled}
            onPress={() => onPress(value)}
            style={[
              each[look],
              look === 'segments' && HAS_LARGE_LETTERS && items.length === 4 && styles.half, // none alone below three
              look === 'tiles' && { width: columnWidth(tilesInRow(columns), 3.4) },
              look === 'days' && { width: columnWidth(columns, 1.8) },
              on && chosen[look],
              disabled && { opacity: 0.45 },
            ]}
          >
            {picture}
            <CustomText
              {...type.quiet}
              fontFamily={on ? fonts.fontMedium : fonts.fontRegular}
              color={ink(look, on)}
              style={styles.title}
            >
              {title}
            </CustomText>
          </Touch>
        );
      })}
    </View>
  );
}

/** The width of one column, when the gaps between them take so many per cent each. */
export const columnWidth = (columns: number, gap: number) => `${(100 - (columns - 1) * gap) / columns}%` as const;

/** Fewer where the letters are larger: a tile has to hold its word. */
export const tilesInRow = (most: number) => Math.max(1, Math.round(most / LETTER_SCALE));

type Look = NonNullable<ChoicesProps<unknown>['look']>;

function ink(look: Look, on: boolean) {
  if (look === 'segments') return on ? colors.primary : tones.quiet;
  return on && look === 'days' ? colors.white : colors.secondary;
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(5) },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(8) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) },
  segments: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    backgroundColor: tones.trough,
    borderRadius: RfH(12),
    padding: 2,
    gap: 2,
  },
  half: { flexBasis: '40%' },
  title: { textAlign: 'center', flexShrink: 1, maxWidth: '100%' },
});

const each = StyleSheet.create({
  days: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RfH(12),
    backgroundColor: tones.tint,
  },
  pills: {
    minWidth: 44,
    maxWidth: '100%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfW(6),
    paddingHorizontal: RfW(16),
    paddingVertical: RfH(8),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    backgroundColor: colors.white,
  },
  tiles: {
    ...surface,
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(6),
    minHeight: RfH(84),
    paddingVertical: RfW(8),
    paddingHorizontal: RfW(4),
  },
  segments: {
    ...SHARE,
    minWidth: 50 * LETTER_SCALE,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: RfW(6),
    paddingVertical: RfH(6),
    borderRadius: RfH(10),
    borderWidth: 1,
    borderColor: 'transparent',
  },
});

const tinted = { backgroundColor: getColorWithOpacity(colors.primary, 0.12), borderColor: colors.primary };

const chosen = StyleSheet.create({
  days: { backgroundColor: colors.primary },
  pills: tinted,
  tiles: tinted,
  segments: { backgroundColor: colors.white, boxShadow: '0 1px 3px rgba(48, 49, 54, 0.14)' },
});
