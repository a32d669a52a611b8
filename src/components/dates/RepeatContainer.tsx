import type { Repeat } from '@contract/types';
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { listDates, listDays, listMonths } from '@/foundation/config';
import { formatDate } from '@/foundation/dates';
import { toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { Choices } from '../choices/Choices';
import { Toggle } from '../choices/Toggle';
import { Card } from '../layout/Card';
import { FormLine, Separator } from '../layout/FormRows';
import { CustomText, type } from '../words/CustomText';
import { DatesSelectComponent } from './DatesSelectComponent';
import { DateTimePicker } from './DateTimePicker';
import { DayDateTimeAndMonthDropDown } from './DayDateTimeAndMonthDropDown';
import { DaysSelectComponent } from './DaysSelectComponent';
import { MonthsSelectComponent } from './MonthsSelectComponent';
import {
  build,
  noRepeat,
  parse,
  type RepeatChoice,
  switched,
  validate,
  withFrequency,
  withInterval,
} from './repeatChoice';
import {
  createHoursArray,
  createMinuteArray,
  daySeriesNumber,
  type FrequencyOption,
  weekDaysSeriesNumber,
} from './repeatTables';

export interface RepeatEditor {
  getRepeatConfig: () => { isRepeatOn: boolean; isValid: boolean; repeatConfigObject: Repeat };
}

interface RepeatContainerProps {
  ref?: Ref<RepeatEditor>;
  title?: string;
  disabled?: boolean;
  repeatFrequencyArray?: readonly FrequencyOption[];
  showFrequencyView?: boolean;
  showIntervalView?: boolean;
  showEndDateView?: boolean;
  initialValue?: { repeatConfig?: Partial<Repeat> };
  minimumDate?: Date;
  maximumDate?: Date;
  /** An end date that goes before the one of `initialValue`. */
  untilDate?: Date | string;
  containerStyle?: StyleProp<ViewStyle>;
}

type List = 'frequency' | 'interval' | 'position' | 'days' | 'end';

/** Asks how something repeats. The form asks for the answer when it saves. */
export function RepeatContainer({
  ref,
  title = '',
  disabled = false,
  repeatFrequencyArray = [],
  showFrequencyView = true,
  showIntervalView = true,
  showEndDateView = true,
  initialValue,
  minimumDate,
  maximumDate,
  untilDate,
  containerStyle,
}: RepeatContainerProps) {
  const [choice, setChoice] = useState(() => noRepeat(new Date()));
  const [open, setOpen] = useState<List>();
  const [asked, setAsked] = useState(false);
  const frequency = repeatFrequencyArray.find(({ id }) => id === choice.freq);
  const missing = validate(choice);
  const close = () => setOpen(undefined);

  // By content: a form that draws anew mustn't undo what was chosen since.
  const stored = JSON.stringify(initialValue?.repeatConfig);
  useEffect(() => {
    const record = initialValue?.repeatConfig;
    const frequencies = repeatFrequencyArray.map(({ id }) => id);
    if (record && Object.keys(record).length) setChoice((over) => parse(record, { frequencies, over }));
    if (untilDate) setChoice((current) => ({ ...current, until: new Date(untilDate).toISOString() }));
  }, [stored, untilDate && new Date(untilDate).getTime()]);

  useImperativeHandle(ref, () => ({
    getRepeatConfig() {
      setAsked(true);
      return { isRepeatOn: choice.on, isValid: !missing, repeatConfigObject: build(choice, new Date()) };
    },
  }));

  return (
    <Card style={[styles.card, containerStyle]}>
      <FormLine
        label={title}
        control={
          <Toggle
            label={title}
            value={choice.on}
            onValueChange={(on) => setChoice(switched(choice, on))}
            disabled={disabled}
          />
        }
      />
      {choice.on && showFrequencyView && (
        <DayDateTimeAndMonthDropDown
          dropDownModalvisible={open === 'frequency'}
          toggleDropDownModal={() => setOpen('frequency')}
          closeDropdownModal={close}
          selectedItem={frequency}
          optionsListData={repeatFrequencyArray}
          onSelectListItem={({ id }) => {
            setChoice(withFrequency(choice, id));
            close();
          }}
        />
      )}
      {choice.on && frequency && showIntervalView && (
        <>
          <Separator />
          <Interval choice={choice} frequency={frequency} onChange={setChoice} open={open} setOpen={setOpen} />
          {Number(choice.interval) > 0 && (
            <Days choice={choice} frequency={frequency.value} onChange={setChoice} open={open} setOpen={setOpen} />
          )}
        </>
      )}
      {choice.on && frequency && showEndDateView && (
        <>
          <Separator />
          <FormLine
            label={localize('appointments.endDate')}
            value={choice.until && formatDate(choice.until, 'DD-MMM-YYYY')}
            placeholder={localize('appointments.selectDate')}
            onPress={() => setOpen('end')}
          />
        </>
      )}
      {!!missing && (
        <CustomText {...type.caption} color={asked ? tones.danger : tones.quiet} role="alert" style={styles.missing}>
          {localize(missing)}
        </CustomText>
      )}
      <DateTimePicker
        modalOpen={open === 'end'}
        setOpen={close}
        mode="date"
        title={localize('appointments.endDate')}
        date={choice.until ?? minimumDate}
        setDate={(date) => setChoice({ ...choice, until: date.toISOString() })}
        minimumDate={minimumDate ?? new Date()}
        maximumDate={maximumDate}
      />
    </Card>
  );
}

interface PartProps {
  choice: RepeatChoice;
  onChange: (choice: RepeatChoice) => void;
  open?: List;
  setOpen: (list?: List) => void;
}

const COUNTS: Record<string, typeof createHoursArray | undefined> = {
  hourly: createHoursArray,
  minute: createMinuteArray,
};

/** "Every 2 weeks on" */
function Interval({ choice, frequency, onChange, open, setOpen }: PartProps & { frequency: FrequencyOption }) {
  const { interval } = choice;
  const counts = COUNTS[frequency.value];
  const many = Number(interval) > 1;
  const units: Record<string, string> = {
    hourly: many ? 'repeat.hours' : 'repeat.hour',
    minute: many ? 'repeat.minutes' : 'repeat.minute',
    daily: interval === '1' ? 'repeat.day' : 'repeat.days',
    weekly: 'repeat.weekOn',
    monthly: 'repeat.month',
    yearly: 'repeat.year',
  };
  const every = localize('appointments.every');
  return (
    <View style={styles.interval}>
      <CustomText {...type.body} color={tones.quiet}>
        {every}
      </CustomText>
      {counts ? (
        <View style={styles.counts}>
          <DayDateTimeAndMonthDropDown
            viewType={2}
            showSeperator={false}
            title={every}
            dropDownModalvisible={open === 'interval'}
            toggleDropDownModal={() => setOpen('interval')}
            closeDropdownModal={() => setOpen()}
            selectedItem={counts().find(({ value }) => value === interval)}
            optionsListData={counts()}
            onSelectListItem={({ value }) => {
              onChange(withInterval(choice, value));
              setOpen();
            }}
          />
        </View>
      ) : (
        <TextInput
          value={interval}
          onChangeText={(text) => onChange(withInterval(choice, text))}
          aria-label={every}
          inputMode="numeric"
          returnKeyType="done"
          maxLength={2}
          selectTextOnFocus
          style={styles.count}
        />
      )}
      <CustomText {...type.body}>{localize(units[frequency.value] ?? '', { count: Number(interval) })}</CustomText>
    </View>
  );
}

const marked = <Entry extends { value: string | number }>(
  list: readonly Entry[],
  values: readonly (string | number)[],
) => list.map((entry) => ({ ...entry, checked: values.some((value) => String(value) === String(entry.value)) }));

/** The days that the series falls on, as the frequency asks for them. */
function Days({ choice, frequency, onChange, open, setOpen }: PartProps & { frequency: string }) {
  const { weekdays, monthdays, months, onThe } = choice;
  const setOnThe = (on: boolean) =>
    onChange({ ...choice, onThe: on, monthdays: [], position: undefined, positionDays: undefined });
  const position = onThe && (
    <View style={styles.position}>
      <DayDateTimeAndMonthDropDown
        viewType={2}
        showSeperator={false}
        title={localize('repeat.position')}
        dropDownModalvisible={open === 'position'}
        toggleDropDownModal={() => setOpen('position')}
        closeDropdownModal={() => setOpen()}
        selectedItem={daySeriesNumber.find(({ id }) => id === choice.position)}
        optionsListData={daySeriesNumber}
        onSelectListItem={({ id }) => {
          onChange({ ...choice, position: id });
          setOpen();
        }}
      />
      <DayDateTimeAndMonthDropDown
        viewType={2}
        showSeperator={false}
        title={localize('repeat.weekday')}
        dropDownModalvisible={open === 'days'}
        toggleDropDownModal={() => setOpen('days')}
        closeDropdownModal={() => setOpen()}
        selectedItem={weekDaysSeriesNumber.find(({ value }) => value === choice.positionDays)}
        optionsListData={weekDaysSeriesNumber}
        onSelectListItem={({ value }) => {
          onChange({ ...choice, positionDays: value });
          setOpen();
        }}
      />
    </View>
  );
  if (frequency === 'weekly')
    return (
      <View style={styles.days}>
        <DaysSelectComponent
          daySelected={marked(listDays, weekdays)}
          onPress={(_, at) => onChange({ ...choice, weekdays: toggled(weekdays, listDays[at]!.value) })}
        />
      </View>
    );
  if (frequency === 'monthly')
    return (
      <View style={styles.days}>
        <Choices
          look="segments"
          items={[
            { value: false, title: localize('appointments.each') },
            { value: true, title: localize('appointments.onthe') },
          ]}
          isOn={(on) => on === onThe}
          onPress={setOnThe}
        />
        {position || (
          <DatesSelectComponent
            datesSelected={marked(listDates, monthdays)}
            onPress={({ value }) => onChange({ ...choice, monthdays: toggled(monthdays, Number(value)) })}
          />
        )}
      </View>
    );
  if (frequency !== 'yearly') return null;
  return (
    <View style={styles.days}>
      <MonthsSelectComponent
        monthsSelected={marked(listMonths, months)}
        onPress={({ value }) => onChange({ ...choice, months: toggled(months, Number(value)) })}
      />
      <Choices
        multiple
        items={[{ value: true, title: localize('appointments.onthe') }]}
        isOn={() => onThe}
        onPress={() => setOnThe(!onThe)}
      />
      {position}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: RfH(4) },
  missing: { paddingBottom: RfH(10) },
  interval: { minHeight: RfH(60), flexDirection: 'row', alignItems: 'center', gap: RfW(12) },
  counts: { width: RfW(110), flexDirection: 'row' },
  count: {
    width: RfW(60),
    minHeight: 44,
    padding: 0,
    textAlign: 'center',
    fontFamily: fonts.fontMedium,
    fontSize: responsiveFontSize(17),
    color: colors.secondary,
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    borderRadius: RfH(12),
  },
  days: { gap: RfH(12), paddingBottom: RfH(14) },
  position: { flexDirection: 'row', gap: RfW(10) },
});
