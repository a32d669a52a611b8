import type { RefObject } from 'react';
import { Keyboard, Platform, type ScrollView, TextInput } from 'react-native';

/** Phones make room by themselves: see `AboveKeyboard`. */
export const useCovered = () => 0;

/** Somebody is in the middle of a word. */
export const isTyping = () => Keyboard.isVisible();

/** Between a field and the end of what the keyboard leaves free. */
const BELOW = 16;

/** Android scrolls to the field by itself when there is less room; an iPhone leaves it out of sight. */
export function keepFieldInSight(list: RefObject<ScrollView | null>) {
  if (Platform.OS !== 'ios') return () => {};
  const watch = Keyboard.addListener('keyboardDidShow', () => {
    const view = list.current as unknown as Element | null;
    const field = TextInput.State.currentlyFocusedInput() as unknown as Element | null;
    if (!field || !view?.contains(field)) return;
    const hidden = field.getBoundingClientRect().bottom + BELOW - view.getBoundingClientRect().bottom;
    if (hidden > 0) list.current?.scrollTo({ y: view.scrollTop + hidden });
  });
  return () => watch.remove();
}
