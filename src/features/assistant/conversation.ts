import type { Id } from '@contract/types';
import {
  type Exchange,
  getFromStorage,
  LOCAL_STORAGE_DATA_KEY,
  removeFromStorage,
  saveToStorage,
} from '@/foundation/storage';

const { ASK_WFD_QUESTION_ANSWER_LIST: KEY } = LOCAL_STORAGE_DATA_KEY;
const HOUR = 3_600_000;

const kept = () => getFromStorage(KEY);

const about = (babyId: Id | undefined, exchanges: Exchange[]) => exchanges.filter((one) => one.babyId === babyId);

/** What the chat about a baby opens with: the last conversation, for an hour after the first question. */
export function keptExchanges(babyId?: Id): Exchange[] {
  const conversation = kept();
  if (conversation?.exchanges && Date.now() - Date.parse(conversation.firstQuestionDateTime) < HOUR)
    return about(babyId, conversation.exchanges);
  forgetConversation();
  return [];
}

/** An answer that comes a second time is the same one. What somebody is reading stays, however late it gets. */
export function keepExchange(exchange: Exchange): Exchange[] {
  const before = kept()?.exchanges ?? [];
  const isKept = before.some(({ id }) => id === exchange.id);
  const exchanges = isKept ? before : [...before, exchange];
  saveToStorage(KEY, { firstQuestionDateTime: exchanges[0]!.at, exchanges });
  return about(exchange.babyId, exchanges);
}

export const forgetConversation = () => removeFromStorage(KEY);
