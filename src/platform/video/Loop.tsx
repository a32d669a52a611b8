import { useVideoPlayer, VideoView } from 'expo-video';
import type { LoopProps } from './types';

/** A short silent film that goes on and on: decoration. */
export function Loop({ source, style }: LoopProps) {
  const player = useVideoPlayer(source, (one) => {
    one.loop = true;
    one.muted = true;
    one.play();
  });
  return <VideoView player={player} contentFit="cover" nativeControls={false} style={style} />;
}
