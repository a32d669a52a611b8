import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { CustomImage, initialsOf } from './CustomImage';

const picture = () => screen.UNSAFE_getByType(Image).props;
const isWaiting = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length > 0;

test('a photo that fails gives way to the first letters of its name, until there is a new one', () => {
  const { rerender } = render(<CustomImage image="https://example.org/old.jpg" name="Mia" spinner />);
  act(() => picture().onLoadStart());
  expect(isWaiting()).toBe(true);
  act(() => picture().onError());
  expect(screen.getByText('Mi')).toBeTruthy();
  rerender(<CustomImage image="https://example.org/new.jpg" name="Mia" />);
  expect(picture().source).toEqual({ uri: 'https://example.org/new.jpg' });
});

test.each([
  ['Ana Maria Roy', 'AM'],
  ['श्रेया', 'श्रे'],
  ['', ''],
])('%j is shortened to %j', (name, letters) => expect(initialsOf(name)).toBe(letters));

test("the app's own pictures are there at once; without any the placeholder is", () => {
  const { rerender } = render(<CustomImage image={images.home as number} spinner />);
  act(() => picture().onLoadStart());
  expect(isWaiting()).toBe(false);
  rerender(<CustomImage image="" placeholder={images.noImage} name="Mia" />);
  expect(picture().source).toBe(images.noImage);
});

test('a picture without a height is as high as its shape asks for', () => {
  render(<CustomImage image="https://example.org/banner.png" width={300} ratio={2} />);
  const shape = () => StyleSheet.flatten((screen.toJSON() as any).props.style);
  expect(shape()).toMatchObject({ width: 300, aspectRatio: 2 });
  act(() => picture().onLoad({ source: { width: 1200, height: 400 } }));
  expect(shape()).toMatchObject({ width: 300, aspectRatio: 3 });
});
