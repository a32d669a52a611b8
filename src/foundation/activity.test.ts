import '@/shell/activities';
import { alerts } from '@/platform/alert';
import {
  activityTypeColorCode,
  babyGenderAndGenderIconByGenderValue,
  checkForEnableActivities,
  checkPrimaryOrGuardian,
  isUserEditDeleteActivity,
} from './activity';
import { colors } from './theme';

const type = (slug: string, category = 'care', active = true) => ({ slug, category, active });
const types = [type('sleep'), type('diaper-change')];

test('the diaper has one colour under both its names, the unknown a colour too', () => {
  expect([activityTypeColorCode('diaper'), activityTypeColorCode('diaper-change')]).toEqual([
    colors.yellowish,
    colors.yellowish,
  ]);
  expect([activityTypeColorCode('my-own'), activityTypeColorCode()]).toEqual([colors.royalIndigo, colors.royalIndigo]);
});

test.each([
  ['primary', { createdBy: { id: 9 } }, true],
  ['caregiver', { createdBy: { id: 9 } }, false],
  ['guardian', { createdBy: { id: 9 } }, false],
  ['caregiver', { createdBy: { id: 1 } }, true],
  ['caregiver', { details: { createdById: 1 } }, true],
  ['caregiver', {}, true],
])('%s may change %j: %s', (accessType, record, may) => {
  expect(isUserEditDeleteActivity({ accessType }, { id: 1 }, record)).toBe(may);
});

test('nobody has rights without an access', () => {
  expect([checkPrimaryOrGuardian(undefined), checkPrimaryOrGuardian({ accessType: 'guardian' })]).toEqual([
    false,
    true,
  ]);
  expect(isUserEditDeleteActivity(undefined, {}, { createdBy: {} })).toBe(false);
});

test('a form offers to switch its activity on, once the list is there', () => {
  const navigation = { navigate: jest.fn(), goBack: jest.fn() };
  const off = [{ ...type('diaper-change'), active: false, title: 'Diaper change' }];
  expect(checkForEnableActivities([], 'diaper', navigation)).toBe(false);
  expect(checkForEnableActivities(types, 'diaper', navigation)).toBe(false);
  expect(alerts.current()).toBeUndefined();
  const mia = { id: 'mia', accessType: 'guardian' };
  expect(checkForEnableActivities(off, 'diaper', navigation, mia)).toBe(true);
  expect(alerts.current()?.message).toContain('Diaper change');
  alerts.current()!.buttons[0]!.onPress!();
  expect(navigation.navigate).toHaveBeenCalledWith('Tracking', { babyDetails: mia });

  alerts.close(alerts.current()!);
  checkForEnableActivities(off, 'diaper', navigation, { accessType: 'caregiver' });
  expect(alerts.current()?.buttons.map(({ text }) => text)).toEqual(['OK']); // only the parents can
});

test('a name is for girls, boys or both', () => {
  const genders = [0, 1, 2, undefined].map((code) => babyGenderAndGenderIconByGenderValue(code).gender);
  expect(genders).toEqual(['Unisex', 'Girl', 'Boy', 'Boy']);
});
