import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollView, Text } from 'react-native';
import { SCREEN_WIDTH } from '@/foundation/theme';
import { Pager, type PagerHandle } from './Pager';

test('a page that is turned counts at once, so that a quick second press leads on; a swipe is followed', () => {
  const pager = createRef<PagerHandle>();
  const seen = jest.fn();
  render(
    <Pager ref={pager} onPage={seen} pages={['One', 'Two', 'Three'].map((word) => <Text key={word}>{word}</Text>)} />,
  );
  const strip = screen.UNSAFE_getByType(ScrollView);
  const scroll = (pages: number) =>
    fireEvent.scroll(strip, { nativeEvent: { contentOffset: { x: pages * SCREEN_WIDTH, y: 0 } } });
  act(() => pager.current!.turnTo(1));
  expect(seen.mock.calls).toEqual([[1]]);
  for (const place of [0.2, 0.4, 1]) scroll(place);
  expect(seen.mock.calls).toEqual([[1]]);
  scroll(2);
  expect(seen.mock.calls).toEqual([[1], [2]]);
});
