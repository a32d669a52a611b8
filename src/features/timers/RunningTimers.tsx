import type { Baby } from '@contract/babies';
import { StyleSheet, View } from 'react-native';
import { animations } from '@/assets/animations';
import { CustomText, type } from '@/components/words/CustomText';
import { TIMER_KINDS, type TimerKind } from '@/features/activities/timers';
import { MINUTE, secondsToMinutes } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { RfW } from '@/foundation/theme';
import LottieView from '@/platform/lottie';
import { useActivityTimer } from './useActivityTimer';
import { timerWords } from './words';

interface RunningTimersProps {
  baby: Baby;
}

/**
 * All that is being timed for a baby, or waits to be saved, a line each: "Feeding, 12 m". Whoever looks at another child sees
 * it too.
 */
export const RunningTimers = ({ baby }: RunningTimersProps) =>
  TIMER_KINDS.map((kind) => <Running key={kind} {...{ kind, baby }} />);

function Running({ kind, baby }: RunningTimersProps & { kind: TimerKind }) {
  const timer = useActivityTimer(kind, baby.id);
  const { record, isRunning, isWaiting } = timer;
  if (!record || !(isRunning || isWaiting)) return null;
  const seconds = timer.seconds();
  const time = seconds >= MINUTE && secondsToMinutes(seconds - (seconds % MINUTE));
  const words = [timerWords(kind, record, baby).activityName, time, isWaiting && localize('timer.waits')];
  return (
    <View style={styles.line}>
      {isRunning && <LottieView source={animations.sleepTimerpulse} loop autoPlay style={styles.pulse} />}
      <CustomText {...type.caption} style={styles.words}>
        {words.filter(Boolean).join(', ')}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: RfW(4) },
  pulse: { width: 20, height: 20, marginLeft: -7 }, // the dot in it stands below the other words
  words: { flexShrink: 1 },
});
