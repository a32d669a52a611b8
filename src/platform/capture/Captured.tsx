import { createContext, type ReactNode, type Ref } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** Whether a picture may have to be drawn into a file, and not on the screen alone. */
export const IsCaptured = createContext(false);

interface CapturedProps {
  ref: Ref<View>;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** What `captureView` can draw. */
export const Captured = ({ ref, children, style }: CapturedProps) => (
  <IsCaptured value>
    <View ref={ref} collapsable={false} style={style}>
      {children}
    </View>
  </IsCaptured>
);
