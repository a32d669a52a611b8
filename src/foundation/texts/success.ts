import type { Texts } from '../texts';

/** What is said after something was saved: a title, and for most a sentence below it. */
export const success: Texts = {
  'success.caregiverUpdatedSuccessfully': ['Caregiver saved', 'केयरगिवर की जानकारी सेव हो गई'],
  'success.yourCaregiverHasBeenUpdatedSuccessfully': ['The changes apply at once.', 'बदलाव तुरंत लागू हो गए हैं।'],

  'success.comment_deleted_successfully': ['Comment deleted', 'कमेंट हटाया गया'],
  'success.post_deleted_successfully': ['Post deleted', 'पोस्ट हटाया गया'],

  'success.passwordChangedSuccessfully': ['Your new password is set', 'आपका नया पासवर्ड लग गया है'],
};
