import type { ComponentType } from 'react';

/** Sheets that open over any screen by a flag in the store: one line a feature. */
export const overlays: ComponentType[] = [];
