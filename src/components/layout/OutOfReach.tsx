import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface OutOfReachProps {
  when: boolean;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** For what is still drawn but not in sight: no screen reader finds it meanwhile, and no key. */
export function OutOfReach({ when, children, style }: OutOfReachProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    Object.assign(view.current ?? {}, { inert: when }); // browsers let keys into what is merely hidden
  }, [when]);
  return (
    <View ref={view} aria-hidden={when} style={style}>
      {children}
    </View>
  );
}
