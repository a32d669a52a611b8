import type { FormProps } from './types';

export const Form = ({ children }: FormProps) => children;
