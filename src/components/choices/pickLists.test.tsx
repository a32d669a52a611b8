import '@/shell/firstTexts';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { addTexts } from '@/foundation/texts';
import { alerts } from '@/platform/alert';
import { fakeClock } from '../dates/clockFake';
import { texts } from '../texts';
import { OnSelectModal } from './OnSelectModal';
import { TimeList } from './TimeList';

addTexts(texts);

const press = (role: 'button' | 'radio' | 'checkbox', name: string | RegExp) =>
  fireEvent.press(screen.getByRole(role, { name }));

fakeClock();

const items = ['in_arms', 'on-own-bed', 'nursing'].map((title) => ({ title, value: title }));

test('a row opens its list, hands over what is taken and says it', () => {
  const onSelect = jest.fn();
  render(<TimeList rows={[{ key: 'place', label: 'Place', one: { items, value: 'in_arms', onSelect } }]} />);
  press('button', 'Place, In arms');
  press('radio', 'On own bed');
  expect(onSelect).toHaveBeenCalledWith(items[1]);
});

test('the search looks in the titles from two letters on', () => {
  render(<OnSelectModal visible onClose={jest.fn()} onSelect={jest.fn()} items={items} search="Search" />);
  const search = screen.getByPlaceholderText('Search');
  fireEvent.changeText(search, 'n');
  expect(screen.getAllByRole('radio')).toHaveLength(3);
  fireEvent.changeText(search, 'OWN BED '); // as keyboards complete it
  expect(screen.getAllByRole('radio')).toHaveLength(1);
});

function Symptoms({ report }: { report: (values: string[]) => void }) {
  const [values, setValues] = useState(['cough']);
  const onChange = (next: string[]) => {
    setValues(next);
    report(next);
  };
  const names = ['cough', 'runny-nose', 'rash'].map((name) => ({ value: name, title: name }));
  const several = { items: names, values, onChange, most: 2 };
  return <TimeList rows={[{ key: 'symptoms', label: 'Symptoms', several }]} />;
}

test('several values follow each tap, up to the limit', () => {
  const report = jest.fn();
  render(<Symptoms report={report} />);
  press('button', /^Symptoms/);
  press('checkbox', 'Runny nose');
  expect(report).toHaveBeenLastCalledWith(['cough', 'runny-nose']);
  press('checkbox', 'Rash');
  expect(alerts.current()?.title).toBe('Choose up to 2.');
  press('checkbox', 'Cough');
  press('checkbox', 'Runny nose');
  expect(report).toHaveBeenLastCalledWith([]);
});

test('a list that could not be loaded can be asked for again', () => {
  const onRetry = jest.fn();
  const several = { onRetry, values: [], onChange: jest.fn() };
  const one = { onRetry, onSelect: jest.fn() };
  for (const answers of [{ several }, { one }]) {
    const { unmount } = render(<TimeList rows={[{ key: 'symptoms', label: 'Symptoms', ...answers }]} />);
    press('button', /^Symptoms/);
    press('button', 'Try again');
    expect(onRetry).toHaveBeenCalledTimes(1);
    onRetry.mockClear();
    unmount();
  }
});
