import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, type View, type ViewProps } from 'react-native';
import { usePointer } from '@/platform/pointer';
import { moveTo } from '../motion';
import { AT_REST, moveBy, type Point, type Size, settle, type Zoom, zoomAbout } from './zoom';

interface ZoomRules {
  frame: Size;
  /** The picture at its normal size. */
  picture: Size;
  most?: number;
  /** A finger drags the picture also at its normal size. */
  alwaysMoves?: boolean;
  /** Told of a finger that crosses a picture of normal size; at its end with `released`. */
  onSwipe?: (distance: number, released: boolean) => void;
  /** Listens to wheel and keys. */
  active?: boolean;
}

interface Fingers extends Point {
  count: number;
  span: number;
}

const NO_GESTURE = { fingers: undefined as Fingers | undefined, pinched: false, travelled: 0, swiped: 0 };
const DOUBLE_TAP = 300; // ms
const STEP = 40;
const KEYS: Record<string, [x: number, y: number]> = {
  ArrowLeft: [STEP, 0],
  ArrowRight: [-STEP, 0],
  ArrowUp: [0, STEP],
  ArrowDown: [0, -STEP],
};

function fingersOf({ nativeEvent }: GestureResponderEvent): Fingers {
  const touches = nativeEvent.touches.slice(0, 2);
  const middle = (axis: 'pageX' | 'pageY') => touches.reduce((sum, touch) => sum + touch[axis], 0) / touches.length;
  const [one, two] = touches;
  const span = one && two ? Math.hypot(one.pageX - two.pageX, one.pageY - two.pageY) : 1;
  return { count: touches.length, x: middle('pageX'), y: middle('pageY'), span };
}

/** Pinch, drag, double tap, wheel and keys on a picture. Moves animated values alone: nothing is rendered meanwhile. */
export function useZoom({ frame, picture, most = 5, alwaysMoves = false, onSwipe, active = true }: ZoomRules) {
  const view = useRef<View>(null);
  const now = useRef(AT_REST);
  const gesture = useRef({ ...NO_GESTURE });
  const lastTap = useRef(0);
  const middle = useRef<Point>({ x: 0, y: 0 });
  const [values] = useState(() => ({
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));

  function show(next: Zoom) {
    now.current = next;
    for (const name of ['scale', 'x', 'y'] as const) values[name].setValue(next[name]);
  }
  function glide(next: Zoom) {
    now.current = next;
    const motion = (name: keyof Zoom) => moveTo(values[name], next[name], 180);
    Animated.parallel([motion('scale'), motion('x'), motion('y')]).start();
  }
  const fromMiddle = (at: Point) => ({ x: at.x - middle.current.x, y: at.y - middle.current.y });
  const settled = (zoom: Zoom) => settle(zoom, picture, frame, most);
  const zoomBy = (factor: number, at: Point = { x: 0, y: 0 }) => settled(zoomAbout(now.current, factor, at));
  const findMiddle = () =>
    view.current?.measureInWindow((x, y, width, height) => {
      middle.current = { x: x + width / 2, y: y + height / 2 };
    });

  function follow(event: GestureResponderEvent) {
    const moving = gesture.current;
    const last = moving.fingers;
    const next = fingersOf(event);
    moving.fingers = next;
    if (last?.count !== next.count) return; // a finger came or went: go on from here
    const [x, y] = [next.x - last.x, next.y - last.y];
    moving.travelled += Math.hypot(x, y);
    if (next.count === 2) {
      moving.pinched = true;
      show(zoomAbout(moveBy(now.current, x, y), next.span / last.span, fromMiddle(next)));
    } else if (alwaysMoves || now.current.scale > 1) {
      show(moveBy(now.current, x, y));
    } else {
      moving.swiped += x;
      onSwipe?.(moving.swiped, false);
    }
  }

  function release({ nativeEvent }: GestureResponderEvent) {
    const { pinched, travelled, swiped } = gesture.current;
    if (swiped) onSwipe?.(swiped, true);
    const tapped = !pinched && travelled < 8;
    const tappedTwice = tapped && nativeEvent.timestamp - lastTap.current < DOUBLE_TAP;
    lastTap.current = tapped && !tappedTwice ? nativeEvent.timestamp : 0;
    if (!tappedTwice) return glide(settled(now.current));
    const at = fromMiddle({ x: nativeEvent.pageX, y: nativeEvent.pageY });
    glide(now.current.scale > 1 ? AT_REST : zoomBy(2.5, at));
  }

  usePointer(view, {
    enabled: active,
    onWheel: (factor, { pageX, pageY }) => {
      findMiddle();
      show(zoomBy(factor, fromMiddle({ x: pageX, y: pageY })));
    },
    onKey: (key) => {
      const step = (alwaysMoves || now.current.scale > 1) && KEYS[key];
      if (key === '+' || key === '=') glide(zoomBy(1.25));
      else if (key === '-') glide(zoomBy(0.8));
      else if (step) glide(settled(moveBy(now.current, ...step)));
      else if (onSwipe && KEYS[key]?.[0]) onSwipe(Math.sign(KEYS[key][0]) * frame.width, true);
      else return false;
      return true;
    },
  });

  const handlers: ViewProps = {
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event) => {
      findMiddle();
      gesture.current = { ...NO_GESTURE, fingers: fingersOf(event) };
    },
    onResponderMove: follow,
    onResponderRelease: release,
    onResponderTerminate: release,
  };
  return {
    view,
    handlers,
    moved: { transform: [{ translateX: values.x }, { translateY: values.y }, { scale: values.scale }] },
    zoomBy: (factor: number) => glide(zoomBy(factor)),
    current: () => settled(now.current),
  };
}
