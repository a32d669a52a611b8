import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { addTexts } from '@/foundation/texts';
import { alerts } from '@/platform/alert';
import { fakeClock } from '../dates/clockFake';
import { TimeList } from '../dates/TimeList';
import { TimeListWithMultiSelect } from '../dates/TimeListWithMultiSelect';
import { texts } from '../texts';
import { OnSelectModal } from './OnSelectModal';

addTexts(texts);

const press = (role: 'button' | 'radio' | 'checkbox', name: string | RegExp) =>
  fireEvent.press(screen.getByRole(role, { name }));

fakeClock();

const list = ['in_arms', 'on-own-bed', 'nursing'].map((title) => ({ title, value: `place ${title}` }));

test.each([
  [undefined, 'on-own-bed'],
  ['title', list[1]],
])('a row with selectKey %s hands over %j', (selectKey, pick) => {
  const onSelect = jest.fn();
  render(<TimeList data={[{ title: 'Place', placeHolder: 'Select', showSelect: true, list, selectKey, onSelect }]} />);
  press('button', /^Place/);
  press('radio', 'On own bed');
  expect(onSelect).toHaveBeenCalledWith(pick);
});

test('the search looks in the values from two letters on', () => {
  render(<OnSelectModal modalVisible list={list} searchShow />);
  const search = screen.getByPlaceholderText('Search');
  fireEvent.changeText(search, 'n');
  expect(screen.getAllByRole('radio')).toHaveLength(3);
  fireEvent.changeText(search, 'NURS');
  expect(screen.getAllByRole('radio')).toHaveLength(1);
});

test('a blood group is marked first and taken by the button', () => {
  const take = jest.fn();
  const groups = ['A+', 'A-'].map((title) => ({ title, value: title }));
  const button = { isRightButtonVisible: true, rightText: 'Save', onRightButtonClickHandler: take };
  render(<OnSelectModal modalVisible isBloodGroup list={groups} selectedValue="A+" {...button} />);
  press('radio', 'A-');
  expect(take).not.toHaveBeenCalled();
  press('button', 'Save');
  expect(take).toHaveBeenCalledWith('A-');
});

function Symptoms({ report }: { report: (values: string[]) => void }) {
  const [value, setValue] = useState(['cough']);
  const onSelect = (values: string[]) => {
    setValue(values);
    report(values);
  };
  const names = ['cough', 'runny-nose', 'rash'].map((name) => ({ value: name, title: name }));
  const row = { title: 'Symptoms', list: names, value, showSelect: true, multiSelect: true, headerRightVisible: true };
  const limit = { maxItemSelect: 2, maxItemErrorMsg: 'Up to 2' };
  const addNewclick = (added: string[]) => onSelect([...value, ...added]);
  return <TimeListWithMultiSelect isShowAddNew data={[{ ...row, ...limit, onSelect, addNewclick }]} />;
}

test('several values follow each tap, up to the limit; an emptied choice goes over by saving', () => {
  const report = jest.fn();
  render(<Symptoms report={report} />);
  press('button', /^Symptoms/);
  press('checkbox', 'Runny nose');
  expect(report).toHaveBeenLastCalledWith(['cough', 'runny-nose']);
  press('checkbox', 'Rash');
  expect(alerts.current()?.message).toBe('Up to 2');
  expect(report).toHaveBeenLastCalledWith(['cough', 'runny-nose']);
  press('checkbox', 'Cough');
  press('checkbox', 'Runny nose');
  expect(report).toHaveBeenLastCalledWith(['runny-nose']);
  press('button', 'Save');
  expect(report).toHaveBeenLastCalledWith([]);
});

test('a name of one’s own joins the choice and leads back to the list', () => {
  const report = jest.fn();
  render(<Symptoms report={report} />);
  press('button', /^Symptoms/);
  press('button', 'Add new');
  act(() => jest.runAllTimers());
  fireEvent.changeText(screen.getByLabelText('Symptom'), 'hiccups');
  press('button', 'Done');
  act(() => jest.runAllTimers());
  expect(report).toHaveBeenLastCalledWith(['cough', 'hiccups']);
  expect(screen.getByRole('checkbox', { name: 'Rash' })).toBeTruthy();
});
