import { useState } from 'react';
import { Keyboard, Platform } from 'react-native';
import { localize } from '@/foundation/texts';
import { focusField } from './CustomTextInput';

/** The key of the sentence that says what is wrong with a field. */
type Problems<Name extends string> = Partial<Record<Name, string>>;

export type FormState<Name extends string> = ReturnType<typeof useForm<Name>>;

/** Texts of a form by name. What is worth keeping until it is stored is written with `usePageForm`. */
export function useForm<Name extends string>(
  form: string,
  initial: Record<Name, string>,
  problemsOf: (values: Record<Name, string>) => Problems<Name>,
) {
  const [values, setValues] = useState(initial);
  const change = (changes: Partial<Record<Name, string>>) => setValues((current) => ({ ...current, ...changes }));
  return useFields(form, values, change, problemsOf);
}

/** The fields of such a form, wherever its texts are held. Nothing is called wrong before the first try to send it. */
export function useFields<Name extends string>(
  form: string,
  values: Record<Name, string>,
  change: (changes: Partial<Record<Name, string>>) => void,
  problemsOf: (values: Record<Name, string>) => Problems<Name>,
) {
  const [submitted, setSubmitted] = useState(false);
  const [refusal, setRefusal] = useState<{ name: Name; value: string; text: string }>();
  const refused = refusal && refusal.value === values[refusal.name] ? refusal : undefined;
  const problems = problemsOf(values);
  const keyOf = (name: string) => `${form}-${name}`;

  const set = (name: Name, text: string) => change({ [name]: text } as Partial<Record<Name, string>>);
  return {
    values,
    set,
    /** The properties of its `CustomTextInput`; the return key goes on to the next one. */
    field(name: Name, next?: Name) {
      const problem = refused?.name === name ? refused.text : submitted ? problems[name] : undefined;
      return {
        refKey: keyOf(name),
        next: next && keyOf(next),
        value: values[name],
        onChangeText: (text: string) => set(name, text),
        error: problem && localize(problem),
        blurOnSubmit: false, // a wrong field keeps the focus
      };
    },
    /** What the server has against a field, a key or a sentence of its own, stands there until the field is changed. */
    refuse(name: Name, text: string) {
      setRefusal({ name, value: values[name], text });
      focusField(keyOf(name));
    },
    refused: refused?.name,
    focus: (name: Name) => focusField(keyOf(name)),
    /** True when it may be sent; otherwise the first wrong field has the focus. */
    submit() {
      const wrong = Object.keys(values).find((name) => problems[name as Name]);
      setRefusal(undefined);
      setSubmitted(!!wrong); // a field that comes next begins without a reproach
      if (wrong) focusField(keyOf(wrong));
      else if (Platform.OS !== 'web') Keyboard.dismiss(); // a browser keeps the focus for whoever is refused
      return !wrong;
    },
  };
}
