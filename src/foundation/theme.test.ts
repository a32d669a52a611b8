import { colors, getColorWithOpacity } from './theme';

test.each([
  ['#303136', 0.6, 'rgba(48, 49, 54, 0.6)'],
  [colors.primary, undefined, 'rgba(81, 67, 217, 1)'],
  ['rgba(52, 52, 52, 0)', 0.5, 'rgba(52, 52, 52, 0.5)'],
  ['#5143D980', 1, 'rgba(81, 67, 217, 1)'],
  ['#DDD', 0.1, 'rgba(221, 221, 221, 0.1)'],
  ['green', 0.2, 'rgba(0, 128, 0, 0.2)'],
  ['no colour', 0.2, colors.transparent],
  [undefined as unknown as string, 0.2, colors.transparent],
])('%s at %s', (colour, opacity, expected) => {
  expect(getColorWithOpacity(colour, opacity)).toBe(expected);
});

test('with large letters a long word takes more than its share, on phones too', () => {
  jest.isolateModules(() => {
    jest.doMock('@/platform/letters', () => ({ letterSize: 1.5 }));
    const { SHARE } = require('./theme');
    expect(SHARE).toEqual({ flexGrow: 1, flexShrink: 1, flexBasis: 'auto' }); // with `flex` phones would ignore the last one
  });
});
