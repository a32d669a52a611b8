import type { ReactNode } from 'react';

export interface FormProps {
  children: ReactNode;
  /** Whose password is asked for, where no field of the form says it. */
  username?: string;
  /** What a new password needs, for the managers that make one up. */
  passwordRules?: string;
}
