import { type CSSProperties, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { PictureProps } from './types';

/** A screen holds dozens: each is no more than the browser's own, and is fetched with the first drawing. */
export function Picture(props: PictureProps) {
  const { source, contentFit, contentPosition, blurRadius, onLoadStart, onLoad, onError, style } = props;
  const address = (source as { uri?: string } | undefined)?.uri;
  // Not later: what the browser has already is loaded before an effect would run.
  useLayoutEffect(() => {
    if (address) onLoadStart?.();
  }, [address]);
  if (!address) return null;
  return (
    <img
      src={address}
      alt={props.accessibilityLabel}
      aria-hidden={props['aria-hidden']}
      draggable={false}
      onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) =>
        onLoad?.({ source: { width: naturalWidth, height: naturalHeight } })
      }
      onError={onError}
      style={{
        ...(StyleSheet.flatten(style) as CSSProperties),
        objectFit: contentFit,
        objectPosition: contentPosition as string | undefined,
        filter: blurRadius ? `blur(${blurRadius}px)` : undefined,
      }}
    />
  );
}
