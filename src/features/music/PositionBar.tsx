import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { sideways, slider } from '@/components/choices/slider';
import { useWidth } from '@/components/layout/useWidth';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity } from '@/foundation/theme';

const END = 1000;
const STEP = 50;

/** How far a song is: a press or a drag moves it there. */
export function PositionBar() {
  const [position, setPosition] = useState(0);
  const [width, measure] = useWidth(1);
  const move = (to: number) => setPosition(Math.round(Math.min(END, Math.max(0, to))));
  const follow = ({ nativeEvent }: GestureResponderEvent) => move((END * nativeEvent.locationX) / width);
  return (
    <View>
      <View
        {...slider({ name: localize('musicLibrary.position'), value: position, max: END, onMove: move, step: STEP })}
        onLayout={measure}
        onStartShouldSetResponder={() => true}
        onResponderGrant={follow}
        onResponderMove={follow}
        style={styles.reach}
      >
        <View style={styles.track} pointerEvents="none">
          <View style={[styles.track, styles.past, { width: `${(100 * position) / END}%` }]} />
        </View>
      </View>
      <View style={styles.ends}>
        <CustomText {...type.caption}>0</CustomText>
        <CustomText {...type.caption}>{position}</CustomText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  reach: { minHeight: 44, justifyContent: 'center', ...sideways },
  track: { height: 6, borderRadius: 3, backgroundColor: getColorWithOpacity(colors.primary, 0.14) },
  past: { backgroundColor: colors.primary },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});
