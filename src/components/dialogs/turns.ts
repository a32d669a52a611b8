import { createContext, use, useEffect, useState } from 'react';
import { observable } from '@/platform/observable';

/** How long an overlay takes to leave; platforms fail to show a second one before that. */
const LEAVE = 200;

/**
 * Stands around overlays that nobody asked for. They come when nothing else lies over the screen, and only while this
 * says "now": a greeting must not cover what a parent is about to choose.
 */
export const Unasked = createContext<'now' | 'later' | undefined>(undefined);

interface Turn {
  isUnasked: boolean;
  show: () => void;
}

let open = 0;
let leaving = 0;
const waiting = new Set<Turn>();

/** True while one overlay leaves and the next waits for its turn. */
export const between = observable(false);

export const countOpen = () => open;

const isNext = ({ isUnasked }: Turn) => !isUnasked || !open;

function letIn() {
  for (const turn of leaving ? [] : waiting) {
    if (!isNext(turn)) continue;
    waiting.delete(turn);
    open += 1;
    turn.show();
  }
  between.set(leaving > 0 && [...waiting].some(isNext));
}

/** True once the overlay may show: not while another is on its way out, so that two in a row never flash. */
export function useTurn(visible: boolean): boolean {
  const unasked = use(Unasked);
  const isUnasked = !!unasked;
  const wanted = visible && unasked !== 'later';
  const [isMine, setMine] = useState(false);
  useEffect(() => {
    if (!wanted) return;
    const turn = { isUnasked, show: () => setMine(true) };
    waiting.add(turn);
    letIn();
    return () => {
      setMine(false);
      if (!waiting.delete(turn)) {
        open -= 1;
        leaving += 1;
        setTimeout(() => {
          leaving -= 1;
          letIn();
        }, LEAVE);
      }
      letIn();
    };
  }, [wanted, isUnasked]);
  return wanted && isMine;
}
