import type { Baby } from '@contract/types';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { openActivity } from '@/features/activities/open';
import { activityName } from '@/features/activities/visual';
import { clockFigures } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { type TimerKind, timers } from './kinds';
import { useActivityTimer } from './useActivityTimer';

export interface LiveTimerCardProps {
  kind: TimerKind;
  baby: Baby;
}

/**
 * What runs now, or was stopped and isn't saved yet: its button opens the form, filled in. Nothing shows where there is
 * neither.
 */
export function LiveTimerCard({ kind, baby }: LiveTimerCardProps) {
  const timer = useActivityTimer(kind, baby.id);
  const { activity, card } = timers[kind];
  const { isRunning, isWaiting, record } = timer;
  if (!card || !(isRunning || isWaiting)) return null;
  const seconds = timer.seconds();
  const subject = record?.selectedActivity;
  const names = { babyName: baby.firstName, activityName: subject?.title ?? activityName(activity) };
  function save() {
    timer.stop();
    openActivity(activity, 'add', { babyDetails: baby, activity: subject, link: { values: {}, sleepTime: seconds } });
  }
  return (
    <LinearGradient colors={card.shades} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.card}>
      <View style={styles.icon}>
        <Icon name={card.icon} size={22} color={colors.white} fill={colors.white} />
      </View>
      <View style={styles.words}>
        <CustomText {...type.quiet} color={colors.white} numberOfLines={isRunning ? 1 : 2}>
          {localize(isRunning ? card.title : 'timer.notSaved', names)}
        </CustomText>
        <CustomText role="timer" {...figures} maxFontSizeMultiplier={1.2} style={styles.figures}>
          {clockFigures(seconds).join(' : ')}
        </CustomText>
      </View>
      <RoundedButton
        look="outline"
        title={localize(isRunning ? 'timer.stop' : 'common.save')}
        onPress={save}
        style={styles.stop}
      />
    </LinearGradient>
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
  icon: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.16)',
  },
  words: { flex: 1, minWidth: 120 },
  figures: { fontVariant: ['tabular-nums'] },
  stop: { minHeight: 46, minWidth: RfW(92), borderRadius: 23, borderColor: 'transparent' },
});
