import { emailProblem, passwordRules, passwordStrength } from './rules';

test.each([
  ['Abcdef1.', 'Abcdef1.', undefined, undefined],
  ['Abcde1.', 'Abcde1.', 'validation.mustContainEightCharacter', 'validation.mustContainEightCharacter'],
  ['Abcdefg1-', 'Abcdefg1-', 'validation.mustContainEightCharacter', 'validation.mustContainEightCharacter'],
  ['पासवर्ड Aa1!', 'पासवर्ड Aa1!', undefined, undefined],
  ['Abcdef1!', 'ABcdef1!', undefined, 'validation.passwordsMustMatch'],
  ['Abcdef1!', 'short', undefined, 'validation.mustContainEightCharacter'],
  ['', '', 'validation.pleaseProvidePassword', 'validation.pleaseProvideConfirmPassword'],
])('a new password and its repetition: "%s", "%s"', (password, confirmPassword, first, second) => {
  expect(passwordRules({ password, confirmPassword })).toEqual({ password: first, confirmPassword: second });
});

test.each([
  ['aaaaaaaaaaaaaaaa', 'Too weak'],
  ['12345678', 'Too weak'],
  ['sunflower', 'Weak'],
  ['Abcdef1!', 'Weak'],
  ['Bear1!aZ', 'Medium'],
  ['Xk3!moonBear', 'Strong'],
])('%s is %s', (password, level) => {
  expect(passwordStrength(password)).toBe(level);
});

test.each([
  ['', 'validation.pleaseProvideEmail'],
  ['ana@example', 'validation.pleaseProvideAValidEmailAddress'],
  ['ana@example.org', undefined],
])('the address "%s"', (email, problem) => {
  expect(emailProblem(email)).toBe(problem);
});
