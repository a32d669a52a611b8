import type { Baby } from '@contract/babies';
import { ACTIVITY_TYPE, BABY_SCREEN, CONTACT_SOURCE, PUSH_ACTION, PUSH_MODULE } from '@contract/codes';
import type { PushPayload } from '@contract/notifications';
import { openActivity } from '@/features/activities/open';
import { activityKind } from '@/features/activities/register';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { openExternalUrl } from '@/foundation/files';
import { alertBox, decodeHtmlEntities } from '@/foundation/helpers';
import { navigate, type RouteName } from '@/foundation/navigation';
import type { WaitingAction } from '@/foundation/storage';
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
  babies: Baby[];
  babyDetails?: Baby;
  foreground?: boolean;
}
type Open = (given: Given) => void;

/** It may come from a newer server than this app. */
export const sayUnknown = () => alertBox(localize('shell.unknown'), localize('shell.unknownText'));
export const sayNoBaby = () => alertBox(localize('shell.noBaby'));
export const sayUnknownBaby = () => alertBox(localize('shell.unknownBaby'), localize('shell.unknownBabyText'));

/** Messages and links may name what no table knows, or what every object has. */
const found = (table: Record<string, Open>, name = '') => (Object.hasOwn(table, name) ? table[name]! : sayUnknown);

const to =
  (route: RouteName): Open =>
  () =>
    navigate(route);

/** Of the baby that the message is about, else of the current one. */
const toPageOf =
  (route: 'Documents' | 'Allergies' | 'MedicalRecord' | 'EmergencyInformation'): Open =>
  ({ babyDetails }) =>
    navigate(route, { babyDetails });

const BABY: Record<string, Open> = {
  [BABY_SCREEN.ACTIVITY_CONFIGURATION]: to('Tracking'),
  [BABY_SCREEN.SEE_ALL_TRENDS]: to('Analytics'),
  [BABY_SCREEN.FAMILY_CAREGIVER]({ babyDetails }) {
    trackEvent(AnalyticsEvents.babyProfile.item_pressed, { item: 'Family & Caregiver' });
    navigate('FamilyCareGiver', { babyDetails });
  },
  [BABY_SCREEN.IDENTIFICATION_CARD]: ({ babyDetails }) =>
    navigate('BabyIdentificationCardScreen', { updateData: babyDetails }),
};

const toActivity =
  (mode: 'add' | 'detail'): Open =>
  ({ activityType = '', subActivityType: subType, activity, routineId, babyDetails }) => {
    if (!activityKind(activityType)) return sayUnknown();
    openActivity(activityType, mode, { babyDetails, subType, activity, routineId });
  };

const openArticle: Open = ({ slug, parentCategory, childCategory }) => {
  if (slug) navigate('ArticleDetail', { slug });
  else if (parentCategory) {
    navigate('ArticleListScreen', { data: { slug: parentCategory, parentCategory, childCategory } });
  } else navigate('ArticleHomeScreen');
};

const openConsultation: Open = ({ consultationId }) => navigate('EXPERT_RESPONSE', { questionItemId: consultationId });

const DETAILS: Record<string, Open> = {
  [PUSH_MODULE.ACTIVITY]: toActivity('detail'),
  [PUSH_MODULE.BABY]: (given) => found(BABY, given.screen)(given),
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
  [PUSH_MODULE.RECIPES]: ({ slug }) => (slug ? navigate('RecipeSearchListing', { slug }) : navigate('Recipes')),
  [PUSH_MODULE.DOCUMENTS]: toPageOf('Documents'),
  [PUSH_MODULE.ASSISTANT]: to('AskKivo'),
  [PUSH_MODULE.ROUTINE]: to('Baby_Schedule'),
};

