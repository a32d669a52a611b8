import type { Iso } from '@contract/types';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { OnMultiSelectModal } from '@/components/choices/OnMultiSelectModal';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { FormHeading, type FormRow, FormRows } from '@/components/layout/FormRows';
import { optionText } from '@/features/activities/options';
import { termText } from '@/features/activities/terms';
import { CustomWheelPicker } from '@/features/timers/CustomWheelPicker';
import { trackEvent } from '@/foundation/analytics';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { secondsToMinutes, startOfDay, todayDate } from '@/foundation/dates';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import type { ActivityLog } from './useActivityLog';

type Option = { title: string; value: string; translationKey?: string; image?: string };

interface Field<Values, Value> {
  field: keyof Values & string;
  /** A key. */
  label: string;
  /** For an answer that changes other fields as well. */
  change?: (value: Value) => Partial<Values>;
}

/** One field of a log: what it asks for decides how it is answered. */
type LogRow<Values> =
  | (Field<Values, Iso> & { asks: 'time'; from?: Iso })
  | (Field<Values, number> & { asks: 'duration' })
  | (Field<Values, string> & { asks: 'choice'; options: Option[]; event?: string })
  /** Several: they stand below the row. */
  | (Field<Values, string[]> & { asks: 'choices'; options: Option[]; isLoading?: boolean; event?: string })
  /** A row that answers itself. */
  | (FormRow & { asks?: undefined });

interface LogRowsProps<Values extends object> {
  log: ActivityLog<Values>;
  /** A key. */
  title?: string;
  rows: LogRow<Values>[];
}

const chipsOf = (options: Option[], chosen: string[]) =>
  chosen.map((value) => optionText(options, value) ?? termText(value));

const nameOf = ({ label }: { label: string }) => capitalizeFirstLetter(localize(label));

/** A card with some fields of a log. Times lie between the birth and now. */
export function LogRows<Values extends object>({ log, title, rows }: LogRowsProps<Values>) {
  const units = useSelector(defaultUnitsSelector);
  const [open, setOpen] = useState<string>();
  const values = log.values as Record<string, any>;

  const answer = (row: LogRow<Values>) => {
    if (row.asks === 'time') return todayDate(values[row.field], 'DD-MMM', units);
    if (row.asks === 'duration') return values[row.field] > 0 ? secondsToMinutes(values[row.field], true) : '';
    if (row.asks === 'choice') return optionText(row.options, values[row.field]);
  };
  return (
    <>
      <FormRows
        heading={title && <FormHeading title={localize(title)} />}
        rows={rows.map((row) =>
          row.asks
            ? {
                key: row.field,
                label: nameOf(row),
                value: answer(row),
                chips: row.asks === 'choices' ? chipsOf(row.options, values[row.field]) : undefined,
                placeholder: localize('label.tapToSelect'),
                onPress: () => setOpen(row.field),
              }
            : row,
        )}
      />
      {rows.map(
        (row) =>
          row.asks && (
            <Picker
              key={row.field}
              row={row}
              value={values[row.field]}
              onPick={(value) => log.set(row.change?.(value as never) ?? ({ [row.field]: value } as Partial<Values>))}
              isOpen={open === row.field}
              close={() => setOpen(undefined)}
              dob={log.baby.dob}
              latest={log.latest}
            />
          ),
      )}
    </>
  );
}

interface PickerProps {
  row: Exclude<LogRow<any>, { asks?: undefined }>;
  value: any;
  onPick: (value: string | number | string[]) => void;
  isOpen: boolean;
  close: () => void;
  dob: string;
  latest?: Iso;
}

function Picker({ row, value, onPick, isOpen, close, dob, latest }: PickerProps) {
  if (row.asks === 'time') {
    return (
      <DateTimePicker
        modalOpen={isOpen}
        setOpen={close}
        title={nameOf(row)}
        date={value}
        minimumDate={row.from ?? startOfDay(dob)}
        maximumDate={latest ?? 'now'}
        setDate={(date) => onPick(date.toISOString())}
      />
    );
  }
  if (row.asks === 'duration') {
    return (
      <CustomWheelPicker
        show={isOpen}
        onClose={close}
        selectedValue={Math.round(value / 60) || undefined}
        onSaveClicked={(seconds) => {
          close();
          onPick(seconds);
        }}
      />
    );
  }
  const { options, event } = row;
  if (row.asks === 'choices') {
    return (
      <OnMultiSelectModal
        modalVisible={isOpen}
        closeModal={close}
        modalTitle={nameOf(row)}
        list={options}
        isLoading={row.isLoading}
        selectedvalues={value}
        multiSelect
        headerRightVisible
        showTextwithImage={options.some(({ image }) => image)}
        showRemoteImage
        onSelect={(chosen: string[]) => {
          if (event) trackEvent(event, { value: chosen });
          onPick(chosen);
        }}
      />
    );
  }
  return (
    <OnSelectModal
      modalVisible={isOpen}
      closeModal={close}
      modalTitle={nameOf(row)}
      list={options}
      selectKey="value"
      selectedValue={options.find((option) => option.value === value)?.title}
      onSelect={(option: Option) => {
        if (event) trackEvent(event, { value: option.value });
        onPick(option.value);
      }}
    />
  );
}
