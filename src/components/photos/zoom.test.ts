import { AT_REST, areaShown, type Point, settle, sizeIn, type Zoom, zoomAbout } from './zoom';

/** Where a point of the picture lies on the screen. */
const placeOf = ({ x, y }: Point, zoom: Zoom) => ({ x: zoom.x + x * zoom.scale, y: zoom.y + y * zoom.scale });

test('what lies under the fingers stays there while the picture grows', () => {
  const moved = { scale: 2, x: 10, y: -20 };
  const fingers = placeOf({ x: 30, y: 15 }, moved);
  expect(placeOf({ x: 30, y: 15 }, zoomAbout(moved, 1.7, fingers))).toEqual({
    x: expect.closeTo(fingers.x),
    y: expect.closeTo(fingers.y),
  });
});

const frame = { width: 100, height: 100 };
const wide = { width: 200, height: 100 };

test.each<[string, Zoom, Zoom]>([
  ['stays where it covers the frame', { scale: 1, x: 40, y: 0 }, { scale: 1, x: 40, y: 0 }],
  ['leaves no gap at an edge', { scale: 1, x: -80, y: 30 }, { scale: 1, x: -50, y: 0 }],
  ['has room to move once it is larger', { scale: 2, x: -180, y: 30 }, { scale: 2, x: -150, y: 30 }],
  ['never gets smaller than it was', { scale: 0.5, x: 0, y: 0 }, AT_REST],
  ['grows five times at most', { scale: 9, x: 0, y: 0 }, { scale: 5, x: 0, y: 0 }],
])('a picture %s', (_, from, to) => {
  const { scale, x, y } = settle(from, wide, frame, 5);
  expect({ scale, x: x + 0, y: y + 0 }).toEqual(to);
});

const photo = { width: 3000, height: 2000 };

test.each<[string, Zoom, object]>([
  ['the middle at first', AT_REST, { x: 500, y: 0, width: 2000, height: 2000 }],
  ['the left end', { scale: 1, x: 50, y: 0 }, { x: 0, y: 0, width: 2000, height: 2000 }],
  ['a quarter of it', { scale: 2, x: -100, y: 50 }, { x: 2000, y: 0, width: 1000, height: 1000 }],
  ['never more than there is', { scale: 1, x: -500, y: 500 }, { x: 1000, y: 0, width: 2000, height: 2000 }],
])('a square frame cuts out %s', (_, zoom, area) => {
  expect(areaShown(photo, 200 / 2, zoom)).toEqual(area);
});

test('a picture covers its frame or fits into it', () => {
  expect(sizeIn(frame, photo, 'cover')).toEqual({ width: 150, height: 100 });
  expect(sizeIn(frame, { width: 50, height: 200 }, 'contain')).toEqual({ width: 25, height: 100 });
});
