import { type ComponentType, lazy } from 'react';
import CustomModal from '@/features/activities/CustomModal';

/** What lives beside the screens, like sheets that open over any of them by a flag in the store: one line a feature. */
export const overlays: ComponentType[] = [
  CustomModal, // the first thing that a parent opens
];

/** The same for what can wait a moment. */
export const attendants: ComponentType[] = [
  lazy(() => import('@/features/timers/TimerDisplays')),
  lazy(() => import('@/features/family/NumbersAtHand')),
  lazy(() => import('@/features/family/InvitationQuestion')),
];
