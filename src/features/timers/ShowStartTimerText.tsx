import { useEffect, useState } from 'react';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Icon } from '@/components/pictures/Icon';
import { type TimerKind, timers } from '@/features/activities/timers';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';

interface ShowStartTimerTextProps {
  kind: TimerKind;
  /** It has counted something. */
  hasTime?: boolean;
  reStartButtonPress: () => void;
}

/** Above the save button of a form that a timer was handed over to: the way to go on with it, open for some minutes. */
export function ShowStartTimerText({ kind, hasTime, reStartButtonPress }: ShowStartTimerTextProps) {
  const [isOpen, setOpen] = useState(true);
  useEffect(() => {
    const closing = setTimeout(() => setOpen(false), timers[kind].resumeWindow * 1000);
    return () => clearTimeout(closing);
  }, [kind]);
  return (
    isOpen && (
      <RoundedButton
        look="text"
        title={localize(hasTime ? 'timer.back' : 'activity.orStartTimer')}
        left={<Icon name="timer" size={20} color={colors.primary} />}
        onPress={reStartButtonPress}
      />
    )
  );
}
