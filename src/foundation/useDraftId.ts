import { useState } from 'react';
import { newDraftId } from './drafts';

/** For what a press makes of something that was found. Sent again, because the answer was lost, it is the same one. */
export function useDraftId(found: string | undefined) {
  const [draft, setDraft] = useState(() => ({ found, id: newDraftId() }));
  if (draft.found !== found) setDraft({ found, id: newDraftId() });
  return draft.id;
}
