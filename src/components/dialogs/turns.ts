import { createContext, use, useEffect, useState } from 'react';
import { observable } from '@/platform/observable';

/**
 * Stands around overlays that nobody asked for. They come when nothing else lies over the screen, and only while this
 * says "now": a greeting must not cover what a parent is about to choose.
 */
export const Unasked = createContext<'now' | 'later' | undefined>(undefined);

/** Stands around the card of an alert on an iPhone, which fails to show any other overlay beside it: they wait for its end. */
export const Alone = createContext(false);

interface Turn {
  isUnasked: boolean;
  isAlone: boolean;
  show: () => void;
}

let open = 0;
let isOneAlone = false;
/** Still on the screen: platforms fail to show another one before they are gone. */
const leaving = new Set<object>();
const waiting = new Set<Turn>();

/** True while one overlay leaves and the next waits for its turn. */
export const between = observable(false);

export const countOpen = () => open;

const isNext = ({ isUnasked, isAlone }: Turn) => !isOneAlone && (!open || !(isUnasked || isAlone));

function letIn() {
  for (const turn of leaving.size ? [] : waiting) {
    if (!isNext(turn)) continue;
    waiting.delete(turn);
    open += 1;
    isOneAlone = turn.isAlone;
    turn.show();
  }
  between.set(leaving.size > 0 && [...waiting].some(isNext));
}

function hasLeft(overlay: object) {
  if (leaving.delete(overlay)) letIn();
}

/**
 * True once the overlay may show: not while another is on its way out, so that two in a row never flash. `isThere` says
 * whether anything of it is on the screen.
 */
export function useTurn(visible: boolean, isThere: boolean): boolean {
  const [overlay] = useState(() => ({}));
  const unasked = use(Unasked);
  const isUnasked = !!unasked;
  const isAlone = use(Alone);
  const wanted = visible && unasked !== 'later';
  const [isMine, setMine] = useState(false);
  useEffect(() => {
    if (!wanted) return;
    const turn = { isUnasked, isAlone, show: () => setMine(true) };
    waiting.add(turn);
    letIn();
    return () => {
      setMine(false);
      if (!waiting.delete(turn)) {
        open -= 1;
        if (isAlone) isOneAlone = false;
        leaving.add(overlay);
      }
      letIn();
    };
  }, [wanted, isUnasked]);
  useEffect(() => {
    if (!isThere) hasLeft(overlay);
  }, [wanted, isThere]);
  useEffect(() => () => hasLeft(overlay), []);
  return wanted && isMine;
}
