import { useEffect, useState } from 'react';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, removeFromStorage, saveToStorage } from '@/foundation/storage';

const { FIRST_RUN_ANSWERS } = LOCAL_STORAGE_DATA_KEY;

/** The questions about the baby, then those about the user: the later ones take the place of the earlier. */
type Part = 'baby' | 'own';

/** What was answered before the app was closed or loaded anew. */
export const useAnswersSoFar = <Answers>(part: Part) =>
  useState(() => (getFromStorage(FIRST_RUN_ANSWERS)?.[part] ?? {}) as Partial<Answers>)[0];

/** Keeps answers on the device until the server has them; signing out forgets them. */
export function useKeptAnswers(part: Part, answers: object) {
  const text = JSON.stringify(answers);
  useEffect(() => saveToStorage(FIRST_RUN_ANSWERS, { [part]: answers }), [text]);
}

export const forgetAnswers = () => removeFromStorage(FIRST_RUN_ANSWERS);
