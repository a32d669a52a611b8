import { call } from '@/foundation/store/call';

export const submitAskWfd = call('ASK_KIVO/SUBMIT_ASK_WFD', 'POST /ask-wfd/ask', {
  outdates: ['POST /ask-wfd/search?'],
});
export const clearConversation = call('ASK_KIVO/CLEAR_CONVERSATION', 'PUT /ask-wfd/clear-conversation');
export const getConversationHistory = call('ASK_KIVO/GET_CONVERSATION_HISTORY', 'POST /ask-wfd/search?');
