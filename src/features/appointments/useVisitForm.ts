import type { Activity } from '@contract/activities';
import type { Appointment, AppointmentInput } from '@contract/appointments';
import type { Baby } from '@contract/babies';
import { type EventType, VISIT_TYPE, type VisitType } from '@contract/codes';
import type { Doctor, DoctorLocation } from '@contract/doctors';
import type { Attachment } from '@contract/files';
import type { Iso } from '@contract/types';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { missingIn, noRepeat, type RepeatChoice } from '@/components/dates/repeatChoice';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { focusField } from '@/components/entries/CustomTextInput';
import { useParams } from '@/components/navigation';
import { clinicsOf } from '@/features/doctors/doctor';
import { correct } from '@/features/forms/correct';
import { losesForm, useLeaving } from '@/features/forms/useLeaving';
import { userSelector } from '@/foundation/app/selectors';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { updateFirstReviewInfo } from '@/foundation/storage';
import { saveOutcome } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { ownTimezone } from '@/foundation/timezones';
import { showToast } from '@/foundation/toast';
import { useDraft } from '@/foundation/useDraft';
import { useIsGone } from '@/foundation/useIsGone';
import { type RecordLink, submitAppointmentRecord } from './calls';
import { removeCopies } from './deviceCalendar';
import type { VisitKind } from './kinds';
import { REASONS } from './linked';
import { onDayOf, repeatConfigOf, repeatOf } from './repeat';

interface VisitValues {
  /** "" until it is chosen. */
  startDate: Iso | '';
  visitType: VisitType | '';
  title: string;
  eventType: EventType | '';
  notes: string;
  doctor?: Doctor;
  location?: DoctorLocation;
  repeat: RepeatChoice;
  images: Attachment[];
  /** What the visit is for, by the name of its link. */
  reasons: Partial<Record<RecordLink, Activity[]>>;
  /** When what is changed here was last changed before: a form that is taken up again may have begun with an older one. */
  shownDate?: Iso;
}

const empty: VisitValues = {
  startDate: '',
  visitType: '',
  title: '',
  eventType: '',
  notes: '',
  repeat: noRepeat,
  images: [],
  reasons: {},
};

const valuesOf = ({ notes = '', image, repeatConfig, ...record }: Appointment, startDate: Iso): VisitValues => ({
  ...empty,
  startDate,
  visitType: record.visitType,
  title: capitalizeFirstLetter(record.reasonForVisit),
  eventType: record.eventType ?? '',
  notes,
  doctor: record.doctor,
  location: record.doctorLocation,
  repeat: repeatOf(repeatConfig),
  images: image ? [image] : [],
  shownDate: record.updatedDate,
});

/** Who works at one place only is seen there. */
function withClinic(doctor?: Doctor, location?: DoctorLocation) {
  const [first, ...others] = clinicsOf(doctor);
  return { doctor, location: location ?? (others.length ? undefined : first) };
}

const reasonsOf = ({ reasons }: VisitValues) =>
  Object.fromEntries(
    REASONS.flatMap(({ link, isList }) => {
      const ids = reasons[link]?.map(({ id }) => ({ id })) ?? [];
      return ids.length ? [[link, isList ? ids : ids[0]!.id]] : [];
    }),
  );

interface VisitFormProps {
  kind: VisitKind;
  baby: Baby;
  /** What is changed: a visit, or the whole series from one of its visits on. */
  record?: Appointment;
  /** The visit that the parent came from. */
  occurrence?: Appointment;
}

export type VisitFormState = ReturnType<typeof useVisitForm>;

