import { StyleSheet } from 'react-native';
import type { VideoProps } from './types';

export function Video({ uri, onBusy, label, style }: VideoProps) {
  const ready = () => onBusy(false);
  return (
    // biome-ignore lint/a11y/useMediaCaption: families' own videos have no captions
    <video
      src={uri}
      aria-label={label}
      controls
      autoPlay
      playsInline
      onLoadStart={() => onBusy(true)}
      onLoadedData={ready}
      onError={ready}
      style={{ objectFit: 'contain', ...(StyleSheet.flatten(style) as object) }}
    />
  );
}

export const leaveVideo = async () => {};
