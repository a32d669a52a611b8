import dayjs from 'dayjs';
import { memo, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { formatDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';
import { CustomTextInput } from '../entries/CustomTextInput';
import { Icon } from '../pictures/Icon';
import { DateTimePicker } from './DateTimePicker';
import { DobRefusal } from './DobRefusal';

interface CustomDatePickerNewProps {
  value?: string;
  format?: string;
  placeholder?: string;
  /** A day as text; the date itself in mode "datetime". */
  onChangeHandler?: (date: any) => void;
  /** Takes the date in place of `onChangeHandler`. */
  getDateOfBirth?: (date: Date) => void;
  mode?: 'date' | 'datetime';
  minimumDate?: Date;
  maximumDate?: Date | 'now';
  /** Where the picker starts while there is no value. */
  initialValue?: Date;
  topLabelText?: string;
  error?: string;
  disabled?: boolean;
  /** The date of birth of the current baby: see `DobRefusal`. */
  showConfirmationPopup?: boolean;
  /** Opens the picker by itself once this turns true. */
  showDatePicker?: boolean;
  textInputContainer?: StyleProp<ViewStyle>;
  textInputContainerInner?: StyleProp<ViewStyle>;
}

const EARLIEST = new Date(1930, 1, 1);
const LATEST = new Date(2051, 0, 31);

/** A field that shows a date and picks another. */
export const CustomDatePickerNew = memo(function CustomDatePickerNew({
  value = '',
  format = 'DD/MM/YYYY',
  placeholder,
  onChangeHandler,
  getDateOfBirth,
  mode = 'date',
  minimumDate = EARLIEST,
  maximumDate = LATEST,
  initialValue,
  topLabelText,
  error,
  disabled = false,
  showConfirmationPopup = false,
  showDatePicker = false,
  textInputContainer,
  textInputContainerInner,
}: CustomDatePickerNewProps) {
  const { dob } = useSelector(babyDetailSelector);
  const [open, setOpen] = useState(false);
  const [refused, setRefused] = useState<Date>();
  useEffect(() => {
    if (showDatePicker) setOpen(true);
  }, [showDatePicker]);

  function take(date: Date) {
    const moved = dayjs(date).startOf('day').diff(dayjs(dob).startOf('day'), 'day');
    if (showConfirmationPopup && Math.abs(moved) > 1) setRefused(date);
    else if (getDateOfBirth) getDateOfBirth(date);
    else onChangeHandler?.(mode === 'datetime' ? date : formatDate(date, 'YYYY-MM-DD'));
  }

  return (
    <>
      <CustomTextInput
        label={placeholder}
        placeholder={localize('common.selectDate')}
        value={value && formatDate(value, format || 'DD MMMM YYYY')}
        onPress={() => setOpen(true)}
        editable={!disabled}
        error={error}
        right={<Icon name="calendar" size={20} color={tones.quiet} />}
        style={textInputContainer}
        boxStyle={textInputContainerInner}
      />
      <DateTimePicker
        modalOpen={open}
        setOpen={setOpen}
        date={value || initialValue}
        setDate={take}
        mode={mode}
        daysFirst
        minimumDate={minimumDate}
        maximumDate={maximumDate}
        title={topLabelText || placeholder}
      />
      <DobRefusal show={!!refused} dob={refused} onClose={() => setRefused(undefined)} />
    </>
  );
});
