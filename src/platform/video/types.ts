import type { ViewStyle } from 'react-native';

export interface VideoProps {
  uri: string;
  /** False once the video can play, has ended or has failed. */
  onBusy: (busy: boolean) => void;
  label?: string;
  style?: ViewStyle;
}

export interface LoopProps {
  /** A film of our own: what `require` answers. */
  source: number | string | { uri: string };
  style?: ViewStyle;
}
