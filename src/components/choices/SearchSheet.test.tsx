import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { fakeClock } from '../dates/clockFake';
import { useSearchText } from '../entries/useSearchText';
import type { Found } from './FoundList';
import { SearchSheet } from './SearchSheet';

fakeClock();

const asked = jest.fn();
const pick = jest.fn();
const add = jest.fn();

function Search({ found }: { found: Found<{ id: string; name: string }> }) {
  const [text, setText] = useState('');
  const wanted = useSearchText(text);
  if (wanted) asked(wanted);
  return (
    <SearchSheet
      visible
      title="Choose a doctor"
      onClose={() => {}}
      text={text}
      onChangeText={setText}
      found={found}
      row={({ name }) => ({ title: name, note: 'Pune' })}
      keyOf={({ id }) => id}
      onPick={pick}
      own={{ title: `Add ${text}`, onPress: () => add(text) }}
    />
  );
}

test('asks when the typing pauses, and offers what was found or a new entry', () => {
  const { rerender } = render(<Search found={{ items: [], isLoading: true }} />);
  act(() => jest.advanceTimersByTime(1000));
  const type = (text: string) => fireEvent.changeText(screen.getByRole('searchbox'), text);
  type('ra');
  act(() => jest.advanceTimersByTime(1000));
  type('rao');
  type('rao s');
  expect(asked).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1000));
  expect(new Set(asked.mock.calls.flat())).toEqual(new Set(['rao s']));
  expect(screen.queryByText('Add rao s')).toBeNull(); // not before one knows that it isn't there

  rerender(<Search found={{ items: [{ id: '1', name: 'Dr. Rao' }] }} />);
  fireEvent.press(screen.getByRole('button', { name: 'Dr. Rao, Pune' }));
  expect(pick).toHaveBeenCalledWith({ id: '1', name: 'Dr. Rao' });
  fireEvent.press(screen.getByText('Add rao s'));
  expect(add).toHaveBeenCalledWith('rao s');
});

test('a search that failed says so and can be tried again', () => {
  const reload = jest.fn();
  render(<Search found={{ items: [], hasFailed: true, reload }} />);
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByText('Try again'));
  expect(reload).toHaveBeenCalled();
  expect(screen.queryByText(/Nothing found/)).toBeNull();
});
