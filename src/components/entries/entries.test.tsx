import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { inputs } from '@/foundation/config';
import { createAppStore } from '@/foundation/store/createAppStore';
import { addTexts } from '@/foundation/texts';
import { fakeClock } from '../dates/clockFake';
import { texts } from '../texts';
import { CustomTextInput } from './CustomTextInput';
import { CustomTextInputBoxModal } from './CustomTextInputBoxModal';
import { PhoneField } from './PhoneField';
import { SelectAmountModal } from './SelectAmountModal';

addTexts(texts);

const press = (role: 'button' | 'radio', name: string) => fireEvent.press(screen.getByRole(role, { name }));
fakeClock();

const units = [
  { id: 1, title: 'ml' },
  { id: 2, title: 'oz' },
];

test.each([
  ['float', '7.50', { amount: '7.50', type: 'oz' }],
  ['int', '7', { amount: 7, type: 'oz' }],
] as const)('an amount in mode %s', (valType, text, answer) => {
  const saveClicked = jest.fn();
  render(<SelectAmountModal modalVisible valType={valType} modalSelectList={units} saveClicked={saveClicked} />);
  const field = screen.getByPlaceholderText('--.--');
  fireEvent.changeText(field, '-5');
  press('button', 'Save');
  expect(saveClicked).not.toHaveBeenCalled();
  expect(screen.getByRole('alert')).toBeTruthy();
  fireEvent.changeText(field, text);
  press('radio', 'oz');
  press('button', 'Save');
  expect(saveClicked).toHaveBeenCalledWith(answer);
});

test('a pair opens with its two parts and gives them back, the first unit first', () => {
  const saveClicked = jest.fn();
  const onTogglePress = jest.fn();
  render(
    <CustomTextInputBoxModal
      modalVisible
      valType="float"
      showDoubleInput="inch"
      showView1OrView2First={2}
      selectedTitle={30}
      toggleValues={[{ key: 'cm' }, { key: 'inch' }]}
      selectedToggleValue={1}
      onTogglePress={onTogglePress}
      saveClicked={saveClicked}
    />,
  );
  expect(screen.getByLabelText('feet').props.value).toBe('2');
  press('button', 'Save');
  expect(saveClicked).toHaveBeenCalledWith('6', '2');
  press('radio', 'cm');
  expect(onTogglePress).toHaveBeenCalledWith(0);
});

test('a field is found by its key while it is there, and the return key goes on to the next', () => {
  const { unmount } = render(
    <>
      <CustomTextInput label="Name" refKey="name" next="email" />
      <CustomTextInput label="E-mail" refKey="email" />
    </>,
  );
  const focus = jest.spyOn(inputs.email!, 'focus');
  fireEvent(screen.getByLabelText('Name'), 'submitEditing');
  expect(focus).toHaveBeenCalled();
  unmount();
  expect(inputs).toEqual({});
});

test('a phone number reports its validity and its country', () => {
  const valid = jest.fn();
  const country = jest.fn();
  const number = jest.fn();
  render(
    <Provider store={createAppStore()}>
      <PhoneField label="Phone" phoneIsValid={valid} onChangeCountry={country} inputValue={number} />
    </Provider>,
  );
  expect(valid).toHaveBeenLastCalledWith(true);
  expect(country).toHaveBeenLastCalledWith({ calling_code: '91' });
  fireEvent.changeText(screen.getByLabelText('Phone'), '98765');
  expect(number).toHaveBeenLastCalledWith('98765');
  expect(valid).toHaveBeenLastCalledWith(false);
  fireEvent.changeText(screen.getByLabelText('Phone'), '+49 30 901820'); // as an address book fills it in
  expect(number).toHaveBeenLastCalledWith('30901820');
  expect(country).toHaveBeenLastCalledWith({ calling_code: '49' });
  expect(valid).toHaveBeenLastCalledWith(true);
  fireEvent.press(screen.getByRole('button', { name: /^Country/ }));
  fireEvent.changeText(screen.getByPlaceholderText('Search for a country'), 'india');
  fireEvent.press(screen.getByRole('radio', { name: 'India, +91' }));
  expect(country).toHaveBeenCalledWith({ cca2: 'IN', name: 'India', callingCode: ['91'] });
});
