import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'helpCenter.all': ['All', 'सभी'],
  'helpCenter.askQuestion': ['What do you need help with?', 'किस बात में मदद चाहिए?'],
  'helpCenter.faqs': ['Questions and answers', 'सवाल और जवाब'],
  'helpCenter.helpCenter': ['Help', 'मदद'],
  'helpCenter.noResultFound': ['No answer found for “{text}”.', '“{text}” का जवाब नहीं मिला।'],
  'helpCenter.openRequest_one': ['One is still open', 'एक अभी खुली है'],
  'helpCenter.openRequest_other': ['{count} are still open', '{count} अभी खुली हैं'],
  'helpCenter.raiseRequest': ['Ask our support team', 'सपोर्ट टीम से पूछें'],
  'helpCenter.selfService': ['Write to us', 'हमें लिखें'],
  'helpCenter.serviceProgress': ['Your requests', 'आपकी रिक्वेस्ट'],
  'helpCenter.topics': ['Topics', 'विषय'],
};
