/*
 * Checks that one alert's buttons appear in a fixed order and that answering it brings up the next
 * one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { alertBox } from '@/foundation/helpers';
import { AlertHost } from './AlertHost';

test('alerts wait for each other and answer in the order positive, middle, negative', () => {
  const answers: string[] = [];
  render(<AlertHost />);
  act(() => {
    alertBox('First', 'Question', {
      negativeText: 'No',
      middleText: 'Later',
      positiveText: 'Yes',
      onMiddleClick: () => answers.push('later'),
    });
    alertBox('Second');
  });
  expect(screen.getAllByRole('button').map((button) => button.props.accessibilityLabel)).toEqual([
    'Yes',
    'Later',
    'No',
  ]);
  // Both alerts were raised in the same `act`, so the second one has to be waiting here; pressing
  // a button of the first lets it through.
  expect(screen.queryByText('Second')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Later' }));
  expect(answers).toEqual(['later']);
  expect(screen.getByText('Second')).toBeTruthy();
});
