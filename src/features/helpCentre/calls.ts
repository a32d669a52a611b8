import { added, questionOf } from '@/foundation/store/answers';
import { call } from '@/foundation/store/call';

// What was read once can be read again without a connection, when help is needed most.
const isKept = true;
export const getFaqModuleList = call('HELPCENTER/GET_FAQ_MODULE_LIST', 'GET /cms/faq/modules', { isKept });
export const getFaqSubModuleList = call('HELPCENTER/GET_FAQ_SUBMODULE_LIST', 'GET /cms/faq/{module}/sub-modules', {
  isKept,
});
export const getFaqList = call('HELPCENTER/GET_FAQ_LIST', 'GET /cms/faq/search', { isKept });
/** The same by words, which nobody looks up twice. */
export const searchFaqs = call('HELPCENTER/SEARCH_FAQS', 'GET /cms/faq/search');
export const getFaqDetails = call('HELPCENTER/GET_FAQ_Details', 'GET /cms/faq/{faqId}');

export const getAppEnquiry = call('HELPCENTER/GET_APP_INQUIRY', 'POST /common/app-inquiry/search');
/** They tell how many there are, too. */
export const LATEST_REQUESTS = { data: { page: 1, size: 10, sortBy: 'createdDate', sortOrder: 1 } };
export const getAppInquiryDetails = call('HELPCENTER/GET_APP_INQUIRY_DETAILS', 'GET /common/app-inquiry/{inquiryId}');
export const postAppInquiry = call('HELPCENTER/POST_APP_INQUIRY', 'POST /common/app-inquiry', {
  outdates: ['POST /common/app-inquiry/search'],
});
export const getReplyAppInquiry = call(
  'HELPCENTER/GET_REPLY_APP_INQUIRY',
  'GET /common/app-inquiry/{inquiryId}/replies',
);
export const postReplyAppInquiry = call('HELPCENTER/REPLY_APP_INQUIRY', 'POST /common/app-inquiry/{inquiryId}/reply', {
  outdates: ['GET /common/app-inquiry/{inquiryId}/replies'],
  after: (reply, { inquiryId }) => [added(questionOf(getReplyAppInquiry, { inquiryId }), reply, 'end')],
});

export const sendAlternateEmailOtp = call('HELPCENTER/SEND_ALTERNATE_EMAIL_OTP', 'POST /user/sendAlternateEmailOtp');
export const validateAlternateEmailOtp = call(
  'HELPCENTER/VALIDATE_ALTERNATE_EMAIL_OTP',
  'POST /user/validateAlternateEmailOtp',
  { outdates: ['GET /user/me'] },
);
export const submitFeedback = call('SUPPORTANDFEEDBACK/SUBMIT_FEEDBACK', 'POST /contact-inquiry');
