import '@/shell/activities';
import { render } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Path } from 'react-native-svg';
import { colors, getColorWithOpacity } from '@/foundation/theme';
import { ActivityIcon, type ActivityItem, activityIconSection, Drawing, drawingOf } from './activityIcons';

test.each<[ActivityItem, string | undefined, string]>([
  [{ activityType: 'feeding', feeding: { feedType: 'nursing' } }, 'FeedingNursing', colors.bluishCyan],
  [{ activityType: 'feeding', otherActivityType: 'bottle' }, 'FeedingBottle', colors.parisGreen],
  [{ activityType: 'feeding' }, 'Feeding', colors.parisGreen],
  [{ activityType: 'diaper', otherActivityType: 'wet' }, 'DiaperWet', colors.aquaBreeze],
  [{ activityType: 'diaper-change', diaper: { type: 'wet' } }, 'DiaperWet', colors.yellowish],
  [{ activityType: 'other', otherActivityType: 'bath-time' }, 'OtherBathtime', colors.tiffanyBlue],
  [{ activityType: 'other', otherActivityType: 'piano' }, 'Other', colors.royalIndigo],
  [{ activityType: 'other', otherActivityType: 'constructor' }, 'Other', colors.royalIndigo],
  [{ activityType: 'more' }, 'Other', colors.royalIndigo],
  [{ activityType: 'ask' }, undefined, colors.royalIndigo],
  [{}, undefined, colors.royalIndigo],
])('%j is drawn as %s', (item, name, tile) => {
  expect(drawingOf(item)).toBe(name);
  const view = render(<ActivityIcon item={item} bgOpacity={0.1} />).toJSON() as unknown as { props: { style: object } };
  expect(StyleSheet.flatten(view.props.style)).toMatchObject({ backgroundColor: getColorWithOpacity(tile, 0.1) });
});

test('a given colour paints every part and leaves the lines as faint as they were', () => {
  const { UNSAFE_getByType } = render(<Drawing name="Calendar" imageColor="#ff0000" />);
  expect(UNSAFE_getByType(Path).props).toMatchObject({ stroke: '#ff0000', strokeOpacity: 0.6 });
});

test.each([
  ['on its own colour', {}, colors.white],
  ['on a faint tile', { bgOpacity: 0.2 }, colors.dusk],
  ['on a colour that is faint already', { backgroundColor: getColorWithOpacity(colors.dusk, 0.2) }, colors.dusk],
])('a drawing can be seen %s', (_, look, paint) => {
  const { UNSAFE_getAllByType } = render(<ActivityIcon item={{ activityType: 'sleep' }} {...look} />);
  expect(UNSAFE_getAllByType(Path)[0]!.props.fill).toBe(paint);
});

test('an item of no known activity shows nothing without its tile', () => {
  expect(activityIconSection({ item: { activityType: 'unknown' } })).toBeUndefined();
  expect(render(<ActivityIcon item={{}} isWithBackground={false} />).toJSON()).toBeNull();
});
