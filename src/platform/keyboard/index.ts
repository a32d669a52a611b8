/** Phones make room by themselves: see `KeyboardAvoidingView`. */
export const useCovered = () => 0;
