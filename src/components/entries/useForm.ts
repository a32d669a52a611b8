import { useState } from 'react';
import { Keyboard, Platform } from 'react-native';
import { localize } from '@/foundation/texts';
import { focusField } from './CustomTextInput';

/** The key of the sentence that says what is wrong with a field. */
type Problems<Name extends string> = Partial<Record<Name, string>>;

export type FormState<Name extends string> = ReturnType<typeof useForm<Name>>;

/** Texts of a form by name. Nothing is called wrong before the first try to send it. */
export function useForm<Name extends string>(
  form: string,
  initial: Record<Name, string>,
  problemsOf: (values: Record<Name, string>) => Problems<Name>,
) {
  const [values, setValues] = useState(initial);
  const [submitted, setSubmitted] = useState(false);
  const problems = problemsOf(values);
  const keyOf = (name: string) => `${form}-${name}`;

  const set = (name: Name, text: string) => setValues((current) => ({ ...current, [name]: text }));
  return {
    values,
    set,
    /** The properties of its `CustomTextInput`; the return key goes on to the next one. */
    field: (name: Name, next?: Name) => ({
      refKey: keyOf(name),
      next: next && keyOf(next),
      value: values[name],
      onChangeText: (text: string) => set(name, text),
      error: submitted && problems[name] ? localize(problems[name]) : undefined,
      blurOnSubmit: false, // a wrong field keeps the focus
    }),
    focus: (name: Name) => focusField(keyOf(name)),
    /** True when it may be sent; otherwise the first wrong field has the focus. */
    submit() {
      const wrong = Object.keys(values).find((name) => problems[name as Name]);
      setSubmitted(!!wrong); // a field that comes next begins without a reproach
      if (wrong) focusField(keyOf(wrong));
      else if (Platform.OS !== 'web') Keyboard.dismiss(); // a browser keeps the focus for whoever is refused
      return !wrong;
    },
  };
}
