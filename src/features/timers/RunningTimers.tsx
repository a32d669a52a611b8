import type { Baby } from '@contract/babies';
import { StyleSheet, View } from 'react-native';
import { animations } from '@/assets/animations';
import { useNow } from '@/components/dates/useNow';
import { CustomText, type } from '@/components/words/CustomText';
import { TIMER_KINDS, type TimerKind, timers } from '@/features/activities/timers';
import { MINUTE, secondsToMinutes } from '@/foundation/dates';
import { RfW } from '@/foundation/theme';
import LottieView from '@/platform/lottie';
import { secondsOf } from './record';
import { useRunningTimer } from './useRunningTimer';
import { timerWords } from './words';

interface RunningProps {
  baby: Baby;
  now: Date;
}

/** All that is being timed for a baby, a line each: "Feeding, 12 m". Whoever looks at another child sees it too. */
export function RunningTimers({ baby }: Pick<RunningProps, 'baby'>) {
  const now = useNow(baby);
  return TIMER_KINDS.map((kind) => <Running key={kind} {...{ kind, baby, now }} />);
}

function Running({ kind, baby, now }: RunningProps & { kind: TimerKind }) {
  const record = useRunningTimer(timers[kind], baby.id);
  if (!record) return null;
  const seconds = secondsOf(record, now);
  const time = seconds >= MINUTE && secondsToMinutes(seconds - (seconds % MINUTE));
  return (
    <View style={styles.line}>
      <LottieView source={animations.sleepTimerpulse} loop autoPlay style={styles.pulse} />
      <CustomText {...type.caption} style={styles.words}>
        {[timerWords(kind, record, baby).activityName, time].filter(Boolean).join(', ')}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: RfW(4) },
  pulse: { width: 20, height: 20, marginLeft: -7 }, // the dot in it stands below the other words
  words: { flexShrink: 1 },
});
