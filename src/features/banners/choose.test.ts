import type { AccessType } from '@contract/codes';
import type { Banner } from '@contract/content';
import { forHomeTop, isShownIn, selectBanners } from './choose';

const banner = (slug: string, fields: object = {}) =>
  ({ slug, screen: 'more', placement: 'top_banner', order: 1, payload: {}, ...fields }) as Banner;
const slugs = (banners: Banner[]) => banners.map(({ slug }) => slug);

test('a place shows its own banners in their order; equal ones as they came', () => {
  const all = [
    banner('c', { order: 2 }),
    banner('a'),
    banner('b'),
    banner('x', { screen: 'recipe_dashboard' }),
    banner('y', { placement: 'mid_banner' }),
  ];
  expect(slugs(selectBanners(all, 'more', 'top_banner'))).toEqual(['a', 'b', 'c']);
});

const now = new Date('2026-03-10T12:00:00Z');
const top = [
  banner('choose', { payload: { screen: 'activity_configuration' } }),
  banner('start_tracking'),
  banner('family', { payload: { screen: 'family_caregiver' } }),
  banner('season', { metaData: { festive_banner: true } }),
];
const onDay = (createdDate: string, accessType: AccessType = 'primary') => ({ id: 'mia', createdDate, accessType });

test.each([
  ['a new baby with few records', { baby: onDay('2026-03-04T12:00:00Z') }, ['choose', 'start_tracking', 'family']],
  ['after seven days', { baby: onDay('2026-03-03T12:00:00Z') }, ['start_tracking', 'family']],
  ['once the activities are chosen', { configured: ['mia'] }, ['start_tracking', 'family']],
  ['with some records', { hasFewRecords: false }, ['choose', 'family']],
  ['for those who may not invite', { baby: onDay('2026-03-04T12:00:00Z', 'guardian') }, ['choose', 'start_tracking']],
  [
    'for those who choose nothing for the family',
    { baby: onDay('2026-03-04T12:00:00Z', 'caregiver') },
    ['start_tracking'],
  ],
  ['in the season', { isFestive: true }, ['season']],
])('top of the home screen: %s', (_, changes, expected) => {
  const usual = { baby: onDay(now.toISOString()), configured: [], hasFewRecords: true, isFestive: false, now };
  expect(slugs(forHomeTop(top, { ...usual, ...changes }))).toEqual(expected);
});

test.each([
  ['2026-03-10T12:00:00Z', undefined, true],
  ['2026-03-10T11:59:00Z', undefined, false],
  ['2026-04-01T00:00:00Z', [], true],
  ['2026-04-01T00:00:00Z', ['IN', 'NP'], true],
  ['2026-04-01T00:00:00Z', ['US'], false],
])('a header until %s for %j', (expiryDate, countries, expected) => {
  expect(isShownIn(banner('header', { expiryDate, metaData: { countries } }), 'IN', now)).toBe(expected);
});
