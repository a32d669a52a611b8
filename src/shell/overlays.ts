import { type ComponentType, lazy } from 'react';

/** Sheets that open over any screen by a flag in the store: one line a feature. */
export const overlays: ComponentType[] = [lazy(() => import('@/features/activities/CustomModal'))];
