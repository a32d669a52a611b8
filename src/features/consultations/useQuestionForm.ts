import type { Baby } from '@contract/babies';
import { FILE_FOR, type MedicalHistory, type SpecialityCode } from '@contract/codes';
import type { Consultation } from '@contract/consultations';
import { useEffect, useState } from 'react';
import { focusField } from '@/components/entries/CustomTextInput';
import { type Medium, mediaOfDraft } from '@/components/photos/medium';
import { useMedia } from '@/components/photos/useMedia';
import { refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { useDraft } from '@/foundation/useDraft';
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

/** A question to a doctor being written. The device keeps it until it is sent. */
export function useQuestionForm(baby: Baby, onSent: (consultation: Consultation) => void) {
  const specialities = useQuery(getDoctorSpeciality, {});
  const draft = useDraft<Values>(`question ${baby.id}`);
  const [values, setValues] = useState<Values>(() => {
    const found = draft.found?.values;
    return found ? { ...found, media: mediaOfDraft(found.media) } : EMPTY;
  });
  const [hasTried, setTried] = useState(false);
  const [refusal, setRefusal] = useState('');
  const [isSent, setSent] = useState(draft.found?.isSent ?? false);
  const [isDone, setDone] = useState(false);
  const [wantsSending, setWantsSending] = useState(false);
  const [submit] = useCall(submitQuestionRecord, { quiet: true });
  const { step, description, picked, chosen, recommended, symptoms, medicalHistory } = values;

  const set = (changes: Partial<Values>) => setValues((before) => ({ ...before, ...changes }));
  const media = useMedia(
    values.media,
    (next) => setValues((before) => ({ ...before, media: next(before.media) })),
    FILE_FOR.RECORD,
  );
  const hasWritten = !!(description || picked || values.media.length);
  useEffect(() => {
    if (hasWritten && !isDone) draft.keep(values, isSent);
    else draft.drop();
  }, [values, isDone, isSent]);

  const known = specialities.data ?? [];
  const find = (slug?: SpecialityCode) => known.find((speciality) => speciality.slug === slug);

  /** Only among the free ones: nobody is led to a doctor who costs more. */
  function recommendation(): Partial<Values> {
    const better = recommendedSpeciality(symptoms);
    if (!find(chosen)?.metaData.isFree || !find(better)?.metaData.isFree || better === picked) return {};
    return { recommended: better, chosen: better };
  }
  const missing = MISSING[step].find(([field]) => isBlank(values[field]));

  async function send() {
    setSent(true);
    const answer = await submit({
      data: {
        ...{ patientId: baby.id, specialityId: chosen!, symptoms, medicalHistory, draftId: draft.id },
        description: description.trim(),
        images: values.media.flatMap(({ stored }) => (stored ? [{ id: stored.id }] : [])),
      },
    });
    setWantsSending(false);
    if (answer.ok) {
      draft.drop();
      setDone(true);
      media.forget();
      onSent(answer.data);
    } else if (!answer.superseded) setRefusal(refusalMessage(answer.error) || localize('common.couldNotReachUs'));
  }
  // Photos may still be on their way when the question is sent.
  const waitsForPhotos = wantsSending && media.waiting > 0;
  const isReady = wantsSending && !waitsForPhotos;
  useEffect(() => {
    if (isReady && media.refusal) {
      setWantsSending(false);
      setRefusal(media.refusal);
      set({ step: 'issue' }); // where it can be taken out
    } else if (isReady) send();
  }, [isReady]);

  const at = STEPS.indexOf(step);
  return {
    values,
    set,
    media,
    specialities,
    offered: [picked, recommended].flatMap((slug) => find(slug) ?? []),
    choice: find(chosen),
    at,
    pick: (slug: SpecialityCode) => set({ picked: slug, chosen: slug, recommended: undefined }),
    /** Of the field, once somebody has tried to go on. */
    errorOf: (field: Field) => (hasTried && missing?.[0] === field ? localize(missing[1]) : ''),
    refusal,
    isSending: wantsSending,
    waitsForPhotos,
    goOn() {
      setTried(!!missing);
      setRefusal('');
      if (missing) return focusField(missing[0]);
      if (step === 'doctor') setWantsSending(true);
      else set({ ...(step === 'symptoms' && recommendation()), step: STEPS[at + 1] });
    },
    goBack: at > 0 && !wantsSending ? () => set({ step: STEPS[at - 1] }) : undefined,
  };
}
export type QuestionForm = ReturnType<typeof useQuestionForm>;
