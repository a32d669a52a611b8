import { useEffect, useRef, useState } from 'react';
import { alertBox } from '@/foundation/helpers';
import { type Outcome, refusalMessage, saveOutcome } from '@/foundation/store/outcome';
import { localize } from '@/foundation/texts';
import { ResultCard } from './ResultCard';

/** A machine code, or "overlap", and the key of the sentence that says it to a parent. */
type Wording = Record<string, string>;

interface Shown {
  title: string;
  text?: string;
  retry?: () => void;
}

/** Why a save has failed, in a sentence. */
export function sayRefusal(outcome: Outcome, wording: Wording = {}) {
  const said = outcome.ok ? '' : refusalMessage(outcome.error);
  const code = saveOutcome(outcome) === 'overlap' ? 'overlap' : said;
  return localize(wording[code] ?? (said || 'common.couldNotReachUs'));
}

/** Whoever has left the form meanwhile is told all the same. */
const tellLate = ({ title, retry }: Shown) =>
  alertBox(
    localize('common.notSaved'),
    title,
    retry && {
      positiveText: localize('common.tryAgain'),
      onPositiveClick: retry,
      negativeText: localize('common.notnow'),
    },
  );

/** Tells whether the place of the dialog is on the screen: a page may be left by then, and a sheet closed. */
function Place({ tell }: { tell: (isThere: boolean) => void }) {
  useEffect(() => {
    tell(true);
    return () => tell(false);
  }, []);
  return null;
}

/** The one place where a form says why it could not go on. What was typed stays. */
export function useErrorDialog(wording: Wording = {}) {
  const [shown, setShown] = useState<Shown>();
  const [isOpen, setOpen] = useState(false);
  const isThere = useRef(false);

  function show(next: Shown) {
    if (!isThere.current) return tellLate(next);
    setShown(next);
    setOpen(true);
  }
  const close = () => setOpen(false);

  /** Says why a call has failed, unless nobody waits to hear it. What may pass is offered to be tried again. */
  function showRefusal(outcome: Outcome, retry?: () => void) {
    if (!outcome.ok && outcome.superseded) return;
    const error = outcome.ok ? undefined : outcome.error; // an answer that makes no sense is none
    const mayPass = !error || error.status >= 500;
    show({ title: sayRefusal(outcome, wording), retry: mayPass ? retry : undefined });
  }

  const buttons = shown?.retry
    ? [
        {
          title: localize('common.tryAgain'),
          onPress: () => {
            close();
            shown.retry?.();
          },
        },
        { title: localize('common.notnow'), onPress: close },
      ]
    : [{ title: localize('common.ok'), onPress: close }];
  const dialog = (
    <>
      <Place
        tell={(now) => {
          isThere.current = now;
        }}
      />
      <ResultCard
        visible={isOpen}
        onClose={close}
        badge="failed"
        title={shown?.title}
        text={shown?.text}
        buttons={buttons}
      />
    </>
  );
  return { dialog, showRefusal, showError: (key: string, text?: string) => show({ title: localize(key), text }) };
}
