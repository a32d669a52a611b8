import { getCountryDataByPhoneCode, getPhoneNumberWithSplit } from './phone';

test.each([
  ['+91-9876543210', 'IN', '+91', '9876543210'],
  ['+1-2025550123', 'US', '+1', '2025550123'],
  ['+44-', 'GB', '+44', ''],
  ['+919876543210', 'IN', '+91', '9876543210'],
])('%s belongs to %s', (phone, code, dial_code, national) => {
  expect(getCountryDataByPhoneCode(phone)).toEqual({ code, dial_code });
  expect(getPhoneNumberWithSplit(phone)).toBe(national);
});
