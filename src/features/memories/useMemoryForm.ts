import type { Baby } from '@contract/babies';
import { FILE_FOR, MAX_MEMORY_FILES } from '@contract/codes';
import type { Memory } from '@contract/memories';
import type { Milestone } from '@contract/milestones';
import type { Id, Iso } from '@contract/types';
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { type Medium, storedMedium } from '@/components/photos/medium';
import { mayGoOnLater } from '@/features/forms/useLeaving';
import { useMediaForm } from '@/features/forms/useMediaForm';
import { getNetworkStateSelector, userSelector } from '@/foundation/app/selectors';
import { toMinute } from '@/foundation/dates';
import { updateFirstReviewInfo } from '@/foundation/storage';
import { refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { addEditMemories } from './calls';
import type { LinkDetails } from './suggestions';

/** Nobody answered: the connection may be a bad one. */
const PAUSE = 3_000;

interface MemoryValues {
  date: Iso;
  notes: string;
  milestone?: Milestone;
  /** A day of its own, or the year of a festival. */
  details?: LinkDetails;
  media: Medium[];
}

interface MemoryFormOptions {
  baby: Baby;
  editData?: Memory;
  selectedDate?: Iso;
  /** The event that the memory belongs to. */
  appointmentId?: Id;
  onSaved: (memory: Memory) => void;
}

const valuesOf = (memory?: Memory, at?: Iso): MemoryValues => ({
  // An event may be written about before it begins.
  date: memory?.date ?? toMinute(dayjs(at).isAfter() ? undefined : at),
  notes: memory?.notes ?? '',
  milestone: memory?.milestone,
  details: memory?.details && { date: memory.details.date, year: memory.details.year },
  media: memory?.images.map(storedMedium) ?? [],
});

/**
 * A memory being written. Pressed once, Save goes on by itself: after a pause, with the next connection, and when the app
 * is opened again.
 */
export function useMemoryForm({ baby, editData, selectedDate, appointmentId, onSaved }: MemoryFormOptions) {
  const user = useSelector(userSelector);
  const isOnline = useSelector(getNetworkStateSelector);
  const [save] = useCall(addEditMemories, { quiet: true });
  const [initial] = useState(() => valuesOf(editData, selectedDate));
  const [refusal, setRefusal] = useState<{ title: string; text?: string }>();
  const [attempt, setAttempt] = useState(0);

  const form = useMediaForm<MemoryValues, Memory>({
    subject: ['memory', baby.id, editData?.id, appointmentId],
    title: 'memories.memoryDetails',
    baby,
    initial,
    record: editData,
    trifles: editData ? [] : ['date'],
    question: mayGoOnLater,
    forType: FILE_FOR.MEMORY,
    request: ({ milestone, media, details, ...entered }, stamp) =>
      save({
        data: {
          ...entered,
          patientId: baby.id,
          milestoneId: milestone!.id,
          details: details?.date || details?.year ? details : undefined,
          images: media.flatMap(({ stored }) => (stored ? [{ id: stored.id }] : [])),
          ...stamp,
        },
        editId: editData?.id,
      }),
    onSent(memory) {
      if (!editData) updateFirstReviewInfo({ userId: user.id, activityCount: 1 });
      onSaved(memory);
    },
    onRefused(answer) {
      if (answer.ok || answer.superseded) return setWantsSaving(false);
      if (!answer.error) return void setTimeout(() => setAttempt((count) => count + 1), PAUSE);
      setWantsSaving(false);
      const said = refusalMessage(answer.error);
      setRefusal(
        said ? { title: said } : { title: localize('forms.notSavedYet'), text: localize('forms.nothingLost') },
      );
    },
  });
  const [wantsSaving, setWantsSaving] = useState(form.isSent && !!form.values.milestone);
  const { values, media } = form;
  useEffect(() => {
    if (wantsSaving && isOnline) form.submit();
  }, [wantsSaving, isOnline, attempt]);

  return {
    ...form,
    set(changes: Partial<MemoryValues>) {
      form.set(changes);
      if (!('milestone' in changes) || changes.milestone) return;
      setWantsSaving(false);
      form.halt();
    },
    /** How many more files it takes. */
    room: MAX_MEMORY_FILES - values.media.length,
    media,
    save() {
      form.insist(); // also without a connection
      setRefusal(undefined);
      setWantsSaving(true);
    },
    wantsSaving: wantsSaving && !form.isDone,
    isOnline,
    refusal,
    closeRefusal: () => setRefusal(undefined),
  };
}
