import { FILE_FOR } from '@contract/codes';
import type { Id } from '@contract/types';
import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { type Medium, mediaOfDraft } from '@/components/photos/medium';
import { useMedia } from '@/components/photos/useMedia';
import { graphqlOutdated } from '@/foundation/store/operations';
import { type Outcome, refusalMessage } from '@/foundation/store/outcome';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { useDraft } from '@/foundation/useDraft';
import { useIsGone } from '@/foundation/useIsGone';
import { isShowDataLostPopup } from '@/foundation/validation';

interface Writing<Values> {
  /** What is being written, and in answer to what: each has a draft of its own. */
  name: string;
  initial: Values;
  /** Changes made by others before the writer has touched anything: the group that they came from. */
  given?: Partial<Values>;
  send: (values: Values, draftId: Id) => Promise<Outcome>;
  /** The key of what is said then. */
  said: string;
  onSent: () => void;
}

/**
 * A post or a comment being written. The device keeps its words and photos until the server has them; pressed too early,
 * the button waits for the photos that are on their way.
 */
export function useWriting<Values extends { media: Medium[] }>({
  name,
  initial,
  given,
  send,
  said,
  onSent,
}: Writing<Values>) {
  const dispatch = useDispatch();
  const draft = useDraft<Values>(`community ${name}`);
  const [values, setValues] = useState<Values>(() => {
    const found = draft.found?.values;
    return { ...initial, ...found, ...(found && { media: mediaOfDraft(found.media) }), ...given };
  });
  const media = useMedia(
    values.media,
    (next) => setValues((before) => ({ ...before, media: next(before.media) })),
    FILE_FOR.RECORD,
  );
  const [isPressed, setPressed] = useState(false);
  const [isSent, setSent] = useState(draft.found?.isSent ?? false);
  const [problem, setProblem] = useState<string>();
  const isDone = useRef(false);
  const isGone = useIsGone();

  const hasChanges = isShowDataLostPopup(values, { ...initial, ...given });
  useEffect(() => {
    if (isDone.current) return;
    if (hasChanges) draft.keep(values, isSent);
    else draft.drop();
  }, [values, isSent]);

  function forget() {
    isDone.current = true;
    draft.drop();
    media.forget();
  }
  async function sendNow() {
    setSent(true);
    const outcome = await send(values, draft.id);
    setPressed(false);
    if (!outcome.ok) return setProblem(refusalMessage(outcome.error) || localize('community.notSentYet'));
    forget();
    dispatch(graphqlOutdated());
    showToast({ text1: localize(said) });
    if (!isGone.current) onSent();
  }
  const isReady = isPressed && !media.waiting;
  useEffect(() => {
    if (!isReady) return;
    if (media.refusal) {
      setPressed(false);
      setProblem(media.refusal);
    } else sendNow();
  }, [isReady]);

  return {
    values,
    set(changes: Partial<Values>) {
      if (!isPressed) setValues((before) => ({ ...before, ...changes }));
    },
    media,
    hasChanges: hasChanges && !isDone.current,
    send() {
      setProblem(undefined);
      setPressed(true);
    },
    isSending: isPressed,
    /** The server has it already, or will in a moment. */
    isOnItsWay: isReady,
    /** Why it could not be sent. Nothing is lost. */
    problem,
    forget,
  };
}
