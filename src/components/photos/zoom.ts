import type { Area } from '@/platform/media/types';

export interface Point {
  x: number;
  y: number;
}
export interface Size {
  width: number;
  height: number;
}
/** How a picture lies in its frame: enlarged, and its middle moved away from the frame's. */
export interface Zoom extends Point {
  scale: number;
}

export const AT_REST: Zoom = { scale: 1, x: 0, y: 0 };

/** Enlarges about a point, measured from the middle of the frame: what lies under the fingers stays there. */
export const zoomAbout = ({ scale, x, y }: Zoom, factor: number, at: Point): Zoom => ({
  scale: scale * factor,
  x: at.x - (at.x - x) * factor,
  y: at.y - (at.y - y) * factor,
});

export const moveBy = (zoom: Zoom, x: number, y: number): Zoom => ({ ...zoom, x: zoom.x + x, y: zoom.y + y });

const clamp = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value));

/** Between its normal size and `most`, with no gap at an edge where the picture could fill it. */
export function settle(zoom: Zoom, picture: Size, frame: Size, most: number): Zoom {
  const scale = Math.min(most, Math.max(1, zoom.scale));
  const { x, y } = zoomAbout(zoom, scale / zoom.scale, { x: 0, y: 0 });
  const room = (side: keyof Size) => Math.max(0, (picture[side] * scale - frame[side]) / 2);
  return { scale, x: clamp(x, room('width')), y: clamp(y, room('height')) };
}

/** The size of a picture that fills the frame ("cover") or fits into it ("contain"). */
export function sizeIn(frame: Size, picture: Size, fit: 'cover' | 'contain'): Size {
  const ratios = [frame.width / picture.width, frame.height / picture.height];
  const ratio = fit === 'cover' ? Math.max(...ratios) : Math.min(...ratios);
  return { width: picture.width * ratio, height: picture.height * ratio };
}

/** The part of a photo, in its own pixels, that shows through a square frame that it covers. */
export function areaShown(photo: Size, side: number, { scale, x, y }: Zoom): Area {
  const pixelsAPoint = Math.min(photo.width, photo.height) / (side * scale);
  const length = Math.round(side * pixelsAPoint);
  const start = (full: number, moved: number) =>
    Math.min(full - length, Math.max(0, Math.round((full - length) / 2 - moved * pixelsAPoint)));
  return { x: start(photo.width, x), y: start(photo.height, y), width: length, height: length };
}
