import { ACTIVITY_TYPE, BABY_SCREEN, PUSH_ACTION, PUSH_MODULE } from '@contract/codes';
import type { Baby, PushPayload } from '@contract/types';
import { openActivity } from '@/features/activities/open';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import type { WaitingAction } from '@/foundation/app/routines';
import { ContactInquirySourceEnum } from '@/foundation/enums';
import { openExternalUrl } from '@/foundation/files';
import { alertBox, decodeHtmlEntities } from '@/foundation/helpers';
import { navigate, type RouteName } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';

export const actionOf = (message: WaitingAction) => message.data?.action ?? message.action;

/** Nothing when it can't be read. */
export function payloadOf(message: WaitingAction): PushPayload | undefined {
  if (!message.data?.payload) return message as PushPayload;
  try {
    return JSON.parse(message.data.payload) ?? undefined;
  } catch {
    return undefined;
  }
}

interface Given extends PushPayload {
  babyDetails?: Baby;
  foreground?: boolean;
}
type Open = (given: Given) => void;

const to =
  (route: RouteName): Open =>
  () =>
    navigate(route);

/** Of the baby that the message is about, else of the current one. */
const toPageOf =
  (route: 'Documents' | 'Allergies' | 'MedicalRecord' | 'EmergencyInformation'): Open =>
  ({ babyDetails }) =>
    navigate(route, { babyDetails });

const openBaby: Open = ({ screen, babyDetails }) => {
  if (screen === BABY_SCREEN.ACTIVITY_CONFIGURATION) navigate('Tracking');
  if (screen === BABY_SCREEN.SEE_ALL_TRENDS) navigate('Analytics');
  if (screen === BABY_SCREEN.FAMILY_CAREGIVER) {
    trackEvent(AnalyticsEvents.babyProfile.item_pressed, { item: 'Family & Caregiver' });
    navigate('FamilyCareGiver', { babyDetails });
  }
};

const openArticle: Open = ({ babyDetails: _, foreground: __, ...payload }) => {
  const { slug, parentCategory } = payload;
  if (slug) navigate('ArticleDetail', { slug });
  else if (parentCategory) navigate('ArticleListScreen', { data: { ...payload, slug: parentCategory } });
  else navigate('ArticleHomeScreen');
};

const openConsultation: Open = ({ consultationId }) => navigate('EXPERT_RESPONSE', { questionItemId: consultationId });

const DETAILS: Record<string, Open | undefined> = {
  [PUSH_MODULE.ACTIVITY]: ({ activityType = '', subActivityType, activity, babyDetails }) =>
    openActivity(activityType, 'detail', { babyDetails, subType: subActivityType, activity }),
  [PUSH_MODULE.BABY]: openBaby,
  [PUSH_MODULE.ARTICLE]: openArticle,
  [PUSH_MODULE.APPOINTMENT]: ({ appointmentId }) => navigate('APPOINTMENTS_DETAILS', { appointmentId }),
  [PUSH_MODULE.CONSULTATION]: openConsultation,
  [PUSH_MODULE.EMERGENCY_INFORMATION]: toPageOf('EmergencyInformation'),
  [PUSH_MODULE.APP_INQUIRY]: to('ServiceRequest'),
  [PUSH_MODULE.PARENTING_GUIDE]: to('Parenting_Guides'),
  [PUSH_MODULE.MEDICAL_HISTORY]: toPageOf('MedicalRecord'),
  [PUSH_MODULE.ALLERGY]: toPageOf('Allergies'),
  [PUSH_MODULE.ASK_AN_EXPERT]: to('Ask_an_Expert_Home'),
  [PUSH_MODULE.BABY_NAMES]: to('BABY_NAMES'),
  [PUSH_MODULE.DOCUMENTS]: toPageOf('Documents'),
  [PUSH_MODULE.ASSISTANT]: to('AskKivo'),
  [PUSH_MODULE.ROUTINE]: to('Baby_Schedule'),
};

const add: Open = ({ module, activityType = '', subActivityType, routineId, babyDetails }) => {
  if (module !== PUSH_MODULE.ACTIVITY) return;
  openActivity(activityType, 'add', { babyDetails, subType: subActivityType, routineId });
};

const edit: Open = (given) => {
  const { module, babyDetails, activityType, activityId, appInquiryId, foreground } = given;
  if (!babyDetails) {
    if (module === PUSH_MODULE.APP_INQUIRY && appInquiryId) navigate('ServiceRequestDetails', { appInquiryId });
    if (module === PUSH_MODULE.CONSULTATION) openConsultation(given);
    return;
  }
  if (module !== PUSH_MODULE.ACTIVITY || activityType !== ACTIVITY_TYPE.VACCINATION) return;
  const record = () => navigate('RecordVaccination', { babyDetails, editId: activityId });
  if (foreground) return record();
  const { firstName } = babyDetails;
  alertBox(localize('shell.vaccineSymptoms', { firstName }), localize('shell.vaccineSymptomsText', { firstName }), {
    positiveText: localize('common.yes'),
    onPositiveClick: record,
    negativeText: localize('common.no'),
    cancelable: true,
  });
};

/** The current baby never takes the place of one that was shared only just now, or is no longer. */
const ofKnownBaby =
  (open: Open): Open =>
  (given) => {
    if (given.patientId && !given.babyDetails) alertBox(localize('shell.unknownBaby'));
    else open(given);
  };

/** Some senders encode the parts of a mail themselves. */
function encoded(text = '') {
  try {
    return encodeURIComponent(decodeURIComponent(text));
  } catch {
    return encodeURIComponent(text);
  }
}

const ACTIONS: Record<string, Open | undefined> = {
  [PUSH_ACTION.OPEN_MODULE_ADD]: ofKnownBaby(add),
  [PUSH_ACTION.OPEN_MODULE_EDIT]: ofKnownBaby(edit),
  [PUSH_ACTION.OPEN_MODULE_DETAILS]: ofKnownBaby((given) => DETAILS[given.module ?? '']?.(given)),
  [PUSH_ACTION.OPEN_WEB_VIEW]: ({ url, title = '' }) => url && navigate('CommonWebView', { title, uri: url }),
  [PUSH_ACTION.OPEN_BROWSER]: ({ url = '' }) => /^https?:/i.test(url) && openExternalUrl(url),
  [PUSH_ACTION.TRIGGER_EMAIL_SEND]: ({ email = '', subject, content }) =>
    openExternalUrl(`mailto:${encoded(email)}?subject=${encoded(subject)}&body=${encoded(content)}`),
  [PUSH_ACTION.SHOW_MESSAGE_HTML]: ({ content }) =>
    navigate('CommonWebView', { title: ' ', html: decodeHtmlEntities(content) }),
  [PUSH_ACTION.TRIGGER_FEEDBACK]: () =>
    navigate('SupportAndFeedBack', { source: ContactInquirySourceEnum.WFD_FEEDBACK }),
};

/** Opens what an action asks for. What nobody knows, or can't be read, opens nothing. */
export function notificationHandler(message: WaitingAction, babies: Baby[]) {
  const payload = payloadOf(message);
  if (!payload) return;
  try {
    const babyDetails = babies.find(({ id }) => id === payload.patientId);
    ACTIONS[actionOf(message) ?? '']?.({ ...payload, babyDetails, foreground: message.foreground });
  } catch {
    // a message from a newer server, perhaps
  }
}
