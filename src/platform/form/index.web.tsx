import type { FormProps } from './types';

/** Password managers look for a form, and for the name that a password belongs to. */
export const Form = ({ children, username }: FormProps) => (
  <form style={{ display: 'contents' }} onSubmit={(event) => event.preventDefault()}>
    {username && <input type="text" autoComplete="username" value={username} readOnly hidden />}
    {children}
  </form>
);
