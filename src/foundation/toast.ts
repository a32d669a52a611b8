import { observable } from '@/platform/observable';

export interface Toast {
  text1?: string;
  text2?: string;
}

const SHOWN_FOR = 3000;
let timer: ReturnType<typeof setTimeout>;

export const toast = observable<Toast | undefined>(undefined);

/** A short confirmation near the foot of the screen, gone by itself. */
export function showToast(message: Toast) {
  clearTimeout(timer);
  toast.set(message);
  timer = setTimeout(() => toast.set(undefined), SHOWN_FOR);
}
