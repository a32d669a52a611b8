import { Fragment, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ChoiceList } from '@/components/choices/ChoiceList';
import { Choices } from '@/components/choices/Choices';
import { Counter } from '@/components/choices/Counter';
import { CustomPicker } from '@/components/choices/CustomPicker';
import { OnMultiSelectModal } from '@/components/choices/OnMultiSelectModal';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { RangeSlider } from '@/components/choices/RangeSlider';
import { TimeList } from '@/components/choices/TimeList';
import { Toggle } from '@/components/choices/Toggle';
import { CustomDatePicker } from '@/components/dates/CustomDatePicker';
import { keyOf } from '@/components/dates/calendarDays';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { RepeatContainer } from '@/components/dates/RepeatContainer';
import { getRepeatConfig, noRepeat } from '@/components/dates/repeatChoice';
import { appointmentFrequency } from '@/components/dates/repeatTables';
import { WeekStrip } from '@/components/dates/WeekStrip';
import { Sheet } from '@/components/dialogs/Sheet';
import { AmountStepper } from '@/components/entries/AmountStepper';
import type { UnitValue } from '@/components/entries/amounts';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { CustomTextInputModal } from '@/components/entries/CustomTextInputModal';
import { PhoneNumberInput } from '@/components/entries/PhoneNumberInput';
import { SelectAmountModal } from '@/components/entries/SelectAmountModal';
import { FormHeading, FormRows } from '@/components/layout/FormRows';
import { CustomText, type } from '@/components/words/CustomText';
import { RfH, RfW } from '@/foundation/theme';
import type { Amount } from '@/foundation/units';
import { Specimen, thousandLines } from '../Specimen';

const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) }}>{children}</View>
);

const listed = (titles: string[]) => titles.map((title) => ({ title, value: title }));
const PLACES = listed(['on_own_bed', 'in_arms', 'nursing', 'next_to_carer']);
const SYMPTOMS = listed(['cough', 'fever', 'rash', 'runny-nose', 'vomiting', 'diarrhea', 'headache']);
const BLOOD = listed(['A+', 'A-', 'B+', 'B-', 'AB+', 'AB-', 'O+', 'O-']);

function Fields() {
  const [text, setText] = useState<Record<string, string>>({ name: 'Ana Roy', wrong: 'ana@', password: 'secret' });
  const [shown, setShown] = useState(false);
  const [place, setPlace] = useState('in_arms');
  const at = (key: string) => ({
    refKey: key,
    value: text[key] ?? '',
    onChangeText: (value: string) => setText((before) => ({ ...before, [key]: value })),
  });
  return (
    <>
      <Specimen name="CustomTextInput">
        <CustomTextInput {...at('name')} label="Full name" next="email" autoComplete="name" clearable />
        <CustomTextInput {...at('email')} label="E-mail" next="password" inputMode="email" />
        <CustomTextInput
          {...at('password')}
          label="Password"
          secureTextEntry={!shown}
          onReveal={setShown}
          revealed={shown}
        />
        <CustomTextInput {...at('wrong')} label="E-mail" error="This is not an e-mail address." />
        <CustomTextInput label="Address" value="4 Elm Street" editable={false} />
        <CustomTextInput {...at('notes')} label="Notes" multiline hint="Only you see them." />
      </Specimen>
      <Specimen name="CustomSearch">
        <CustomSearch {...at('search')} />
        <CustomSearch placeholder="Search for a doctor" onPress={() => {}} />
      </Specimen>
      <Specimen name="PhoneNumberInput">
        <PhoneNumberInput label="Mobile number" defaultValue="9876543210" />
        <PhoneNumberInput label="Phone number" error="This number is too short." />
      </Specimen>
      <Specimen name="CustomPicker, CustomDatePicker">
        <CustomPicker label="Where" items={PLACES} value={place} onSelect={({ value }) => setPlace(value)} />
        <CustomPicker label="Document type" items={PLACES} onSelect={() => {}} error="Choose a type." />
        <CustomDatePicker
          label="Date of birth"
          value={text.dob}
          onChange={(date) => at('dob').onChangeText(date.toISOString())}
          maximumDate="now"
        />
      </Specimen>
    </>
  );
}

function Cards() {
  const [place, setPlace] = useState('in_arms');
  const [symptoms, setSymptoms] = useState(['cough', 'runny-nose']);
  const [isAllDay, setAllDay] = useState(false);
  return (
    <>
      <Specimen name="FormRows">
        <FormRows
          heading={<FormHeading title="Medicine" />}
          rows={[
            {
              key: 'from',
              label: 'Start',
              value: '8:17 AM',
              onPress: () => {},
            },
            { key: 'amount', label: 'Amount', placeholder: 'Select', onPress: () => {}, error: 'Enter the amount.' },
            { key: 'one', label: 'Paracetamol', value: '5 ml', onPress: () => {}, onDelete: () => {} },
            {
              key: 'day',
              label: 'All day',
              control: <Toggle label="All day" value={isAllDay} onValueChange={setAllDay} />,
            },
          ]}
        />
      </Specimen>
      <Specimen name="TimeList">
        <TimeList
          rows={[
            {
              key: 'place',
              label: 'Place',
              one: { items: PLACES, value: place, onSelect: ({ value }) => setPlace(value) },
            },
            {
              key: 'symptoms',
              label: 'Symptoms',
              several: {
                items: SYMPTOMS,
                values: symptoms,
                onChange: setSymptoms,
                search: 'Search',
                most: 3,
              },
            },
          ]}
        />
      </Specimen>
      <Specimen name="Choices">
        {(['pills', 'segments', 'tiles', 'days'] as const).map((look) => (
          <Choices
            key={look}
            look={look}
            items={PLACES.map(({ value }, at) => ({
              value,
              title: look === 'days' ? String(at + 1) : `Place ${at + 1}`,
            }))}
            isOn={(value) => value === place}
            onPress={setPlace}
          />
        ))}
      </Specimen>
      <Specimen name="RepeatContainer">
        <Repeats />
      </Specimen>
    </>
  );
}

