import type { Baby } from '@contract/babies';
import { ERROR_CODE } from '@contract/codes';
import type { Id, Iso } from '@contract/types';
import { useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { sayRefusal, useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { useNavigationAround } from '@/components/navigation';
import type { Medium } from '@/components/photos/medium';
import { userSelector } from '@/foundation/app/selectors';
import { type DraftId, dropDrafts, formOf, isOnItsWay, keepDraft, openDraft, whileOnItsWay } from '@/foundation/drafts';
import { alertBox } from '@/foundation/helpers';
import type { RouteName } from '@/foundation/navigation';
import { type Outcome, refusalMessage, saveOutcome } from '@/foundation/store/outcome';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { uuid } from '@/foundation/uuid';
import { isShowDataLostPopup } from '@/foundation/validation';
import { correct } from './correct';
import { draftOf, fresh, goOn, insisted, isLongAgo, isTouched, type KeptState, mediaOf } from './keptState';
import { LeavingQuestion } from './LeavingQuestion';
import { type FormToLeave, type Question, useLeaving, usualQuestion } from './useLeaving';
import { whatOf } from './words';

/** Goes with what is sent: something new stays one thing, however often it arrives; a change says what it is a change of. */
export interface Stamp {
  draftId: DraftId;
  shownDate?: Iso;
}

/** When a form begins anew, in place of going on with what was entered before. */
export type Occasion =
  /** It is about something else: the dose of the other twin. Without this, what was entered goes along: the bath was a swim. */
  | 'otherSubject'
  /** Its parent starts over: that is another visit, and the one that wasn't saved waits. Without this there is only one: the dose of ten o'clock. */
  | 'startedOver'
  /** An hour has passed since a save was tried: this is the next diaper. */
  | 'hourLater'
  /** A save was tried, however lately: a timer runs for the next sleep. */
  | 'onceSent';

export interface KeptFormOptions<Values> {
  /** What is written, and for what: for another baby, record or day it is another draft. */
  subject: unknown[];
  /** What it is called while it waits: a key, or the name that somebody gave it. */
  title: string | ((values: Values) => string);
  baby?: Baby;
  initial: Values;
  /** What is changed. Without it the form makes something new. */
  record?: { updatedDate?: Iso };
  /** Fields of the record that say something only together. */
  together?: (keyof Values)[];
  /** Nobody misses them where nothing else was entered. */
  trifles?: (keyof Values)[];
  /** Else it goes on with what was entered, however long ago. */
  beginsAnew?: Occasion[];
  /** The home screen tells of it by another card, as long as no save was tried. */
  isToldElsewhere?: boolean;
  /** Where it is gone on with, if not on the screen that it is on. */
  opensOn?: RouteName;
  /** What opens its screen again, beside what the screen was opened with. */
  reopensWith?: object;
  /** Before it is left, in place of whether to give it up; nothing where it simply waits. */
  question?: (form: FormToLeave<Values>) => Question | undefined;
  /** Closes what it stands in, where that is no page. */
  onClose?: () => void;
  /** By code, the keys of how refusals are said; "overlap" of what is there already. */
  refusals?: Record<string, string>;
  /** Keys: what is said where somebody else has changed the record meanwhile. */
  conflict?: { title: string; text: string };
}

interface Sending<Values> {
  /** What holds from now on, however late it arrives: the time of what is given now. */
  settled?: Partial<Values>;
  /** Says in its own way why it was refused. */
  onRefused?: (answer: Outcome, again: () => void) => void;
}

/**
 * A form that loses nothing of what was entered: not to a refusal, a lost answer or a closed app. The device keeps it until
 * it is stored or given up; until then it is sent under one id, with what it holds at the time.
 */
export function useKeptForm<Values extends object>({
  subject,
  title,
  baby,
  initial,
  record,
  together,
  trifles = [],
  beginsAnew = ['otherSubject', 'startedOver'],
  isToldElsewhere,
  opensOn,
  reopensWith,
  question = usualQuestion,
  onClose,
  refusals,
  conflict,
}: KeptFormOptions<Values>) {
  const user = useSelector(userSelector);
  const route = useRoute();
  const navigation = useNavigationAround();
  const { dialog, showRefusal } = useErrorDialog(refusals);

  const form = formOf(user.id, subject.join());
  const { goesOnWith } = (route.params ?? {}) as { goesOnWith?: Id };
  const anew = () => fresh(form, initial, record, together as string[]);
  const isAnewBy = (occasion: Occasion) => beginsAnew.includes(occasion);
  const begin = () =>
    goOn(
      anew(),
      goesOnWith,
      ({ isSent, values }) => !(isAnewBy('onceSent') && isSent) && !(isAnewBy('hourLater') && isLongAgo(values)),
    );
  const [known, setState] = useState(begin);
  const moved = () => (isAnewBy('otherSubject') ? begin() : { ...known, form });
  const state = known.form === form ? known : moved();
  if (state !== known) setState(state);
  const { id, values, start, isSent, phase, found } = state;
  const isSending = phase === 'sending';
  const isDone = phase === 'done';

  const weighty = Object.entries(values).filter(([field]) => !trifles.includes(field as keyof Values));
  // Once it was sent, none of it is a trifle: the app may be closed before there is an answer.
  const hasChanges = isShowDataLostPopup(Object.fromEntries(weighty), start) || isSent;

  const place = {
    title: typeof title === 'function' ? title(values) : title,
    babyName: baby?.firstName,
    isToldElsewhere,
    route: opensOn ?? (route.name as RouteName),
    params: { ...route.params, ...(baby && { babyDetails: baby }), ...reopensWith },
  };
  const isOnce = !!record || !isAnewBy('startedOver');
  const drop = () => dropDrafts(id, found?.id);
  useEffect(() => {
    if (hasChanges && !isDone) keepDraft({ ...draftOf(state), place }, found?.id);
    else drop();
  }, [form, id, values, isSent, isDone]);
  function giveUp() {
    drop();
    setState(anew);
  }

  // A browser forgets pages that aren't in front: loaded anew, it goes on with this one, however long that took.
  useEffect(() => {
    if (isAnewBy('hourLater') && isSent && id !== goesOnWith) navigation?.setParams({ goesOnWith: id });
  }, [id, isSent]);

  const keepForLater = () => keepDraft({ ...draftOf(state), place, isForLater: true }, found?.id);
  const asked = question({ values, isSending, hasChanges, isSent, giveUp, keepForLater });
  const [isLeft, setLeft] = useState(false);
  const leaving = useLeaving(isDone || isLeft ? undefined : asked);

  /** What is open here. A late answer touches only what it was sent for. */
  const open = useRef<Id>(undefined);
  useEffect(() => {
    open.current = id;
    return () => {
      open.current = undefined;
    };
  }, [id]);

  /** With nothing left to lose. Whoever was faster stays where they are. */
  function leave() {
    if (!open.current) return;
    if (!onClose) return leaving.leave();
    open.current = undefined;
    setLeft(true);
    onClose();
  }

  /** Whoever has left is told how it ended, and led back to what is still to be saved. */
  function tellLate(answer: Outcome, sent: KeptState<Values>) {
    const what = whatOf(place);
    if (answer.ok) showToast({ text1: localize('forms.saved', { what }) });
    else if (!answer.superseded) {
      alertBox(localize('forms.notSaved', { what }), sayRefusal(answer, refusals), {
        positiveText: localize('forms.open'),
        onPositiveClick: () => openDraft({ ...draftOf(sent), place }),
        negativeText: localize('common.notnow'),
      });
    }
  }

  /**
   * Saves what the form holds: `request` sends it with the stamp. Why it was refused is said here, and whoever waits for
   * the answer goes on once another try has brought it.
   */
  async function send<Data>(
    request: (stamp: Stamp) => Promise<Outcome<Data>>,
    { settled, onRefused }: Sending<Values> = {},
  ): Promise<Outcome<Data>> {
    const tried = Object.keys(values).filter((field) => isTouched(state, field));
    const sent: KeptState<Values> = {
      ...insisted(state),
      values: { ...values, ...settled },
      tried,
      phase: 'sending',
    };
    setState(sent);
    keepDraft({ ...draftOf(sent), place }, found?.id); // before anything can happen to the app
    let isOver = false;
    const outcome = await whileOnItsWay(id, () =>
      correct({
        ...conflict,
        shown: sent.shown,
        send: (shownDate) => request({ draftId: id as DraftId, shownDate }),
        keepTheirs() {
          isOver = true;
          dropDrafts(id);
          if (open.current === id) leave();
        },
      }),
    );
    // An answer that makes no sense is none.
    const answer = outcome.ok && saveOutcome(outcome) !== 'saved' ? { ok: false as const } : outcome;
    if (answer.ok) dropDrafts(id);
    else if (isOnItsWay(id)) return answer; // sent again meanwhile: the form waits for that
    if (open.current !== id) {
      tellLate(answer, sent);
      return answer;
    }
    const phase = answer.ok || isOver ? 'done' : 'open';
    // What others have read by now stays as it is there: sent again, this is something new.
    const isRead = !answer.ok && refusalMessage(answer.error) === ERROR_CODE.CORRECTION_NOT_STORED;
    if (isRead) dropDrafts(id);
    setState((now) => ({ ...now, phase, ...(isRead && { id: uuid(), isSent: false, sentAt: undefined }) }));
    if (answer.ok) return answer;
    return new Promise((settle) => {
      (onRefused ?? showRefusal)(answer, () => settle(send(request, { settled, onRefused })));
    });
  }

  function set(changes: Partial<Values> | ((values: Values) => Partial<Values>)) {
    setState((now) => {
      if (now.phase !== 'open') return now; // until the answer is there, the form belongs to the save
      const changed = typeof changes === 'function' ? changes(now.values) : changes;
      return { ...now, values: { ...now.values, ...changed }, at: Date.now() };
    });
  }

  return {
    values,
    set,
    /** Takes over what has become known meanwhile, where nobody has touched it here. */
    follow(next: Values) {
      setState((now) => {
        const untouched = Object.entries(next).filter(([field]) => !isTouched(now, field));
        const isUntouched = now.values === now.start;
        return {
          ...now,
          start: next,
          values: isUntouched ? next : { ...now.values, ...Object.fromEntries(untouched) },
        };
      });
    },
    hasChanges,
    /** Nothing was entered, no trifle either. */
    isUntouched: values === start,
    isSending,
    isDone,
    /** It goes on from what was entered then: `Kept` says so. */
    keptSince: state.keptSince,
    /** Somebody wants to go on with it. */
    isAskedFor: !!goesOnWith,
    /** What a save was tried for waits on, and can be found on the home screen, unless this is still about the same. */
    startOver() {
      if (!isSent || isOnce) drop();
      else keepDraft({ ...draftOf(state), place, isSetAside: true }, found?.id);
      if (goesOnWith) navigation?.setParams({ goesOnWith: undefined });
      setState(anew);
    },
    /** Said before that, where a save was tried: a key. */
    startsAnother: isSent ? (isOnce ? 'forms.mayBeStored' : 'forms.isAnother') : undefined,
    /** Another step of it may have gone on meanwhile. What was set here since, such as what that step brought, is newer. */
    reread() {
      const now = begin();
      if (now.found) setState((before) => (before.at > now.at ? before : { ...now, keptSince: before.keptSince }));
    },
    /** For a field that uploads photos, and then hands over what the server has. Until then they are kept like the rest. */
    photos: {
      picked: mediaOf(values),
      onPick: (next: (media: Medium[]) => Medium[]) => set((now) => ({ media: next(mediaOf(now)) }) as object),
    },
    id,
    isSent,
    /** The next one may be meant by now. */
    isLongAgo: () => isLongAgo(state),
    enteredAt: state.at,
    send,
    /** It is to be sent as soon as that can be: from now on it waits as long as it takes. */
    insist: () => setState(insisted),
    showRefusal,
    giveUp,
    leaving,
    leave,
    /** Asks first, where something would be lost. */
    close: () => leaving.askFirst(asked, leave),
    /** Belong on its page: the question before it is left, and why it wasn't saved. */
    dialogs: (
      <>
        <LeavingQuestion leaving={leaving} />
        {dialog}
      </>
    ),
  };
}
