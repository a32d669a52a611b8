import type { Id, Memory } from '@contract/types';
import { useState } from 'react';
import { useCall } from '@/foundation/store/useCall';
import { markFavourite, markNonFavourite } from './calls';

/** Hearts answer the finger at once, and go back when the server doesn't hear of it. */
export function useHearts() {
  const [mark] = useCall(markFavourite);
  const [unmark] = useCall(markNonFavourite);
  const [pressed, setPressed] = useState<Record<Id, boolean>>({});

  async function press({ id, isFavourite }: Memory) {
    setPressed((before) => ({ ...before, [id]: !isFavourite }));
    const answer = await (isFavourite ? unmark : mark)({ memoryId: id });
    if (!answer.ok && !answer.superseded) setPressed((before) => ({ ...before, [id]: isFavourite }));
    return answer.ok;
  }
  const withHeart = (memory: Memory): Memory =>
    memory.id in pressed && pressed[memory.id] !== memory.isFavourite
      ? { ...memory, isFavourite: pressed[memory.id]! }
      : memory;
  return { press, withHeart };
}
