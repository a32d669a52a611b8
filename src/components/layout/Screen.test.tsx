import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Screen } from './Screen';
import { OverTabBar } from './tabBar';

/** What the views around it leave free below it, each by the last padding that is written to it. */
function roomBelow(text: string) {
  let room = 0;
  for (let view = screen.getByText(text).parent; view; view = view.parent) {
    if (typeof view.type === 'string')
      room += Number(StyleSheet.flatten<ViewStyle>(view.props.style)?.paddingBottom ?? 0);
  }
  return room;
}

test.each([
  ['above the bar of the phone', false, 34],
  ['right above the tabs, which leave room for that bar', true, 0],
])('a page ends %s', (_, isOverTabs, expected) => {
  render(
    <OverTabBar value={isOverTabs}>
      <Screen scrolls={false}>
        <Text>The end</Text>
      </Screen>
    </OverTabBar>,
  );
  expect(roomBelow('The end')).toBe(expected);
});

test('it ends above an open keyboard, not higher and not lower', async () => {
  render(
    <Screen scrolls={false}>
      <Text>The end</Text>
    </Screen>,
  );
  const layout = { x: 0, y: 0, width: 390, height: 844 };
  fireEvent(screen.getByText('The end'), 'layout', { persist() {}, nativeEvent: { layout } });
  const opening = Platform.OS === 'ios' ? 'keyboardWillShow' : 'keyboardDidShow';
  await act(async () => DeviceEventEmitter.emit(opening, { endCoordinates: { screenY: 544, height: 300 } }));
  expect(roomBelow('The end')).toBe(300);
});
