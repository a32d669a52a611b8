import type { Baby } from '@contract/babies';
import { FILE_FOR, type MedicalHistory, type SpecialityCode } from '@contract/codes';
import type { Consultation } from '@contract/consultations';
import { useEffect, useState } from 'react';
import { focusField } from '@/components/entries/CustomTextInput';
import type { Medium } from '@/components/photos/medium';
import { noQuestion } from '@/features/forms/useLeaving';
import { useMediaForm } from '@/features/forms/useMediaForm';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { getDoctorSpeciality, submitQuestionRecord } from './calls';
import { recommendedSpeciality } from './recommend';

export const STEPS = ['issue', 'symptoms', 'history', 'doctor'] as const;
type Step = (typeof STEPS)[number];

interface Values {
  step: Step;
  description: string;
  /** Whom the parent wants to ask. */
  picked?: SpecialityCode;
  /** Who fits the symptoms better. */
  recommended?: SpecialityCode;
  /** Who will be asked: one of the two. */
  chosen?: SpecialityCode;
  symptoms: string[];
  medicalHistory: MedicalHistory[];
  media: Medium[];
}
const EMPTY: Values = { step: 'issue', description: '', symptoms: [], medicalHistory: [], media: [] };

/** Why a step can't be left yet: its text, by the field that it is about. */
export type Field = 'description' | 'picked' | 'symptoms' | 'medicalHistory';
const MISSING: Record<Step, [field: Field, text: string][]> = {
  issue: [
    ['description', 'askanExpert.PleaseEnterDescription'],
    ['picked', 'askanExpert.PleaseSelectSpecialty'],
  ],
  symptoms: [['symptoms', 'askanExpert.PleaseSelectSymptoms']],
  history: [['medicalHistory', 'askanExpert.PleaseSelectTheMedical']],
  doctor: [],
};

const isBlank = (value: unknown) =>
  !value || (typeof value === 'string' ? !value.trim() : Array.isArray(value) && !value.length);

/** A question to a doctor being written, step by step. */
export function useQuestionForm(baby: Baby, onSent: (consultation: Consultation) => void, typed = '') {
  const specialities = useQuery(getDoctorSpeciality, {});
  const [hasTried, setTried] = useState(false);
  const [submit] = useCall(submitQuestionRecord, { quiet: true });
  const form = useMediaForm<Values, Consultation>({
    subject: ['question', baby.id],
    title: 'askanExpert.question',
    baby,
    initial: EMPTY,
    trifles: ['step'],
    question: noQuestion,
    forType: FILE_FOR.RECORD,
    request: ({ chosen, symptoms, medicalHistory, description, media }, stamp) =>
      submit({
        data: {
          ...{ patientId: baby.id, specialityId: chosen!, symptoms, medicalHistory, ...stamp },
          description: description.trim(),
          images: media.flatMap(({ stored }) => (stored ? [{ id: stored.id }] : [])),
        },
      }),
    onSent,
    onRefused(answer) {
      if (form.media.refusal) set({ step: 'issue' }); // where the photo can be taken out
      form.showRefusal(answer, form.submit);
    },
  });
  const { values, set, media } = form;
  const { step, picked, chosen, recommended, symptoms } = values;
  useEffect(() => {
    // After a reload it is there already.
    if (!values.description.includes(typed))
      set({ description: [values.description, typed].filter(Boolean).join('\n') });
  }, []);

  const known = specialities.data ?? [];
  const find = (slug?: SpecialityCode) => known.find((speciality) => speciality.slug === slug);

  /** Only among the free ones: nobody is led to a doctor who costs more. */
  function recommendation(): Partial<Values> {
    const better = recommendedSpeciality(symptoms);
    const isFree = find(picked)?.metaData.isFree && find(better)?.metaData.isFree;
    return isFree && better !== picked
      ? { recommended: better, chosen: better }
      : { recommended: undefined, chosen: picked };
  }
  const missing = MISSING[step].find(([field]) => isBlank(values[field]));
  const isSending = form.isWaiting || form.isSending;
  const at = STEPS.indexOf(step);
  return {
    ...form,
    specialities,
    offered: [picked, recommended].flatMap((slug) => find(slug) ?? []),
    choice: find(chosen),
    at,
    pick: (slug: SpecialityCode) => set({ picked: slug, chosen: slug, recommended: undefined }),
    /** Of the field, once somebody has tried to go on. */
    errorOf: (field: Field) => (hasTried && missing?.[0] === field ? localize(missing[1]) : ''),
    isSending,
    waitsForPhotos: form.isWaiting && media.waiting > 0,
    goOn() {
      setTried(!!missing);
      if (missing) return focusField(missing[0]);
      if (step === 'doctor') form.submit();
      else set({ ...(step === 'symptoms' && recommendation()), step: STEPS[at + 1] });
    },
    goBack: at > 0 && !isSending ? () => set({ step: STEPS[at - 1] }) : undefined,
  };
}
export type QuestionForm = ReturnType<typeof useQuestionForm>;
