import { useEffect, useState } from 'react';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Wheel, Wheels } from '@/components/dates/Wheel';
import { Sheet } from '@/components/dialogs/Sheet';
import { SheetEnd } from '@/components/dialogs/SheetEnd';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

interface CustomWheelPickerProps {
  show: boolean;
  onClose: () => void;
  title?: string;
  /** It may have lasted no time at all. */
  mayBeNone?: boolean;
  selectedValue?: number;
  /** Gets the chosen minutes in seconds; the caller closes the sheet. */
  onSaveClicked: (seconds: number) => void;
}

const MINUTES = Array.from({ length: 120 }, (_, place) => place + 1);

/** How long something lasted, in minutes. */
export function CustomWheelPicker({
  show,
  onClose,
  title = localize('label.selectTime'),
  mayBeNone = false,
  selectedValue = 1,
  onSaveClicked,
}: CustomWheelPickerProps) {
  // A night is longer than the wheel: it stays as it is until another length is chosen.
  const minutes = mayBeNone ? [0, ...MINUTES] : MINUTES;
  const values = minutes.includes(selectedValue) ? minutes : [...minutes, selectedValue];
  const place = values.indexOf(selectedValue);
  const [index, setIndex] = useState(place);
  useEffect(() => {
    if (show) setIndex(place);
  }, [show]);
  const unit = localize('timer.minutes');
  const save = () => onSaveClicked((values[index] ?? selectedValue) * 60);
  return (
    <Sheet visible={show} onClose={onClose} title={title}>
      <Wheels>
        <Wheel items={values.map(String)} index={index} onChange={setIndex} label={unit} />
        <CustomText {...type.value}>{unit}</CustomText>
      </Wheels>
      <SheetEnd style={{ marginTop: RfH(14) }}>
        <RoundedButton title={localize('common.save')} onPress={save} />
      </SheetEnd>
    </Sheet>
  );
}
