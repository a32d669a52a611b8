import { type ReactNode, useRef, useState } from 'react';
import {
  type GestureResponderHandlers,
  PanResponder,
  type PanResponderGestureState,
  ScrollView,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { slider } from '@/components/choices/slider';
import { Icon } from '@/components/pictures/Icon';
import { localize } from '@/foundation/texts';
import { colors, LETTER_SCALE, RfH, RfW, tones } from '@/foundation/theme';

interface DragListProps<Item> {
  items: Item[];
  /** Read out when the item moves. */
  nameOf: (item: Item) => string;
  renderItem: (item: Item) => ReactNode;
  onReorder: (from: number, to: number) => void;
}

interface Drag {
  from: number;
  distance: number;
}

/** With room for two lines of a title. */
const ROW = RfH(24 + 38 * LETTER_SCALE);
const HOLD = 300;
/** A finger that moves further before the row is lifted wants to scroll. */
const TREMOR = 8;

/** Rows that are put in order: by holding and dragging, by their handle at once, by arrow keys and by screen readers. */
export function DragList<Item extends { id: string }>({ items, nameOf, renderItem, onReorder }: DragListProps<Item>) {
  const [drag, setDrag] = useState<Drag>();
  const last = items.length - 1;
  const within = (place: number) => Math.min(last, Math.max(0, place));
  const placeAt = ({ from, distance }: Drag) => within(from + Math.round(distance / ROW));
  const move = (from: number, to: number) => from !== within(to) && onReorder(from, within(to));

  function shift(place: number) {
    if (!drag) return 0;
    const { from, distance } = drag;
    const to = placeAt(drag);
    if (place === from) return distance;
    if (place > from && place <= to) return -ROW;
    return place < from && place >= to ? ROW : 0;
  }

  return (
    <ScrollView scrollEnabled={!drag} contentContainerStyle={styles.list} showsVerticalScrollIndicator={false}>
      <View style={items.length > 0 && styles.frame}>
        {items.map((item, place) => (
          <Row
            key={item.id}
            isLifted={drag?.from === place}
            isSettled={!drag}
            isLast={place === last}
            shift={shift(place)}
            onDrag={(distance) => setDrag({ from: place, distance })}
            onDrop={(distance) => {
              move(place, placeAt({ from: place, distance }));
              setDrag(undefined);
            }}
            onCancel={() => setDrag(undefined)}
            handle={
              <View
                {...slider({
                  name: nameOf(item),
                  value: place + 1,
                  min: 1,
                  max: items.length,
                  text: localize('activity.moveHint', { place: place + 1, count: items.length }),
                  onMove: (to) => move(place, to - 1),
                  isList: true,
                })}
                style={styles.handle}
              >
                <Icon name="grip-vertical" size={20} color={drag?.from === place ? colors.secondary : tones.faint} />
              </View>
            }
          >
            {renderItem(item)}
          </Row>
        ))}
      </View>
    </ScrollView>
  );
}

interface RowProps {
  isLifted: boolean;
  isSettled: boolean;
  isLast: boolean;
  shift: number;
  handle: ReactNode;
  onDrag: (distance: number) => void;
  onDrop: (distance: number) => void;
  onCancel: () => void;
  children: ReactNode;
}

function Row({ isLifted, isSettled, isLast, shift, handle, children, ...answers }: RowProps) {
  const latest = useRef(answers);
  latest.current = answers;
  const [byHolding] = useState(() => dragging(latest, HOLD));
  const [atOnce] = useState(() => dragging(latest, 0));
  return (
    <View
      {...byHolding}
      style={[
        styles.row,
        !isLast && styles.line,
        !isSettled && !isLifted && styles.giveWay,
        { transform: [{ translateY: shift }] },
        isLifted && styles.lifted,
      ]}
    >
      {children}
      <View {...atOnce}>{handle}</View>
    </View>
  );
}

/** Follows a finger once it has rested for `hold` milliseconds; until then the list may scroll. */
function dragging(
  latest: { current: Pick<RowProps, 'onDrag' | 'onDrop' | 'onCancel'> },
  hold: number,
): GestureResponderHandlers {
  let waiting: ReturnType<typeof setTimeout>;
  let isLifted = false;
  const lift = () => {
    isLifted = true;
    latest.current.onDrag(0);
  };
  const end =
    (answer: 'onDrop' | 'onCancel') =>
    (_: unknown, { dy }: PanResponderGestureState) => {
      clearTimeout(waiting);
      if (isLifted) latest.current[answer](dy);
      isLifted = false;
    };
  return PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: () => {
      if (hold) waiting = setTimeout(lift, hold);
      else lift();
    },
    onPanResponderMove: (_, { dy }) => {
      if (isLifted) latest.current.onDrag(dy);
      else if (Math.abs(dy) > TREMOR) clearTimeout(waiting);
    },
    onPanResponderTerminationRequest: () => !isLifted,
    onShouldBlockNativeResponder: () => hold === 0,
    onPanResponderRelease: end('onDrop'),
    onPanResponderTerminate: end('onCancel'),
  }).panHandlers;
}

// In a browser the page would scroll away under the finger, and letters would be selected.
const still: object = { touchAction: 'none', cursor: 'grab' };

const styles = StyleSheet.create({
  list: { paddingHorizontal: RfW(16), paddingTop: RfH(8), paddingBottom: RfH(24) },
  frame: { borderRadius: 16, borderWidth: 1, borderColor: tones.edge, backgroundColor: colors.white },
  row: {
    height: ROW,
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(12),
    paddingLeft: RfW(12),
    userSelect: 'none',
  },
  line: { borderBottomWidth: 1, borderBottomColor: tones.separator },
  giveWay: { transitionProperty: 'transform', transitionDuration: '150ms' } as ViewStyle,
  lifted: {
    backgroundColor: colors.white,
    zIndex: 1,
    borderRadius: 14,
    borderBottomWidth: 0,
    boxShadow: '0 6px 20px rgba(48, 49, 54, 0.16)',
  },
  handle: { width: 48, height: 48, borderRadius: 12, alignItems: 'center', justifyContent: 'center', ...still },
});
