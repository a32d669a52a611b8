import '@/shell/activities';
import { getActivityGroupList } from './groups';

const types = [
  { slug: 'sleep', category: 'care' },
  { slug: 'diaper-change', category: 'care' },
  { slug: 'medicine', category: 'health' },
  { slug: 'temperature', category: 'health' },
  { slug: 'growth', category: 'growth' },
  { slug: 'bath-time', category: 'other' },
  { slug: 'other', category: 'other' },
];

test.each([
  [undefined, ['sleep,diaper-change', 'medicine,temperature', 'growth', 'other']],
  ['Tracking', ['diaper-change', 'sleep,medicine,temperature', 'growth', 'bath-time,other']],
  ['calendar', ['medicine']],
])('groups in the mode %s', (mode, groups) => {
  expect(getActivityGroupList(types, mode).map(({ data }) => data.map(({ slug }) => slug).join())).toEqual(groups);
  expect(getActivityGroupList([], mode)).toHaveLength(groups.length);
});
