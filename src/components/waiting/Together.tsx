import { type ReactElement, type ReactNode, useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { Awaited } from '@/foundation/store/together';

/** With a slow connection it is better to see something. */
const PATIENCE = 1000;

interface TogetherProps {
  /** In the shape of what comes. */
  skeleton: ReactElement;
  /** What the page itself has asked for them. */
  answers?: { data?: unknown; hasFailed: boolean }[];
  children: ReactNode;
}

/**
 * Parts of a page that would push each other about as their answers come: they ask the server at once, and show at one
 * stroke. From then on each of them waits for itself.
 */
export function Together({ skeleton, answers = [], children }: TogetherProps) {
  const [coming, setComing] = useState(0);
  const [isShown, setShown] = useState(false);
  const hold = useCallback(() => {
    setComing((count) => count + 1);
    return () => setComing((count) => count - 1);
  }, []);
  const isComing = coming > 0 || answers.some(({ data, hasFailed }) => !data && !hasFailed);
  const isWaiting = !isShown && isComing;
  useEffect(() => {
    const show = setTimeout(() => setShown(true), isWaiting ? PATIENCE : 0);
    return () => clearTimeout(show);
  }, [isWaiting]);
  return (
    <Awaited.Provider value={hold}>
      {isWaiting && skeleton}
      <View style={{ display: isWaiting ? 'none' : 'contents' }}>{children}</View>
    </Awaited.Provider>
  );
}
