import { changeLanguage } from '@/foundation/texts';
import { dobRequest } from './dobRequest';

test('the support reads a date of birth in one form, whatever language the parent speaks', () => {
  changeLanguage('hi');
  expect(dobRequest('Mia', new Date(2024, 2, 5, 9, 30).toISOString())).toBe(
    'Please update date of birth for my child as per below details:\n\nName:\u00a0Mia \nDOB:\u00a005-Mar-2024, 09:30 am ',
  );
});
