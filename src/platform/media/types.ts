export type MediaKind = 'photo' | 'video' | 'any';

export interface MediaFile {
  uri: string;
  /** The type as the device names it: "image/jpeg". */
  mime: string;
  /** Bytes. */
  size: number;
  name?: string;
  width?: number;
  height?: number;
  /** Of a video, in milliseconds; missing when the device can't tell. */
  duration?: number;
}

/** A part of a picture, in its own pixels. */
export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface PickRules {
  kind: MediaKind;
  /** How many files one pick may return. */
  limit: number;
  /** Photos come with no side longer than this, in pixels. */
  longest: number;
  /**
   * Photos are cut to a square. A phone has a screen of its own for that; a browser asks here which part to keep, and
   * gives up the pick when there is none.
   */
  crop?: (photo: MediaFile) => Promise<Area | undefined>;
}

/** Each answers an empty list when nothing was picked. */
export interface Media {
  /** Android opens its camera for photos or for films, never for both. */
  camera(rules: PickRules & { kind: 'photo' | 'video' }): Promise<MediaFile[]>;
  library(rules: PickRules): Promise<MediaFile[]>;
  /** What was picked while the system ended the app, as Android does for a camera that needs room. Told once. */
  interrupted(rules: PickRules): Promise<MediaFile[]>;
  /** `type` is a MIME type, or all of them. */
  document(type: string): Promise<MediaFile[]>;
}
