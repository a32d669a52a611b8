import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'analytics.before.day': ['The day before', 'उससे पिछला दिन'],
  'analytics.before.month': ['The month before', 'उससे पिछला महीना'],
  'analytics.before.week': ['The week before', 'उससे पिछला हफ़्ता'],
  'analytics.byNow.day': ['Yesterday by this time', 'कल इस समय तक'],
  'analytics.byNow.month': ['Last month by this time', 'पिछले महीने इस समय तक'],
  'analytics.byNow.week': ['Last week by this time', 'पिछले हफ़्ते इस समय तक'],
  'analytics.entries': ['Everything logged', 'जो भी दर्ज हुआ'],
  'analytics.filter': ['Activities to show', 'कौन-सी एक्टिविटी दिखाएँ'],
  'analytics.logged_one': ['entry', 'एंट्री'],
  'analytics.logged_other': ['entries', 'एंट्री'],
  'analytics.nothing': ['Nothing logged for {babyName} then', '{babyName}: इस समय की कोई एंट्री नहीं'],
  'analytics.open': ['See all of {activityName}', '{activityName}: सब देखें'],
  'analytics.share': ['Share this view', 'यह जानकारी शेयर करें'],
  'analytics.subtitle': ['How {babyName} is doing', '{babyName} के दिन, एक नज़र में'],
  'analytics.that.day': ['This day', 'यह दिन'],
  'analytics.that.month': ['This month', 'यह महीना'],
  'analytics.that.week': ['This week', 'यह हफ़्ता'],
  'analytics.this.day': ['Today', 'आज'],
  'analytics.this.month': ['This month', 'इस महीने'],
  'analytics.this.week': ['This week', 'इस हफ़्ते'],
};
