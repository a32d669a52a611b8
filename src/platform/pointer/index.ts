import type { UsePointer } from './types';

/** Phones have neither wheel nor keys. */
export const usePointer: UsePointer = () => {};
