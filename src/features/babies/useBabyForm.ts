import type { Baby } from '@contract/babies';
import { WEIGHT_UNIT } from '@contract/codes';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { focusField } from '@/components/entries/CustomTextInput';
import { useKeptForm } from '@/features/forms/useKeptForm';
import { noQuestion } from '@/features/forms/useLeaving';
import type { FileRecord } from '@/foundation/app/calls';
import { switchBaby } from '@/foundation/app/routines';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { alertBox } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { useIsGone } from '@/foundation/useIsGone';
import {
  type BabyFormMode,
  type BirthField,
  type BirthMeasure,
  type BirthValues,
  babyChanges,
  birthMeasureText,
  birthValues,
  checkBirth,
  isUnusual,
  measureUnit,
  missingIn,
  PRETERM_QUESTION,
  toBabyRecord,
} from './birth';
import { addBabyAPI, babyProfileImageAddToDatabase, updateBabyAPI } from './calls';

const MEASURED: BirthMeasure[] = ['weight', 'height'];

const keyOf = (field: BirthField) => `baby-${field}`;

export type BabyFormState = ReturnType<typeof useBabyForm>;

interface BabyValues extends BirthValues {
  photo?: FileRecord;
  /** How far somebody is who answers one question at a time, and whether all are on one page instead. */
  at: number;
  isOnePage: boolean;
  /** The fields of the record that a change was tried for. */
  sent: string[];
}

/** What a parent tells about a baby: `BabyForm` draws it on one page, `babySlides` one question at a time. */
export function useBabyForm(mode: BabyFormMode, baby?: Baby) {
  const dispatch = useDispatch();
  const isGone = useIsGone();
  const units = useSelector(defaultUnitsSelector);
  /** As it was when the form began: what others have changed since stays. */
  const [opened] = useState(baby);
  const [stored] = useState(() => birthValues(units, baby));
  const form = useKeptForm<BabyValues>({
    subject: ['baby', mode, baby?.id],
    title: baby ? 'baby.babyProfileCaps' : 'baby.one',
    baby,
    initial: { ...stored, photo: undefined, at: 0, isOnePage: false, sent: [] },
    record: baby && {},
    trifles: ['at', 'isOnePage'],
    ...(!baby && { question: noQuestion }), // whoever leaves a new baby finds it again
  });
  const { photo, at, isOnePage, sent, ...values } = form.values;
  const { set } = form;
  const [add] = useCall(addBabyAPI, { quiet: true });
  const [change] = useCall(updateBabyAPI, { quiet: true });
  const [addPhoto] = useCall(babyProfileImageAddToDatabase, { quiet: true });
  const [isUploading, setUploading] = useState(false);
  const [isSubmitted, setSubmitted] = useState(false);
  /** The question whose sheet is open. */
  const [asked, ask] = useState<BirthField>();
  /** What is stored, or was asked about. */
  const [believed] = useState(() => new Set(MEASURED.map((measure) => birthMeasureText(measure, stored[measure]))));
  const missing = missingIn(values, mode);

  async function create(relation = values.relation) {
    const answer = await form.send(async (stamp) => {
      const added = await add({ data: { ...toBabyRecord(values), relation, ...stamp } });
      return added.ok && photo ? addPhoto({ patientId: added.data.id, data: photo }) : added;
    });
    // Its parents want to log for it, unless they have gone on with something else.
    if (answer.ok && !isGone.current) dispatch(switchBaby(answer.data));
    return answer;
  }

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
    ...form,
    mode,
    baby,
    values,
    at,
    isOnePage,
    asked,
    ask,
    photo,
    setPhoto: (next: FileRecord) => set({ photo: next }),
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
    create,
    update() {
      const data = babyChanges(values, opened!, sent);
      return form.send(() => change({ patientId: opened!.id, data }), { settled: { sent: Object.keys(data) } });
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
