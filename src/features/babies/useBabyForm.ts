import type { Baby } from '@contract/babies';
import { WEIGHT_UNIT } from '@contract/codes';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useSelector } from 'react-redux';
import { focusField } from '@/components/entries/CustomTextInput';
import type { FileRecord } from '@/foundation/app/calls';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import {
  type BabyFormMode,
  type BirthField,
  type BirthMeasure,
  type BirthValues,
  birthMeasureText,
  birthValues,
  changedIn,
  checkBirth,
  isUnusual,
  measureUnit,
  missingIn,
  PRETERM_QUESTION,
} from './birth';

const MEASURED: BirthMeasure[] = ['weight', 'height'];

const keyOf = (field: BirthField) => `baby-${field}`;

export type BabyFormState = ReturnType<typeof useBabyForm>;

/** What was told before, and not sent. */
export interface BabyAnswers {
  values?: Partial<BirthValues>;
  photo?: FileRecord;
}

/** What a parent tells about a baby: `BabyForm` draws it on one page, `babySlides` one question at a time. */
export function useBabyForm(mode: BabyFormMode, baby?: Baby, told: BabyAnswers = {}) {
  const units = useSelector(defaultUnitsSelector);
  const [stored] = useState(() => birthValues(units, baby));
  const [values, setValues] = useState({ ...stored, ...told.values });
  const [photo, setPhoto] = useState(told.photo);
  const [isUploading, setUploading] = useState(false);
  const [isSubmitted, setSubmitted] = useState(false);
  /** The question whose sheet is open. */
  const [asked, ask] = useState<BirthField>();
  /** What is stored, or was asked about. */
  const [believed] = useState(() => new Set(MEASURED.map((measure) => birthMeasureText(measure, stored[measure]))));
  const missing = missingIn(values, mode);
  const changed = changedIn(values, stored);
  const set = (changes: Partial<BirthValues>) => setValues((current) => ({ ...current, ...changes }));

  /** Asks about an amount that is hardly right, once. */
  function isBelieved(measure: BirthMeasure, goOn: () => void, field?: BirthField) {
    const amount = birthMeasureText(measure, values[measure]);
    if (!isUnusual(measure, values[measure]) || believed.has(amount)) return true;
    const isInKilograms = measureUnit(measure, values[measure]).unit === WEIGHT_UNIT.KG;
    alertBox(localize('baby.amountAtBirth', { amount }), isInKilograms ? localize('baby.gramsAndKilograms') : '', {
      positiveText: localize('baby.correctAmount'),
      onPositiveClick: () => !field && ask(measure),
      negativeText: localize('baby.amountIsRight', { amount }),
      onNegativeClick() {
        believed.add(amount);
        goOn();
      },
    });
    return false;
  }

  function isPossible(goOn: () => void, field?: BirthField) {
    const doubt = checkBirth(values, field);
    if (!doubt) return MEASURED.every((measure) => (field && field !== measure) || isBelieved(measure, goOn, field));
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
    /** What isn't as it was when the form began. */
    changed,
    hasChanges: Object.keys(changed).length > 0 || photo !== undefined,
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
    keyOf,
    /** Whether one question is answered; says what is wrong. Whoever insists on an answer goes on. */
    check(field: BirthField, goOn: () => void) {
      const text = missing[field];
      if (text) alertBox(localize('common.alert'), localize(text));
      return !text && isPossible(goOn, field);
    },
    /** True when the values may be sent; otherwise the form goes to what is missing, or says what can't be. */
    submit(goOn: () => void) {
      Keyboard.dismiss();
      setSubmitted(true);
      const [first] = Object.keys(missing) as BirthField[];
      if (first) focusField(keyOf(first));
      return !first && isPossible(goOn);
    },
  };
}
