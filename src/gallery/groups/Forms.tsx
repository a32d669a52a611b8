import { Fragment, type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ChoiceList } from '@/components/choices/ChoiceList';
import { CustomPickerNew } from '@/components/choices/CustomPickerNew';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { SelectionBar } from '@/components/choices/SelectionBar';
import { CustomDatePickerNew } from '@/components/dates/CustomDatePickerNew';
import { CustomTimeList } from '@/components/dates/CustomTimeList';
import { CustomWeekAndMonthCalender } from '@/components/dates/CustomWeekAndMonthCalender';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { RepeatContainer, type RepeatEditor } from '@/components/dates/RepeatContainer';
import { appointmentFrequency } from '@/components/dates/repeatTables';
import { TimeList } from '@/components/dates/TimeList';
import { TimeListWithMultiSelect } from '@/components/dates/TimeListWithMultiSelect';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { CustomTextInputBoxModal } from '@/components/entries/CustomTextInputBoxModal';
import { CustomTextInputModal } from '@/components/entries/CustomTextInputModal';
import { PhoneField } from '@/components/entries/PhoneField';
import { SelectAmountModal } from '@/components/entries/SelectAmountModal';
import { CustomText, type } from '@/components/words/CustomText';
import { formatDate } from '@/foundation/dates';
import { RfH, RfW } from '@/foundation/theme';
import { Specimen, thousandLines } from '../Specimen';

const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: RfW(10) }}>{children}</View>
);

const UNITS = [
  { id: 1, title: 'ml' },
  { id: 2, title: 'oz' },
];
const PLACES = ['on_own_bed', 'in_arms', 'nursing', 'next_to_carer'].map((title) => ({ title, value: title }));
const SYMPTOMS = ['cough', 'fever', 'rash', 'runny-nose', 'vomiting', 'diarrhea', 'headache'].map((value) => ({
  value,
  title: value,
  placeHolderIcon: 'generic-symptoms',
}));
const COLOURS = [
  { title: 'yellow', value: 'yellow', placeHolder: '#DCB958' },
  { title: 'brown', value: 'brown', placeHolder: '#945100' },
];
const BLOOD = ['A+', 'A-', 'B+', 'B-', 'AB+', 'AB-', 'O+', 'O-'].map((title) => ({ title, value: title }));

function Fields() {
  const [text, setText] = useState<Record<string, string>>({ name: 'Ana Roy', wrong: 'ana@', password: 'secret' });
  const [shown, setShown] = useState(false);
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
        <CustomTextInput label="Clinic" onPress={() => {}} />
        <CustomTextInput {...at('notes')} label="Notes" multiline hint="Only you see them." />
        <CustomTextInput {...at('allergy')} label="Allergy" placeholder="Such as peanuts" caption="above" />
      </Specimen>
      <Specimen name="CustomSearch">
        <CustomSearch {...at('search')} />
        <CustomSearch placeholder="Search for a doctor" onPress={() => {}} />
      </Specimen>
      <Specimen name="PhoneField">
        <PhoneField label="Mobile number" defaultValue="9876543210" />
        <PhoneField label="Phone number" error="This number is too short." />
      </Specimen>
      <Specimen name="CustomPickerNew, CustomDatePickerNew">
        <CustomPickerNew {...at('place')} label="Where" data={PLACES} />
        <CustomPickerNew {...at('place')} placeholder="Where" data={PLACES} />
        <CustomDatePickerNew {...at('dob')} placeholder="Date of birth" maximumDate="now" />
      </Specimen>
    </>
  );
}

