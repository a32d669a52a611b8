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

/** What a chat opens with: its last conversation, for an hour after the first question. */
export function keptExchanges(now = Date.now()): Exchange[] {
  const conversation = kept();
  if (conversation?.exchanges && now - Date.parse(conversation.firstQuestionDateTime) < HOUR)
    return conversation.exchanges;
  forgetConversation();
  return [];
}

/** An answer that comes a second time is the same one. What somebody is reading stays, however late it gets. */
export function keepExchange(exchange: Exchange): Exchange[] {
  const before = kept()?.exchanges ?? [];
  if (before.some(({ id }) => id === exchange.id)) return before;
  const exchanges = [...before, exchange];
  saveToStorage(KEY, { firstQuestionDateTime: exchanges[0]!.at, exchanges });
  return exchanges;
}

export const forgetConversation = () => removeFromStorage(KEY);
