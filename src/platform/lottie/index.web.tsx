import type { AnimationItem } from 'lottie-web';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LottieProps } from './types';

export default function LottieView({ source, autoPlay = true, loop = true, style }: LottieProps) {
  const box = useRef<View>(null);
  useEffect(() => {
    const still = window.matchMedia('(prefers-reduced-motion: reduce)').matches;
    let player: AnimationItem | undefined;
    let isGone = false;
    import('lottie-web/build/player/lottie_light').then(({ default: lottie }) => {
      if (isGone) return;
      player = lottie.loadAnimation({
        container: box.current as unknown as Element,
        // The player writes into its data, which several views share.
        animationData: structuredClone(source),
        renderer: 'svg',
        loop: loop && !still,
        autoplay: autoPlay && !still,
      });
      if (still) player.goToAndStop(player.totalFrames - 1, true);
    });
    return () => {
      isGone = true;
      player?.destroy();
    };
  }, [source, loop, autoPlay]);
  return <View ref={box} aria-hidden style={StyleSheet.flatten(style)} />;
}