function Cards() {
  const [place, setPlace] = useState('in_arms');
  const [symptoms, setSymptoms] = useState(['cough', 'runny-nose']);
  const [title, setTitle] = useState('Swimming');
  return (
    <>
      <Specimen name="TimeList">
        <TimeList
          label="Sleep"
          onPressLabelRightIconExtra={() => {}}
          data={[
            {
              leftTitle: 'Start',
              leftValue: '8:17 AM',
              rightTitle: 'End',
              rightValue: '9:41 AM',
              onPressLeft: () => {},
            },
            { title: 'Place', value: place, showSelect: true, modalTitle: 'Place', list: PLACES, onSelect: setPlace },
            { title: 'Colour', value: '#DCB958', colorInput: true, onPress: () => {} },
            { title: 'Colour', placeHolder: 'Select', colorInput: true, onPress: () => {} },
            { title: 'Amount', placeHolder: 'Tap to select', onPress: () => {}, error: 'Enter the amount.' },
            { title: 'Medicine', value: '5 ml', deleteIcon: true, onDeletePressed: () => {}, onPress: () => {} },
          ]}
        />
      </Specimen>
      <Specimen name="CustomTimeList">
        <CustomTimeList
          label="Event"
          data={[
            {
              title: 'Title',
              value: title,
              placeHolder: 'What is it?',
              inputField: true,
              viewType: 2,
              hideRightSection: true,
              limitText: `${title.length}/250`,
              onChangeTextHandler: setTitle,
            },
            { title: 'All day', value: 'no', onPress: () => {} },
            { title: 'Clinic', value: 'Elm Street 4', viewType: 2, hideValueSection: true, onPress: () => {} },
          ]}
        />
      </Specimen>
      <Specimen name="TimeListWithMultiSelect">
        <TimeListWithMultiSelect
          showTextwithImage
          isShowAddNew
          data={[
            {
              title: 'Symptoms',
              placeHolder: 'Select',
              value: symptoms,
              showSelect: true,
              multiSelect: true,
              headerRightVisible: true,
              searchShow: true,
              maxItemSelect: 3,
              maxItemErrorMsg: 'Choose up to 3.',
              modalTitle: 'Symptoms',
              list: SYMPTOMS,
              onSelect: setSymptoms,
              addNewclick: (names) => setSymptoms([...symptoms, ...names]),
            },
          ]}
        />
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
  const editor = useRef<RepeatEditor>(null);
  const [record, setRecord] = useState('');
  return (
    <>
      <RepeatContainer ref={editor} title="Repeat" repeatFrequencyArray={FREQUENCIES} />
      <RoundedButton
        look="text"
        title="Show the record"
        onPress={() => setRecord(JSON.stringify(editor.current?.getRepeatConfig()))}
      />
      <CustomText {...type.caption}>{record}</CustomText>
    </>
  );
}

function Calendars() {
  const [day, setDay] = useState('');
  const today = formatDate(undefined, 'YYYY-MM-DD');
  const marks = { selectedDate: day || today, markedDates: { [today]: { marked: true } } };
  return (
    <Specimen name="CustomWeekAndMonthCalender">
      <CustomWeekAndMonthCalender {...marks} calenderViewType="week" onPressDate={(date) => setDay(date.dateString)} />
      <CustomWeekAndMonthCalender {...marks} onPressDate={(date) => setDay(date.dateString)} />
    </Specimen>
  );
}

type Modals = Record<string, (visible: boolean, close: () => void) => ReactNode>;

function Sheets() {
  const [open, setOpen] = useState('');
  const [answer, setAnswer] = useState<unknown>();
  const [date, setDate] = useState(new Date());
  const [unit, setUnit] = useState(1);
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
    Amount: (modalVisible, closeModal) => (
      <SelectAmountModal
        modalVisible={modalVisible}
        closeModal={closeModal}
        modalTitle="Amount"
        valType="float"
        modalSelectList={UNITS}
        saveClicked={take}
      />
    ),
    Weight: (modalVisible, closeModal) => (
      <CustomTextInputBoxModal
        modalVisible={modalVisible}
        closeModal={closeModal}
        modalTitle="Weight"
        valType="float"
        selectedTitle={7.5}
        showDoubleInput={unit ? 'lbs' : ''}
        toggleValues={[{ key: 'kg' }, { key: 'lbs' }]}
        selectedToggleValue={unit}
        onTogglePress={setUnit}
        saveClicked={(...parts) => take(parts)}
      />
    ),
    Text: (modalVisible, closeModal) => (
      <CustomTextInputModal
        modalVisible={modalVisible}
        closeModal={closeModal}
        modalTitle="Milestone"
        placeholderText="Such as first steps"
        saveClicked={take}
      />
    ),
    List: (modalVisible, closeModal) => (
      <OnSelectModal
        modalVisible={modalVisible}
        closeModal={closeModal}
        modalTitle="Colour"
        list={COLOURS}
        selectedValue="brown"
        customShow
        onSelect={setAnswer}
      />
    ),
    'Blood group': (modalVisible, closeModal) => (
      <OnSelectModal
        isBloodGroup
        modalVisible={modalVisible}
        closeModal={closeModal}
        modalTitle="Blood group"
        list={BLOOD}
        selectedValue="A-"
        isRightButtonVisible
        rightText="Save"
        onRightButtonClickHandler={setAnswer}
      />
    ),
    '1,000 lines': (visible, close) => (
      <Sheet visible={visible} onClose={close} title="Medicines" scrolls={false}>
        <ChoiceList items={thousandLines} onPress={({ title }) => take(title)} search="Search" />
      </Sheet>
    ),
  };
  return (
    <Specimen name="DateTimePicker, SelectAmountModal, CustomTextInputBoxModal, CustomTextInputModal, OnSelectModal">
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

export default function Forms() {
  const [tab, setTab] = useState(1);
  return (
    <View style={{ gap: RfH(24) }}>
      <Sheets />
      <Fields />
      <Cards />
      <Calendars />
      <Specimen name="SelectionBar">
        <SelectionBar titleList={UNITS} selectedTab={tab} onPress={setTab} />
      </Specimen>
    </View>
  );
}
