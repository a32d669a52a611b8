import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { addTexts } from '@/foundation/texts';
import { fakeClock } from '../dates/clockFake';
import { texts } from '../firstTexts';
import { CustomHeader } from './CustomHeader';

addTexts(texts);

fakeClock();

const mockListeners: (() => boolean)[] = [];
jest.mock('@/platform/back', () => ({
  ...jest.requireActual('@/platform/back'),
  onBackKey: (listener: () => boolean) => {
    mockListeners.unshift(listener);
    return () => mockListeners.splice(mockListeners.indexOf(listener), 1);
  },
}));
const pressBackKey = () => mockListeners.some((listener) => listener());

const screenAround = (focused: boolean) =>
  ({
    isFocused: () => focused,
    addListener: () => () => {},
    canGoBack: () => true,
    goBack: jest.fn(),
    navigate: jest.fn(),
  }) as any;

test('the back key goes to the screen in front, not to the header that was drawn last', () => {
  const [front, hidden] = [screenAround(true), screenAround(false)];
  const discard = jest.fn();
  render(
    <>
      <NavigationContext value={front}>
        <CustomHeader titleText="Front" isBackButtonVisible={false} />
      </NavigationContext>
      <NavigationContext value={hidden}>
        <CustomHeader titleText="Hidden tab" onBackPressHandler={discard} />
      </NavigationContext>
    </>,
  );
  expect(pressBackKey()).toBe(true);
  expect(front.goBack).toHaveBeenCalledTimes(1);
  expect(discard).not.toHaveBeenCalled();
});

test('an own back action replaces going back, with its latest version', () => {
  const around = screenAround(true);
  const [earlier, latest] = [jest.fn(), jest.fn()];
  const header = (onBack: () => void) => (
    <NavigationContext value={around}>
      <CustomHeader titleText="Form" onBackPressHandler={onBack} />
    </NavigationContext>
  );
  render(header(earlier)).rerender(header(latest));
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  pressBackKey();
  expect(latest).toHaveBeenCalledTimes(2);
  expect(earlier).not.toHaveBeenCalled();
  expect(around.goBack).not.toHaveBeenCalled();
});

test('the menu closes, then runs the option or opens its questions', () => {
  const around = screenAround(true);
  const edit = jest.fn();
  render(
    <NavigationContext value={around}>
      <CustomHeader
        titleText="Sleep"
        dataForMoreOption={[
          { title: 'Edit', icon: 'pencil', onPress: edit },
          { title: 'Help', icon: 'help', faq: { module: 'activity' } },
        ]}
      />
    </NavigationContext>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'More options' }));
  fireEvent.press(screen.getByText('Edit'));
  expect(edit).toHaveBeenCalled();
  expect(around.navigate).not.toHaveBeenCalled();
  act(() => jest.runAllTimers()); // a menu on its way out takes no press
  fireEvent.press(screen.getByRole('button', { name: 'More options' }));
  fireEvent.press(screen.getByText('Help'));
  expect(around.navigate).toHaveBeenCalledWith('FaqList', { module: 'activity', subModule: '' });
});