const FREQUENCIES = [
  ...appointmentFrequency,
  { id: 0, title: 'Yearly', value: 'yearly' },
  { id: 4, title: 'Hourly', value: 'hourly' },
] as typeof appointmentFrequency;

function Repeats() {
  const [value, setValue] = useState(noRepeat);
  return (
    <>
      <RepeatContainer title="Repeat" value={value} onChange={setValue} frequencies={FREQUENCIES} isTried />
      <CustomText {...type.caption}>{JSON.stringify(getRepeatConfig(value, new Date()))}</CustomText>
    </>
  );
}

function Calendars() {
  const [day, setDay] = useState(() => keyOf());
  return (
    <Specimen name="WeekStrip">
      <WeekStrip day={day} onDay={setDay} marked={[keyOf()]} />
    </Specimen>
  );
}

type Modals = Record<string, (visible: boolean, close: () => void) => ReactNode>;

const NOTHING: UnitValue = { first: '', second: '', unitIndex: 0 };

function Sheets() {
  const [open, setOpen] = useState('');
  const [answer, setAnswer] = useState<unknown>();
  const [date, setDate] = useState(new Date());
  const [symptoms, setSymptoms] = useState(['cough']);
  const take = (value: unknown) => {
    setAnswer(value);
    setOpen('');
  };
  const picker = (mode: 'date' | 'time' | 'datetime') => (visible: boolean, close: () => void) => (
    <DateTimePicker
      modalOpen={visible}
      setOpen={close}
      mode={mode}
      date={date}
      setDate={(picked) => {
        setDate(picked);
        setAnswer(picked);
      }}
      maximumDate="now"
    />
  );
  const modals: Modals = {
    'Date and time': picker('datetime'),
    Date: picker('date'),
    Time: picker('time'),
    Amount: (visible, onClose) => (
      <SelectAmountModal
        {...{ visible, onClose }}
        title="Amount"
        decimals
        units={['ml', 'oz', 'tsp', 'tbsp', 'drops'].map((unit) => ({ unit }))}
        value={{ ...NOTHING, first: '120' }}
        onSave={take}
      />
    ),
    Weight: (visible, onClose) => (
      <SelectAmountModal
        {...{ visible, onClose }}
        title="Weight"
        decimals
        units={[{ unit: 'kg' }, { unit: 'lbs', pair: 'lbs' }]}
        value={{ first: '16', second: '8', unitIndex: 1 }}
        onSave={take}
      />
    ),
    Text: (visible, onClose) => (
      <CustomTextInputModal
        {...{ visible, onClose }}
        title="Milestone"
        placeholder="Such as first steps"
        onSave={take}
      />
    ),
    'One of a list': (visible, onClose) => (
      <OnSelectModal {...{ visible, onClose }} title="Where" items={PLACES} value="in_arms" onSelect={take} />
    ),
    'One of a grid': (visible, onClose) => (
      <OnSelectModal
        {...{ visible, onClose }}
        title="Blood group"
        layout="grid"
        items={BLOOD}
        value="A-"
        onSelect={take}
      />
    ),
    'Several of a list': (visible, onClose) => (
      <OnMultiSelectModal
        {...{ visible, onClose }}
        title="Symptoms"
        items={SYMPTOMS}
        values={symptoms}
        onChange={setSymptoms}
        layout="tiles"
      />
    ),
    '1,000 lines': (visible, close) => (
      <Sheet visible={visible} onClose={close} title="Medicines" scrolls={false}>
        <ChoiceList items={thousandLines} onPress={({ title }) => take(title)} search="Search" />
      </Sheet>
    ),
  };
  return (
    <Specimen name="DateTimePicker, SelectAmountModal, CustomTextInputModal, OnSelectModal, OnMultiSelectModal">
      <Row>
        {Object.keys(modals).map((name) => (
          <RoundedButton key={name} look="outline" title={name} onPress={() => setOpen(name)} />
        ))}
      </Row>
      <CustomText {...type.caption}>{JSON.stringify(answer)}</CustomText>
      {Object.entries(modals).map(([name, modal]) => (
        <Fragment key={name}>{modal(open === name, () => setOpen(''))}</Fragment>
      ))}
    </Specimen>
  );
}

function Amounts() {
  const [amount, setAmount] = useState<Amount>();
  const [large, setLarge] = useState<Amount>({ value: 4, unit: 'oz' });
  return (
    <Specimen name="AmountStepper">
      <AmountStepper name="Water" amount={amount} onChange={setAmount} />
      <AmountStepper name="Milk" amount={large} onChange={setLarge} large />
    </Specimen>
  );
}

function Numbers() {
  const [servings, setServings] = useState(4);
  const [calories, setCalories] = useState<readonly [number, number]>([100, 600]);
  return (
    <Specimen name="Counter, RangeSlider">
      <Counter name="Servings" value={servings} onChange={setServings} />
      <RangeSlider
        names={['At least', 'At most']}
        value={calories}
        max={1000}
        step={10}
        inWords={(value) => `${value} kcal`}
        onChange={setCalories}
      />
    </Specimen>
  );
}

export default function Forms() {
  return (
    <View style={{ gap: RfH(24) }}>
      <Sheets />
      <Fields />
      <Amounts />
      <Numbers />
      <Cards />
      <Calendars />
    </View>
  );
}
