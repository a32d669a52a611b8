import type { FormProps } from './types';

/** Password managers look for a form, and for the name that a password belongs to. */
export const Form = ({ children, username, passwordRules = '' }: FormProps) => (
  <form
    style={{ display: 'contents' }}
    onSubmit={(event) => event.preventDefault()}
    ref={(form) => {
      for (const field of form?.querySelectorAll('[autocomplete="new-password"]') ?? []) {
        field.setAttribute('passwordrules', passwordRules);
      }
    }}
  >
    {username && <input type="text" autoComplete="username" value={username} readOnly hidden />}
    {children}
  </form>
);
