import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { CustomImage } from './CustomImage';

const picture = () => screen.UNSAFE_getByType(Image).props;
const isWaiting = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length > 0;

test('a photo that fails gives way to the first letters of its name, until there is a new one', () => {
  const { rerender } = render(<CustomImage image="https://example.org/old.jpg" initialText="Mia" />);
  act(() => picture().onLoadStart());
  expect(isWaiting()).toBe(true);
  act(() => picture().onError());
  expect(screen.getByText('Mi')).toBeTruthy();
  rerender(<CustomImage image="https://example.org/new.jpg" initialText="Mia" />);
  expect(picture().source).toEqual({ uri: 'https://example.org/new.jpg' });
});

test("the app's own pictures are there at once; nothing is shown as an empty frame", () => {
  const { rerender } = render(<CustomImage image={images.home as number} />);
  act(() => picture().onLoadStart());
  expect(isWaiting()).toBe(false);
  rerender(<CustomImage image="" />);
  expect(picture().source).toBe(images.noImage);
});

test('a size, margin or tint in the style counts for the whole box', () => {
  render(<CustomImage image="https://example.org/a.jpg" style={{ width: 80, marginTop: 9, tintColor: 'red' }} />);
  const box = screen.toJSON() as any;
  expect(StyleSheet.flatten(box.children[0].props.style)).toMatchObject({ width: 80, height: 50, marginTop: 9 });
  expect(picture().tintColor).toBe('red');
});
