import type { Baby, Iso } from '@contract/types';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { BabyTag } from '@/features/babies/BabyTag';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { timePatternSelector } from '@/foundation/app/selectors';
import { clockFigures, differenceInTime, formatDate } from '@/foundation/dates';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { Figures } from './Figures';
import { IconWithText } from './IconWithText';
import { timers } from './kinds';
import type { Side } from './record';
import type { ActivityTimer } from './useActivityTimer';

interface TimerViewProps {
  timer: ActivityTimer;
  baby: Pick<Baby, 'firstName' | 'profileImage'>;
  /** Begins the names of its analytics events. */
  screen: string;
  /** To the form, for those who would rather type the times. */
  onManualEntry: () => void;
  /** Between the two sides. */
  children?: ReactNode;
}

const SIDE_LETTERS = { left: 'L', right: 'R' };

/** The face of a timer: whose it is, the time, and one large button, or one for each side. */
export function TimerView({ timer, baby, screen, onManualEntry, children }: TimerViewProps) {
  const { kind, isRunning, start, stop } = timer;
  const time = useSelector(timePatternSelector);
  const timeOf = (at: Iso | '') => formatDate(at, time);
  const sideRuns = (side: Side) => timer.record?.[`${side}Timer`]?.isRunning === true;

  function press(runs: boolean, side?: Side) {
    if (runs) return stop(side);
    const usedFor = side ? SIDE_LETTERS[side] : 'Start';
    trackEvent(screen + AnalyticsEvents.activities.timer_start_button_pressed, { usedFor });
    const { startDate = '', endDate = '' } = timer.record ?? {};
    const isOld = timer.isWaiting && differenceInTime(endDate, new Date()) > timers[kind].resumeWindow;
    if (!isOld) return start(side);
    alertBox(localize('timer.orNew', { from: timeOf(startDate), to: timeOf(endDate) }), '', {
      positiveText: localize('timer.saveFirst'),
      onPositiveClick: onManualEntry,
      negativeText: localize('timer.goesOn'),
      onNegativeClick: () => start(side),
      cancelable: true,
    });
  }

  return (
    <View style={styles.page}>
      <BabyTag baby={baby} />
      <Figures seconds={timer.seconds()} />
      {timers[kind].hasSides ? (
        <View style={styles.sides}>
          <SideButton timer={timer} side="left" runs={sideRuns('left')} onPress={press} />
          {children}
          <SideButton timer={timer} side="right" runs={sideRuns('right')} onPress={press} />
        </View>
      ) : (
        <RoundButton
          kind={kind}
          runs={isRunning}
          size={RfH(158)}
          label={localize(isRunning ? 'timer.stop' : 'timer.start')}
          onPress={() => press(isRunning)}
        />
      )}
      <View style={styles.foot}>
        <Hint timer={timer} />
        {!timer.seconds() && (
          <IconWithText text={localize('common.manualEntry')} screen={screen} onPress={onManualEntry} />
        )}
      </View>
    </View>
  );
}

function Hint({ timer: { isRunning, record, seconds } }: { timer: ActivityTimer }) {
  const time = useSelector(timePatternSelector);
  const words = () => {
    if (isRunning && record?.startDate) {
      return localize('timer.runsSince', { time: formatDate(record.startDate, time) });
    }
    return localize(seconds() ? 'timer.stopped' : 'sleep.clickToStartTracking');
  };
  return (
    <CustomText {...type.quiet} style={styles.hint}>
      {words()}
    </CustomText>
  );
}

interface SideButtonProps {
  timer: ActivityTimer;
  side: Side;
  runs: boolean;
  onPress: (runs: boolean, side: Side) => void;
}

function SideButton({ timer, side, runs, onPress }: SideButtonProps) {
  const name = localize(`timer.${side}`);
  return (
    <View style={styles.side}>
      <RoundButton
        kind={timer.kind}
        runs={runs}
        size={RfH(96)}
        label={name}
        name={`${name}: ${localize(runs ? 'timer.stop' : 'timer.start')}`}
        onPress={() => onPress(runs, side)}
      />
      <CustomText {...type.value} style={styles.figures}>
        {clockFigures(timer.seconds(side)).join(' : ')}
      </CustomText>
    </View>
  );
}

interface RoundButtonProps {
  kind: ActivityTimer['kind'];
  runs: boolean;
  size: number;
  label: string;
  /** Said in place of the label. */
  name?: string;
  onPress: () => void;
}

/** Full of the activity's colour while its time runs, with two rings around it; white while it waits. */
function RoundButton({ kind, runs, size, label, name, onPress }: RoundButtonProps) {
  const { color, ink } = timers[kind];
  const circle = (scale: number, backgroundColor: string) => ({
    width: size * scale,
    height: size * scale,
    borderRadius: (size * scale) / 2,
    backgroundColor,
  });
  const face = runs ? ink : colors.secondary;
  return (
    <View style={[styles.center, circle(1.36, getColorWithOpacity(color, runs ? 0.1 : 0.06))]}>
      <View style={[styles.center, circle(1.18, getColorWithOpacity(color, runs ? 0.14 : 0.08))]}>
        <Touch
          onPress={onPress}
          label={name}
          style={[styles.center, styles.button, circle(1, runs ? color : colors.white)]}
        >
          <Icon name={runs ? 'stop' : 'play'} size={size * 0.26} color={face} fill={face} />
          <CustomText {...type.section} fontSize={responsiveFontSize(size > 120 ? 19 : 15)} color={face}>
            {label}
          </CustomText>
        </Touch>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly', gap: RfH(20), paddingVertical: RfH(8) },
  sides: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: RfW(24) },
  side: { alignItems: 'center', gap: RfH(8) },
  figures: { fontVariant: ['tabular-nums'], fontFamily: fonts.fontMedium },
  center: { alignItems: 'center', justifyContent: 'center' },
  button: { gap: RfH(4), boxShadow: '0 4px 16px rgba(48, 49, 54, 0.08)' },
  foot: { alignItems: 'center', gap: RfH(8) },
  hint: { textAlign: 'center', maxWidth: RfW(260), minHeight: RfH(36) }, // two lines: the button above stays where the thumb is
});