/** The form of a visit or an event: filled once, and kept until what it says is stored. */
export function useVisitForm({ kind: { isEvent, words }, baby, record, occurrence }: VisitFormProps) {
  const params = useParams<'APPOINTMENTS_ADD_EDIT'>();
  const { selectedDoctor } = params;
  // Screens that hand something back change the parameters.
  const [{ appointmentId, followUpAppointment: isFollowUp }] = useState(params);
  const [initial] = useState<VisitValues>(() =>
    record
      ? valuesOf(record, occurrence?.startDate ?? record.startDate)
      : {
          ...empty,
          ...(isFollowUp && { visitType: VISIT_TYPE.FOLLOW_UP }),
          ...withClinic(selectedDoctor, params.location),
        },
  );
  const name = isEvent ? 'event' : 'appointment';
  const form = [name, baby.id, appointmentId, record?.id, isFollowUp].join();
  const draft = useDraft<VisitValues>(form);
  const [values, setValues] = useState({ ...initial, ...draft.found?.values });
  const [isSent, setSent] = useState(draft.found?.isSent ?? false);
  const [isTried, setTried] = useState(false);
  const [saved, setSaved] = useState<Appointment>();
  const [save, isSaving] = useCall(submitAppointmentRecord, { quiet: true });
  const isGone = useIsGone();
  const user = useSelector(userSelector);
  const errors = useErrorDialog({
    appointment_exists_for_vaccination: 'constantMessages.vaccinationAlreadyExistForAppointment',
  });
  const set = (changes: Partial<VisitValues>) => !isSaving && setValues((before) => ({ ...before, ...changes }));

  // What other screens have chosen or logged for this one
  useEffect(() => {
    if (selectedDoctor) set(withClinic(selectedDoctor, params.location));
  }, [selectedDoctor, params.location]);
  const returned = REASONS.map(({ param }) => (params as Record<string, Activity | undefined>)[param]);
  useEffect(() => {
    for (const [at, { link, isList }] of REASONS.entries()) {
      const record = returned[at];
      if (typeof record?.id !== 'string') continue; // one that was deleted in its form
      setValues((before) => {
        const others = isList ? (before.reasons[link] ?? []).filter(({ id }) => id !== record.id) : [];
        return { ...before, reasons: { ...before.reasons, [link]: [...others, record] } };
      });
    }
  }, returned);

  const hasChanges = JSON.stringify(values) !== JSON.stringify(initial);
  useEffect(() => {
    if (hasChanges && !saved) draft.keep(values, isSent);
    else draft.drop();
  }, [values, isSent, saved]);
  const leaving = useLeaving((isSaving || hasChanges) && !saved ? losesForm(isSaving, draft.drop) : undefined);

  const { startDate, visitType, title, eventType, notes, doctor, location, repeat } = values;
  const mayRepeat = !record?.masterAppointmentId;
  /** By row, the key of the sentence that says what is missing. */
  const problems: Record<string, string | false | undefined> = {
    title: isEvent && !title.trim() && 'validation.pleaseAddEventTitle',
    eventType: isEvent && !eventType && 'validation.pleaseAddVisitType',
    doctor: !isEvent && !doctor && 'validation.pleaseAddADoctor',
    // A visit that was planned without one may stay so.
    location: !record && !location && clinicsOf(doctor).length > 0 && 'validation.pleaseSelectAtleastOneClinicHospital',
    visitType: !isEvent && !visitType && 'validation.pleaseAddVisitType',
    startDate: !startDate && 'appointment.chooseTime',
    // One of a series may stand past its end: that matters to nobody who leaves the rule alone.
    repeat: !!startDate && mayRepeat && repeat !== initial.repeat && missingIn(repeat, startDate)?.text,
  };

  async function submit() {
    setTried(true);
    const wrong = Object.keys(problems).find((row) => problems[row]);
    if (wrong || !startDate) return focusField(`visit-${wrong}`);
    const photoId = values.images[0]?.id;
    const data: AppointmentInput = {
      patientId: baby.id,
      isEvent,
      reasonForVisit: isEvent ? title.trim().toLowerCase() : visitType,
      visitType: isEvent ? VISIT_TYPE.OTHER : (visitType as VisitType),
      ...(eventType && { eventType }),
      startDate,
      ...(record?.id !== occurrence?.id && { occurrenceDate: occurrence?.startDate }),
      // Somebody may be writing them at the visit itself.
      ...((!record || notes !== initial.notes) && { notes }),
      ...(isFollowUp && { parentId: appointmentId }),
      ...(doctor && { doctorId: doctor.id, doctorLocationId: location?.id }),
      ...reasonsOf(values),
      ...(isEvent && photoId !== initial.images[0]?.id && { imageId: photoId ?? -1 }),
      repeatConfig: repeatConfigOf(repeat, startDate),
      timezone: ownTimezone(),
      ...(!record && { draftId: draft.id }),
    };
    setSent(true);
    const answer = await correct({
      shown: values.shownDate,
      send: (shownDate) => save({ data: { ...data, shownDate }, editId: record?.id }),
      keepTheirs,
    });
    if (answer.ok && saveOutcome(answer) === 'saved') {
      draft.drop();
      if (isGone.current) showToast({ text1: `${baby.firstName}: ${localize(`${words}.saved`)}` });
      else setSaved(answer.data);
      if (!record) updateFirstReviewInfo({ userId: user.id, activityCount: 1 });
      if (occurrence) removeCopies(occurrence, record === occurrence ? '1' : '2');
    } else errors.showRefusal(answer, submit);
  }

  function keepTheirs() {
    draft.drop();
    if (!isGone.current) leaving.leave();
  }

  return {
    values,
    set,
    /** A series goes with its first day. */
    setStart: (next: Iso) => set({ startDate: next, repeat: onDayOf(repeat, next, startDate || undefined) }),
    setRepeat: (next: RepeatChoice) => set({ repeat: onDayOf(next, startDate) }),
    problemOf: (row: string) => (isTried && problems[row]) || undefined,
    isTried,
    form,
    isFollowUp,
    submit,
    isSaving,
    saved,
    leaving,
    errors,
  };
}
