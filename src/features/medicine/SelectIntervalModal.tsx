import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Choices } from '@/components/choices/Choices';
import { Wheel, Wheels } from '@/components/dates/Wheel';
import { Sheet } from '@/components/dialogs/Sheet';
import { SheetEnd } from '@/components/dialogs/SheetEnd';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';

interface SelectIntervalModalProps {
  modalVisible: boolean;
  modalTitle: string;
  closeModal: () => void;
  /** In days. */
  value: number;
  onSave: (days: number) => void;
  /** Weeks can be counted too. */
  hasWeeks?: boolean;
  /** "Every 3 days", "For 2 weeks" */
  wording: (count: number, unit: 'days' | 'weeks') => string;
}

const MOST = 100;
const WEEK = 7;

/** A number of days, or of weeks. */
export const SelectIntervalModal = ({ modalVisible, modalTitle, closeModal, ...entry }: SelectIntervalModalProps) => (
  <Sheet visible={modalVisible} onClose={closeModal} title={modalTitle}>
    <Entry {...entry} />
  </Sheet>
);

function Entry({
  value,
  onSave,
  hasWeeks = false,
  wording,
}: Omit<SelectIntervalModalProps, 'modalVisible' | 'modalTitle' | 'closeModal'>) {
  const startsInWeeks = hasWeeks && value > WEEK && value % WEEK === 0;
  const [inWeeks, setInWeeks] = useState(startsInWeeks);
  const [count, setCount] = useState(startsInWeeks ? value / WEEK : value);
  const counts = Array.from({ length: Math.max(MOST, value) }, (_, at) => String(at + 1));
  return (
    <View style={styles.entry}>
      {hasWeeks && (
        <Choices
          look="segments"
          items={[
            { value: false, title: localize('medicine.inDays') },
            { value: true, title: localize('medicine.inWeeks') },
          ]}
          isOn={(weeks) => weeks === inWeeks}
          onPress={setInWeeks}
        />
      )}
      <Wheels>
        <Wheel
          label={localize(inWeeks ? 'medicine.inWeeks' : 'medicine.inDays')}
          items={counts}
          index={count - 1}
          onChange={(at) => setCount(at + 1)}
          width={RfW(120)}
        />
      </Wheels>
      <SheetEnd>
        <RoundedButton
          title={wording(count, inWeeks ? 'weeks' : 'days')}
          onPress={() => onSave(inWeeks ? count * WEEK : count)}
        />
      </SheetEnd>
    </View>
  );
}

const styles = StyleSheet.create({ entry: { gap: RfH(16), paddingTop: RfH(4) } });
