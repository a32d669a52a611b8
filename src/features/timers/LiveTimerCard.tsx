import type { Baby } from '@contract/babies';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch, TouchIf } from '@/components/buttons/Touch';
import { useSinglePress } from '@/components/buttons/useSinglePress';
import { Disc } from '@/components/pictures/Disc';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { openActivity, openTimer } from '@/features/activities/open';
import { TIMED_ACTIVITY, type TimerKind, timers } from '@/features/activities/timers';
import { clockFigures } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { SIDES } from './record';
import { type ActivityTimer, useActivityTimer } from './useActivityTimer';
import { timerWords } from './words';

interface LiveTimerCardProps {
  kind: TimerKind;
  baby: Baby;
}

/**
 * What runs now, or was stopped and isn't saved yet: its button opens the form, filled in. Nothing shows where there is
 * neither.
 */
export function LiveTimerCard({ kind, baby }: LiveTimerCardProps) {
  const timer = useActivityTimer(kind, baby.id);
  const { card } = timers[kind];
  const { isRunning, isWaiting, record } = timer;
  if (!record || !(isRunning || isWaiting)) return null;
  const seconds = timer.seconds();
  function save() {
    timer.stop();
    const link = { values: {}, sleepTime: seconds };
    openActivity(TIMED_ACTIVITY[kind], 'add', { babyDetails: baby, activity: record!.selectedActivity, link });
  }
  return (
    <LinearGradient colors={card.shades} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.card}>
      <Touch onPress={() => openTimer(kind, baby)} style={styles.way}>
        <Disc color="rgba(255, 255, 255, 0.16)">
          <Icon name={card.icon} size={22} color={colors.white} fill={colors.white} />
        </Disc>
        <View style={styles.words}>
          <CustomText {...type.quiet} color={colors.white} numberOfLines={isRunning ? 1 : 2}>
            {localize(isRunning ? card.title : 'timer.notSaved', timerWords(kind, record, baby))}
          </CustomText>
          <CustomText role="timer" {...figures} maxFontSizeMultiplier={1.2} style={styles.figures}>
            {clockFigures(seconds).join(' : ')}
          </CustomText>
        </View>
      </Touch>
      <RoundedButton
        look="outline"
        title={localize(isRunning ? 'timer.stop' : 'common.save')}
        onPress={save}
        style={styles.stop}
      />
      {timers[kind].hasSides && <Sides timer={timer} />}
    </LinearGradient>
  );
}

/** One press anywhere changes the side. Linked ones have nothing to change. */
function Sides({ timer: { record, isRunning, seconds, start } }: { timer: ActivityTimer }) {
  const resting = SIDES.find((side) => !record?.[`${side}Timer`]?.isRunning);
  const change = useSinglePress(() => start(resting));
  return (
    <TouchIf
      onPress={isRunning && resting ? change : undefined}
      label={localize(`timer.to.${resting}`)}
      style={styles.sides}
    >
      {SIDES.map((side) => {
        const runs = isRunning && record?.[`${side}Timer`]?.isRunning;
        const color = runs ? colors.secondary : colors.white;
        return (
          <View key={side} style={[styles.side, runs && styles.runs]}>
            {isRunning && <Icon name={runs ? 'timer' : 'play'} size={16} color={color} fill={runs ? 'none' : color} />}
            <CustomText {...type.quiet} color={color}>
              {localize(`timer.${side}`)}
            </CustomText>
            <CustomText {...type.value} color={color} style={styles.figures}>
              {clockFigures(seconds(side)).join(':')}
            </CustomText>
          </View>
        );
      })}
    </TouchIf>
  );
}

const figures = { fontSize: responsiveFontSize(24), fontFamily: fonts.fontSemibold, color: colors.white };

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: RfW(12),
    padding: RfW(16),
    borderRadius: RfH(16),
  },
  way: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: RfW(12), minWidth: 176, borderRadius: 22 },
  words: { flex: 1 },
  figures: { fontVariant: ['tabular-nums'] },
  sides: {
    gap: 4,
    width: '100%',
    flexDirection: 'row',
    padding: 4,
    borderRadius: 26,
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
  side: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfW(8),
    minHeight: 44,
    borderRadius: 22,
  },
  runs: { backgroundColor: colors.white },
  stop: { minHeight: 46, minWidth: RfW(92), borderRadius: 23, borderColor: 'transparent' },
});
