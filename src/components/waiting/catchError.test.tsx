import '@/shell/texts';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { crashReporter } from '@/platform/crashReporter';
import { catchError } from './catchError';

const Chart = catchError(function Chart(): null {
  throw new Error('no record');
});

test('a broken part shows the error screen, reports itself and leaves the rest alone', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const recordError = jest.spyOn(crashReporter, 'recordError').mockImplementation(() => {});
  const log = jest.spyOn(crashReporter, 'log').mockImplementation(() => {});
  render(
    <>
      <Text>Timeline</Text>
      <Chart />
    </>,
  );
  expect(screen.getByText('We are sorry')).toBeTruthy();
  expect(screen.getByText('Timeline')).toBeTruthy();
  expect(recordError).toHaveBeenCalledWith(new Error('no record'));
  expect(log).toHaveBeenCalledWith(expect.stringContaining('Chart'));
});
