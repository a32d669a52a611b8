import type { ReactNode } from 'react';

export interface FormProps {
  children: ReactNode;
  /** Whose password is asked for, where no field of the form says it. */
  username?: string;
}
