import type { Baby } from '@contract/types';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useSelector } from 'react-redux';
import type { FileRecord } from '@/foundation/app/routines';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import {
  type BabyFormMode,
  type BirthField,
  type BirthValues,
  birthValues,
  checkBirth,
  missingIn,
  PRETERM_QUESTION,
} from './birth';

export type BabyFormState = ReturnType<typeof useBabyForm>;

/** What was told before, and not sent. */
export interface BabyAnswers {
  values?: BirthValues;
  photo?: FileRecord;
}

/** What a parent tells about a baby: `BabyForm` draws it on one page, `babySlides` one question at a time. */
export function useBabyForm(mode: BabyFormMode, baby?: Baby, told: BabyAnswers = {}) {
  const units = useSelector(defaultUnitsSelector);
  const [values, setValues] = useState(() => ({ ...birthValues(units, baby), ...told.values }));
  const [photo, setPhoto] = useState(told.photo);
  const [isUploading, setUploading] = useState(false);
  const [isSubmitted, setSubmitted] = useState(false);
  /** The question whose sheet is open. */
  const [asked, ask] = useState<BirthField>();
  const missing = missingIn(values, mode);
  const set = (changes: Partial<BirthValues>) => setValues((current) => ({ ...current, ...changes }));

  function isPossible(field?: BirthField) {
    const doubt = checkBirth(values, field);
    if (!doubt) return true;
    const text = localize(doubt.text, doubt.values);
    if (doubt.text !== PRETERM_QUESTION) alertBox(localize('common.alert'), text);
    else if (mode === 'first') {
      // The question stands beside the weeks.
      const rule = values.isBornPreTerm ? 'baby.weeksBelowFullTerm' : 'baby.weeksFromFullTerm';
      alertBox(localize('common.alert'), localize(rule));
    } else
      alertBox(localize('common.alert'), text, {
        positiveText: localize(values.isBornPreTerm ? 'baby.notBornPreTerm' : 'baby.bornPreTerm'),
        onPositiveClick: () => set({ isBornPreTerm: !values.isBornPreTerm }),
        negativeText: localize(values.isBornPreTerm ? 'baby.yesUpdateWeeks' : 'baby.noUpdateWeeks'),
        onNegativeClick: () => !field && ask('weeks'),
      });
    return false;
  }

  return {
    mode,
    baby,
    values,
    set,
    asked,
    ask,
    photo,
    setPhoto,
    /** Nothing can be sent yet: a picture is on its way. */
    isUploading,
    setUploading,
    /** Nothing is called missing before the first try to send it. */
    errorOf: (field: BirthField) => (isSubmitted && missing[field] ? localize(missing[field]) : undefined),
    isIncomplete: isSubmitted && Object.keys(missing).length > 0,
    /** Whether one question is answered; says what is wrong. */
    check(field: BirthField) {
      const text = missing[field];
      if (text) alertBox(localize('common.alert'), localize(text));
      return !text && isPossible(field);
    },
    /** True when the values may be sent; otherwise the form says why not. */
    submit() {
      Keyboard.dismiss();
      setSubmitted(true);
      return !Object.keys(missing).length && isPossible();
    },
  };
}
