import type { Id, Iso } from '@contract/types';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, removeFromStorage, saveToStorage } from '@/foundation/storage';

const { ASK_WFD_QUESTION_ANSWER_LIST: KEY } = LOCAL_STORAGE_DATA_KEY;
const HOUR = 3_600_000;

export interface Exchange {
  id: Id;
  question: string;
  answer: string;
  at: Iso;
}

interface Conversation {
  /** An hour later the next one begins. */
  firstQuestionDateTime: Iso;
  exchanges: Exchange[];
}

/** The running conversation, which the device keeps for an hour after its first question. */
export function keptExchanges(now = Date.now()): Exchange[] {
  const kept = getFromStorage<Conversation>(KEY);
  if (kept?.exchanges && now - Date.parse(kept.firstQuestionDateTime) < HOUR) return kept.exchanges;
  forgetConversation();
  return [];
}

/** An answer that comes a second time is the same one. */
export function keepExchange(exchange: Exchange): Exchange[] {
  const before = keptExchanges();
  if (before.some(({ id }) => id === exchange.id)) return before;
  const exchanges = [...before, exchange];
  saveToStorage(KEY, { firstQuestionDateTime: exchanges[0]!.at, exchanges });
  return exchanges;
}

export const forgetConversation = () => removeFromStorage(KEY);
