import { randomUUID } from 'node:crypto';
import { ARTICLE_CATEGORY, BABY_SCREEN, CLOSE_POPUP, POPUP_SCREEN, PUSH_ACTION, PUSH_MODULE } from '@contract/codes';
import type { Popup, PushPayload } from '@contract/types';
import { opens } from '../content/banners';
import { json } from '../db/connection';
import { DEMO_RECORDS, type Family } from '../demo/family';
import type { Push } from '../events';
import { storedPicture } from '../pictures';

type Message = [title: string, body: string, module: string, payload?: PushPayload, isUnread?: 'unread'];

const M = PUSH_MODULE;
const HOUR = 3_600_000;

/** Today, yesterday and the day before; the newest comes first. */
function messagesOf({ babies }: Family): Message[][] {
  const [mia, leo, zoe] = [babies.mia, babies.leo, babies.zoe].map(({ id }) => ({ patientId: id }));
  const { consultation, appointment } = DEMO_RECORDS;
  const medicine = { ...mia, activityType: 'medicine' };
  return [
    [
      ['Vitamin D for Mia', 'Due in 5 minutes.', M.ACTIVITY, medicine, 'unread'],
      [
        'Dr. Asha Rao has answered',
        'Thank you for the photo. This looks harmless, and here is what helps …',
        M.CONSULTATION,
        { consultationId: consultation },
        'unread',
      ],
      [
        'Leo: time for tummy time',
        'A few minutes are enough.',
        M.ACTIVITY,
        { ...leo, activityType: 'other', subActivityType: 'tummy-time' },
        'unread',
      ],
      [
        'Check-up tomorrow',
        "Mia's appointment with Dr. Rao is at 10:30 AM. Any questions to write down?",
        M.APPOINTMENT,
        { ...mia, appointmentId: appointment },
        'unread',
      ],
      ['Next: a walk outside', "Mia's routine has it at this time.", M.ROUTINE, mia, 'unread'],
      ['Your request was answered', 'We found out why the chart was empty.', M.APP_INQUIRY, {}, 'unread'],
      [
        "Mia's week at a glance",
        'Longer nights, shorter naps.',
        M.BABY,
        { ...mia, screen: BABY_SCREEN.SEE_ALL_TRENDS },
      ],
      ['Vitamin D for Mia', 'Due in 5 minutes.', M.ACTIVITY, medicine],
    ],
    [
      [
        'Mia: time to measure again',
        'How is the temperature now?',
        M.ACTIVITY,
        { ...mia, activityType: 'temperature' },
        'unread',
      ],
      [
        "Leo's next vaccines",
        'They are due soon. Is there a date yet?',
        M.ACTIVITY,
        { ...leo, activityType: 'vaccination' },
        'unread',
      ],
      [
        'Zara shares Zoe with you',
        'You can now see and add records.',
        M.BABY,
        { ...zoe, screen: BABY_SCREEN.FAMILY_CAREGIVER },
      ],
      [
        'When babies refuse vegetables',
        'Seven small tricks that need no fight.',
        M.ARTICLE,
        { parentCategory: ARTICLE_CATEGORY.FOOD_RECIPES, childCategory: 'all' },
      ],
      ['New in your guide', 'Months 13 to 15: first words and big feelings.', M.PARENTING_GUIDE],
      ["Is Leo's emergency card complete?", 'Two numbers are still missing.', M.EMERGENCY_INFORMATION, leo],
      ['Papers in one place', 'Take a photo of the vaccination card, just in case.', M.DOCUMENTS],
      ['Leo grows fast', 'A month has passed since you measured him.', M.ACTIVITY, { ...leo, activityType: 'growth' }],
      ['Vitamin D for Mia', 'Due in 5 minutes.', M.ACTIVITY, medicine],
    ],
    [
      ['Something new?', 'Many babies of her age start to climb.', M.ACTIVITY, { ...mia, activityType: 'milestone' }],
      ['A question on your mind?', 'Our doctors answer within a day.', M.ASK_AN_EXPERT],
      ['Awake again?', 'Kivo is too, and knows a lot about short nights.', M.ASSISTANT],
      ['Does Mia react to a food?', 'Note it, and we warn everyone who feeds her.', M.ALLERGY, mia],
      ['Worth knowing for doctors', "Keep your family's conditions up to date.", M.MEDICAL_HISTORY],
      ['Names with a story', 'For friends who are still looking.', M.BABY_NAMES],
      [
        'Too many activities?',
        'Choose the ones that matter to you.',
        M.BABY,
        { ...mia, screen: BABY_SCREEN.ACTIVITY_CONFIGURATION },
      ],
      ['Welcome to Wrenfold', 'Good reads for quiet minutes are waiting for you.', M.ARTICLE],
    ],
  ];
}

const LATER = { text: 'Not now', action: CLOSE_POPUP } as const;
const POPUPS: Popup[] = [
  {
    text: 'You take such good care of Mia and Leo',
    primaryCTA: { text: 'See our week', ...opens(M.BABY, { screen: BABY_SCREEN.SEE_ALL_TRENDS }) },
    secondaryCTA: LATER,
    screen: POPUP_SCREEN.BABY_DASHBOARD,
    delay: 150,
  },
  {
    image: { original: storedPicture('pages/popup-names').original },
    primaryCTA: { text: 'Look at names', ...opens(M.BABY_NAMES) },
    secondaryCTA: LATER,
    screen: POPUP_SCREEN.MORE,
  },
];

/** Ana's inbox. */
export async function fillInbox(family: Family) {
  const { services, people, ago } = family;
  const now = services.settings.now();
  const add = ({ title, body, action, payload }: Push, at: Date, isRead: boolean) => services.db.rows`
    insert into notifications (id, user_id, title, body, action, payload, at, is_read)
    values (${randomUUID()}, ${people.ana.id}, ${title}, ${body}, ${action}, ${json(payload)}, ${at}, ${isRead})`;

  for (const [day, messages] of messagesOf(family).entries()) {
    const end = day ? ago(day, '21:00') : now;
    const isEarly = end.getTime() - ago(day, '07:00').getTime() < HOUR;
    const start = ago(day, isEarly ? '00:00' : '07:00').getTime();
    const step = (end.getTime() - start) / messages.length;
    for (const [index, [title, body, module, payload, unread]] of messages.entries()) {
      const at = new Date(end.getTime() - (index + 0.5) * step);
      await add({ title, body, ...opens(module, payload) }, at, !unread);
    }
  }
  for (const popup of POPUPS) {
    await add({ title: 'Wrenfold', action: PUSH_ACTION.TRIGGER_POPUP, payload: popup }, now, false);
  }
}
