import type { Baby } from '@contract/babies';
import { FILE_FOR, MAX_MEMORY_FILES } from '@contract/codes';
import type { Memory } from '@contract/memories';
import type { Milestone } from '@contract/milestones';
import type { Id, Iso } from '@contract/types';
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { type Medium, mediaOfDraft, storedMedium } from '@/components/photos/medium';
import { useMedia } from '@/components/photos/useMedia';
import { correct } from '@/features/forms/correct';
import { type Question, useLeaving } from '@/features/forms/useLeaving';
import { getNetworkStateSelector, userSelector } from '@/foundation/app/selectors';
import { toMinute } from '@/foundation/dates';
import { updateFirstReviewInfo } from '@/foundation/storage';
import { refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { useDraft } from '@/foundation/useDraft';
import { useIsGone } from '@/foundation/useIsGone';
import { isShowDataLostPopup } from '@/foundation/validation';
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
  /** When the memory was last changed before: a form that is taken up again may have begun with an older one. */
  shownDate?: Iso;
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
  shownDate: memory?.updatedDate,
});

/** What is entered without a word of the parent's own. */
const byItself = ({ date: _, ...entered }: MemoryValues) => entered;

/**
 * A memory being written. Photos go to the server meanwhile; pressed too early, Save waits for them and for the
 * connection. Until the memory is stored, the device keeps all of it.
 */
export function useMemoryForm({ baby, editData, selectedDate, appointmentId, onSaved }: MemoryFormOptions) {
  const user = useSelector(userSelector);
  const isOnline = useSelector(getNetworkStateSelector);
  const [send, isSending] = useCall(addEditMemories, { quiet: true });
  const [initial] = useState(() => valuesOf(editData, selectedDate));
  const draft = useDraft<MemoryValues>(['memory', baby.id, editData?.id, appointmentId].join());
  const [values, setValues] = useState<MemoryValues>(() => {
    const found = draft.found?.values;
    return { ...initial, ...found, ...(found && { media: mediaOfDraft(found.media) }) };
  });
  // Save was pressed, and the app closed before it was through.
  const [wantsSaving, setWantsSaving] = useState(!!draft.found?.isSent);
  const [refusal, setRefusal] = useState<string>();
  /** Saved, or given up for what somebody else has saved. */
  const isOver = useRef(false);
  const isGone = useIsGone();
  const [attempt, setAttempt] = useState(0);

  const media = useMedia(
    values.media,
    (next) => setValues((before) => ({ ...before, media: next(before.media) })),
    FILE_FOR.MEMORY,
  );
  const hasChanges = isShowDataLostPopup(editData ? values : byItself(values), initial);

  useEffect(() => {
    if (isOver.current) return;
    if (hasChanges) draft.keep(values, wantsSaving);
    else draft.drop();
  }, [values, wantsSaving]);

  function forget() {
    draft.drop();
    media.forget();
  }
  function question(): Question | undefined {
    if (isOver.current || !(hasChanges || wantsSaving)) return;
    return {
      title: 'memories.notSavedYet',
      text: localize('memories.keptForLater', { babyName: baby.firstName }),
      ways: [
        { title: 'memories.goOnLater', look: 'filled' },
        { title: 'common.delete', look: 'danger', first: forget },
      ],
    };
  }
  const leaving = useLeaving(question());

  async function save() {
    const { date, notes, milestone, details, media, shownDate } = values;
    const data = {
      patientId: baby.id,
      draftId: draft.id,
      milestoneId: milestone!.id,
      date,
      notes,
      details: details?.date || details?.year ? details : undefined,
      images: media.flatMap(({ stored }) => (stored ? [{ id: stored.id }] : [])),
    };
    const answer = await correct({
      shown: shownDate,
      send: (shownDate) => send({ data: { ...data, shownDate }, editId: editData?.id }),
      keepTheirs() {
        isOver.current = true;
        forget();
        if (!isGone.current) leaving.leave();
      },
    });
    if (answer.ok) {
      isOver.current = true;
      setWantsSaving(false);
      forget();
      if (!editData) updateFirstReviewInfo({ userId: user.id, activityCount: 1 });
      if (isGone.current) showToast({ text1: `${baby.firstName}: ${localize('success.memoryActivityAdded')}` });
      else onSaved(answer.data);
      return;
    }
    if (!answer.error) {
      if (!answer.superseded) setTimeout(() => setAttempt((count) => count + 1), PAUSE);
      return;
    }
    setWantsSaving(false);
    if (!answer.superseded) setRefusal(refusalMessage(answer.error) || localize('common.couldNotReachUs'));
  }
  const isReady = wantsSaving && !media.waiting;
  useEffect(() => {
    if (isReady && media.refusal) {
      setWantsSaving(false);
      setRefusal(media.refusal);
    } else if (isReady && isOnline) save();
  }, [isReady, isOnline, attempt]);

  return {
    values,
    set(changes: Partial<MemoryValues>) {
      if (isSending) return;
      setValues((before) => ({ ...before, ...changes }));
      if ('milestone' in changes && !changes.milestone) setWantsSaving(false);
    },
    /** How many more files it takes. */
    room: MAX_MEMORY_FILES - values.media.length,
    media,
    save() {
      setRefusal(undefined);
      setWantsSaving(true);
    },
    wantsSaving,
    isSending,
    isOnline,
    refusal,
    closeRefusal: () => setRefusal(undefined),
    leaving,
  };
}
