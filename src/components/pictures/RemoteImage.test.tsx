import { act, render } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { RemoteImage } from './RemoteImage';

test('a picture is measured unseen, then as high as its shape asks for', () => {
  const view = render(<RemoteImage uri="https://example.org/banner.png" desiredWidth={300} />);
  const picture = view.UNSAFE_getByType(Image);
  const { width, height, opacity } = StyleSheet.flatten(picture.props.style);
  expect(Number(width) * Number(height)).toBeGreaterThan(0); // phones load nothing into an empty box
  expect(opacity).toBe(0);
  act(() => picture.props.onLoad({ source: { width: 1200, height: 400 } }));
  expect(StyleSheet.flatten((view.toJSON() as any).props.style)).toMatchObject({ width: 300, height: 100 });
});
