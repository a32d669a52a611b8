import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { timePatternSelector } from '@/foundation/app/selectors';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';
import { CustomTextInput, type CustomTextInputProps } from '../entries/CustomTextInput';
import { Icon } from '../pictures/Icon';
import { DateTimePicker, type DateTimePickerProps } from './DateTimePicker';

interface CustomDatePickerProps
  extends Pick<CustomTextInputProps, 'label' | 'error' | 'editable' | 'style'>,
    Pick<DateTimePickerProps, 'minimumDate' | 'maximumDate'> {
  value?: string;
  onChange: (date: Date) => void;
  mode?: 'date' | 'datetime';
  /** Opens by itself once this turns true. */
  isAsked?: boolean;
}

/** A field that shows a date and picks another. */
export function CustomDatePicker({
  value,
  onChange,
  mode = 'date',
  minimumDate,
  maximumDate,
  isAsked = false,
  ...field
}: CustomDatePickerProps) {
  const time = useSelector(timePatternSelector);
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    if (isAsked) setOpen(true);
  }, [isAsked]);
  const pattern = mode === 'date' ? 'D MMM YYYY' : `D MMM YYYY, ${time}`;
  return (
    <>
      <CustomTextInput
        {...field}
        placeholder={localize('common.selectDate')}
        value={value && formatDate(value, pattern)}
        onPress={() => setOpen(true)}
        right={<Icon name="calendar" size={20} color={tones.quiet} />}
      />
      <DateTimePicker
        modalOpen={isOpen}
        setOpen={setOpen}
        date={value}
        setDate={onChange}
        mode={mode}
        daysFirst
        minimumDate={minimumDate}
        maximumDate={maximumDate}
        title={field.label}
      />
    </>
  );
}
