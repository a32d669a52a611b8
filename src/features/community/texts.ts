import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'community.blockUsers': ['Blocked', 'ब्लॉक किए'],
  'community.commentsC': ['Comments', 'कमेंट'],
  'community.favourites': ['Saved', 'सेव किए'],
  'community.forYou': ['For you', 'आपके लिए'],
  'community.groups': ['Groups', 'ग्रुप'],
  'community.latest': ['Newest', 'सबसे नए'],
  'community.myGroup': ['My groups', 'मेरे ग्रुप'],
  'community.profileMembers': ['Members', 'मेंबर'],
  'community.profilePosts': ['Posts', 'पोस्ट'],
  'community.recent': ['Recent', 'हाल के'],
  'community.reportedPosts': ['Reported', 'रिपोर्ट किए'],
  'community.topContributors': ['Most active', 'सबसे सक्रिय'],
  'community.trending': ['Popular', 'चर्चित'],
};
