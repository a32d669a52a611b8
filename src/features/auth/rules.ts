import { REGEX } from '@/foundation/config';
import { isValidEmail } from '@/foundation/validation';

// Each answers the key of a sentence, or nothing when all is well.

export function emailProblem(email: string) {
  if (!email) return 'validation.pleaseProvideEmail';
  return isValidEmail(email) ? undefined : 'validation.pleaseProvideAValidEmailAddress';
}

export const anyPasswordProblem = (password: string) => (password ? undefined : 'validation.pleaseProvidePassword');

/** The same for password managers, in the words that they know. */
export const PASSWORD_RULES = 'minlength: 8; required: lower; required: upper; required: digit; required: [!@#$%^&*.];';
export const isStrictEnough = (password: string) => REGEX.password.test(password);

/** A new password and its repetition. */
export function passwordRules(
  { password, confirmPassword }: { password: string; confirmPassword: string },
  unconfirmed = 'validation.pleaseProvideConfirmPassword',
) {
  const problem = (text: string, missing: string) =>
    !text ? missing : isStrictEnough(text) ? undefined : 'validation.mustContainEightCharacter';
  return {
    password: problem(password, 'validation.pleaseProvidePassword'),
    confirmPassword:
      problem(confirmPassword, unconfirmed) ??
      (confirmPassword === password ? undefined : 'validation.passwordsMustMatch'),
  };
}

export const LEVELS = ['Too weak', 'Weak', 'Medium', 'Strong'] as const;
export type Level = (typeof LEVELS)[number];

const KINDS: [kind: RegExp, size: number][] = [
  [/[a-z]/, 26],
  [/[A-Z]/, 26],
  [/\d/, 10],
  [/[^a-zA-Z\d]/, 33],
];
/** Bits that a guesser has to find out, from where on a level begins. */
const FROM = [0, 28, 45, 58];

/**
 * How hard it is to guess. Letters that go on in a row, as in "abcd" or "1111", hardly count. What fulfils the rules is
 * taken, so it isn't too weak.
 */
export function passwordStrength(password: string): Level {
  const size = KINDS.reduce((sum, [kind, letters]) => sum + (kind.test(password) ? letters : 0), 0);
  const codes = [...password].map((letter) => letter.codePointAt(0)!);
  const surprising = codes.filter((code, at) => !at || Math.abs(code - codes[at - 1]!) > 1).length;
  const bits = surprising * Math.log2(size || 1);
  const level = FROM.findLastIndex((from) => bits >= from);
  return LEVELS[Math.max(level, Number(isStrictEnough(password)))]!;
}

/** The device keeps under it what a new user tells about themselves, with the address. */
export const OWN_FORM = 'own';
