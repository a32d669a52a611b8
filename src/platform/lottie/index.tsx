import Player from 'lottie-react-native';
import type { LottieProps } from './types';

export default function LottieView({ source, autoPlay = true, loop = true, style }: LottieProps) {
  return <Player source={source as never} autoPlay={autoPlay} loop={loop} style={style} />;
}