const askForSymptoms: Open = ({ babyDetails, activityType, activityId, foreground }) => {
  if (!babyDetails || activityType !== ACTIVITY_TYPE.VACCINATION) return sayUnknown();
  const record = () => navigate('RecordVaccination', { babyDetails, editId: activityId });
  if (foreground) return record();
  const { firstName } = babyDetails;
  alertBox(localize('shell.vaccineSymptoms', { firstName }), localize('shell.vaccineSymptomsText', { firstName }), {
    positiveText: localize('common.add'),
    onPositiveClick: record,
    middleText: localize('common.notNow'),
    cancelable: true,
  });
};

const ADD: Record<string, Open> = { [PUSH_MODULE.ACTIVITY]: toActivity('add') };

const EDIT: Record<string, Open> = {
  [PUSH_MODULE.ACTIVITY]: askForSymptoms,
  [PUSH_MODULE.APP_INQUIRY]: ({ appInquiryId = '' }) => navigate('ServiceRequestDetails', { appInquiryId }),
  [PUSH_MODULE.CONSULTATION]: openConsultation,
};

/** They show what belongs to a baby, and nothing to those who have none yet. */
const OF_BABY = new Set<string | undefined>([
  PUSH_MODULE.ACTIVITY,
  PUSH_MODULE.BABY,
  PUSH_MODULE.EMERGENCY_INFORMATION,
  PUSH_MODULE.MEDICAL_HISTORY,
  PUSH_MODULE.ALLERGY,
  PUSH_MODULE.DOCUMENTS,
  PUSH_MODULE.ROUTINE,
]);

/** The current baby never takes the place of one that was shared only just now, or is no longer. */
const toModule =
  (modules: Record<string, Open>): Open =>
  (given) => {
    if (given.patientId && !given.babyDetails) sayUnknownBaby();
    else if (!given.babies.length && OF_BABY.has(given.module)) sayNoBaby();
    else found(modules, given.module)(given);
  };

const toPage =
  (open: (url: string, title?: string) => void): Open =>
  ({ url = '', title }) =>
    /^https?:/i.test(url) ? open(url, title) : sayUnknown();

/** Some senders encode the parts of a mail themselves. */
function encoded(text = '') {
  try {
    return encodeURIComponent(decodeURIComponent(text));
  } catch {
    return encodeURIComponent(text);
  }
}

const ACTIONS: Record<string, Open> = {
  [PUSH_ACTION.OPEN_APP]() {}, // which has happened by now
  [PUSH_ACTION.OPEN_MODULE_ADD]: toModule(ADD),
  [PUSH_ACTION.OPEN_MODULE_EDIT]: toModule(EDIT),
  [PUSH_ACTION.OPEN_MODULE_DETAILS]: toModule(DETAILS),
  [PUSH_ACTION.OPEN_WEB_VIEW]: toPage((uri, title = '') => navigate('CommonWebView', { title, uri })),
  [PUSH_ACTION.OPEN_BROWSER]: toPage(openExternalUrl),
  [PUSH_ACTION.TRIGGER_EMAIL_SEND]: ({ email = '', subject, content }) =>
    openExternalUrl(`mailto:${encoded(email)}?subject=${encoded(subject)}&body=${encoded(content)}`),
  [PUSH_ACTION.SHOW_MESSAGE_HTML]: ({ content }) =>
    navigate('CommonWebView', { title: ' ', html: decodeHtmlEntities(content) }),
  [PUSH_ACTION.TRIGGER_FEEDBACK]: () => navigate('SupportAndFeedBack', { source: CONTACT_SOURCE.FEEDBACK }),
};

/** Opens what an action asks for, or says that it can't. */
export function notificationHandler(message: WaitingAction, babies: Baby[]) {
  const payload = payloadOf(message);
  if (!payload) return sayUnknown();
  try {
    const babyDetails = babies.find(({ id }) => id === payload.patientId);
    found(ACTIONS, actionOf(message))({ ...payload, babies, babyDetails, foreground: message.foreground });
  } catch {
    sayUnknown();
  }
}
