import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { timers } from '@/features/activities/timers';
import { clockFigures } from '@/foundation/dates';
import { askToLose } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';
import { RoundButton } from './RoundButton';
import { SIDES, type Side } from './record';
import type { ActivityTimer } from './useActivityTimer';

interface SideTimersProps {
  timer: ActivityTimer;
  /** Of their buttons. */
  size: number;
  onPress: (runs: boolean, side: Side) => void;
}

/** Two breasts, each with its own time: one after the other, or both at once where that can be. */
export function SideTimers({ timer, size, onPress }: SideTimersProps) {
  const { kind, record, seconds } = timer;
  const isLinked = record?.isEnableLink === true;
  return (
    <View style={styles.block}>
      <View style={styles.sides}>
        {SIDES.map((side) => {
          const runs = record?.[`${side}Timer`]?.isRunning === true;
          const name = localize(`timer.${side}`);
          return (
            <View key={side} style={styles.side}>
              <RoundButton
                kind={kind}
                runs={runs}
                size={size}
                icon={runs ? 'pause' : 'play'}
                label={name}
                name={`${name}: ${localize(runs ? 'timer.pause' : 'timer.start')}`}
                onPress={() => onPress(runs, side)}
              />
              <CustomText {...type.value} style={styles.figures}>
                {clockFigures(seconds(side)).join(':')}
              </CustomText>
            </View>
          );
        })}
      </View>
      {timers[kind].linkable && (
        <Touch
          role="switch"
          aria-checked={isLinked}
          onPress={() => afterYes(timer, localize('timer.linkAnew'), () => timer.setLinked(!isLinked))}
          style={[styles.link, isLinked && styles.linked]}
        >
          <Icon name="link" size={18} color={isLinked ? colors.primary : tones.quiet} />
          <CustomText {...type.quiet} color={isLinked ? colors.primary : colors.secondary}>
            {localize('timer.both')}
          </CustomText>
        </Touch>
      )}
    </View>
  );
}

/** Starts from nothing. What was counted is given up only after a yes. */
export function afterYes({ seconds }: ActivityTimer, question: string, go: () => void) {
  if (!seconds()) return go();
  askToLose(
    question,
    localize('timer.isLost', { time: clockFigures(seconds()).join(':') }),
    localize('common.restart'),
    go,
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: RfH(12) },
  sides: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: RfW(14) },
  side: { alignItems: 'center', gap: RfH(8) },
  figures: { fontVariant: ['tabular-nums'], fontFamily: fonts.fontMedium },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(8),
    minHeight: 44,
    paddingHorizontal: RfW(16),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    backgroundColor: colors.white,
  },
  linked: { borderColor: colors.primary, backgroundColor: getColorWithOpacity(colors.primary, 0.12) },
});
