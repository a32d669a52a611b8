import type { Baby } from '@contract/babies';
import { useState } from 'react';
import { View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import type { TimerKind } from '@/features/activities/timers';
import { CustomWheelPicker } from '@/features/timers/CustomWheelPicker';
import { LiveTimerCard } from '@/features/timers/LiveTimerCard';
import { ShowStartTimerText } from '@/features/timers/ShowStartTimerText';
import { TimerView } from '@/features/timers/TimerView';
import { useActivityTimer } from '@/features/timers/useActivityTimer';
import { RfH } from '@/foundation/theme';
import { Specimen } from '../Specimen';

const mia = { id: 'gallery', firstName: 'Mia' } as Baby;

const Face = ({ kind }: { kind: TimerKind }) => {
  const timer = useActivityTimer(kind, mia.id);
  return (
    <View style={{ minHeight: RfH(620) }}>
      <TimerView timer={timer} screen={kind} toForm={() => timer.clear()} />
    </View>
  );
};

export default function Timers() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Specimen name="TimerView">
        <Face kind="sleep" />
      </Specimen>
      <Specimen name="LiveTimerCard">
        <LiveTimerCard kind="sleep" baby={mia} />
      </Specimen>
      <Specimen name="ShowStartTimerText, CustomWheelPicker">
        <ShowStartTimerText kind="sleep" reStartButtonPress={() => {}} />
        <RoundedButton look="outline" title="Minutes" onPress={() => setOpen(true)} />
        <CustomWheelPicker
          show={isOpen}
          selectedValue={25}
          onClose={() => setOpen(false)}
          onSaveClicked={() => setOpen(false)}
        />
      </Specimen>
      <Specimen name="TimerView with two sides">
        <Face kind="nursing" />
      </Specimen>
    </>
  );
}
