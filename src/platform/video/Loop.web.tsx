import { StyleSheet } from 'react-native';
import type { LoopProps } from './types';

export const Loop = ({ source, style }: LoopProps) => (
  <video
    src={typeof source === 'object' ? source.uri : String(source)}
    aria-hidden
    autoPlay
    loop
    muted
    playsInline
    style={{ objectFit: 'cover', ...(StyleSheet.flatten(style) as object) }}
  />
);
