import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Draws what the view shows into a JPEG file and answers its local address. `quality` goes from 0 to 1. */
export type CaptureView = (view: RefObject<View | null>, quality?: number) => Promise<string>;
