import { Keyboard } from 'react-native';

/** Phones make room by themselves: see `KeyboardAvoidingView`. */
export const useCovered = () => 0;

/** Somebody is in the middle of a word. */
export const isTyping = () => Keyboard.isVisible();
