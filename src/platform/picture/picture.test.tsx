import { render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Image as PlainImage, Platform, type View } from 'react-native';
import { Captured } from '@/platform/capture/Captured';
import { Picture } from '.';

const photo = <Picture source={{ uri: 'https://x/mia.jpg' }} contentFit="cover" />;

test.each(['android', 'ios'] as const)(
  'on %s a picture that goes into a file is one that can be drawn there',
  (phone) => {
    jest.replaceProperty(Platform, 'OS', phone);
    render(<Captured ref={createRef<View>()}>{photo}</Captured>);
    expect(screen.UNSAFE_queryAllByType(PlainImage)).toHaveLength(phone === 'android' ? 1 : 0);
    screen.rerender(
      <Captured ref={createRef<View>()}>
        <Picture source={1} />
      </Captured>,
    );
    expect(screen.UNSAFE_queryAllByType(PlainImage)).toHaveLength(0); // it knows no SVG
    screen.rerender(photo);
    expect(screen.UNSAFE_queryAllByType(PlainImage)).toHaveLength(0);
  },
);
