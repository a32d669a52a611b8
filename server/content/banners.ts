import { BABY_SCREEN, BANNER_PLACEMENT, BANNER_SCREEN, BANNER_SLUG, PUSH_ACTION, PUSH_MODULE } from '@contract/codes';
import type { Banner, PushPayload } from '@contract/types';
import { type Drawing, picture } from '../pictures';

type Row = {
  slug: string;
  screen: string;
  placement: string;
  drawing: Drawing;
  action?: Banner['action'];
  payload?: PushPayload;
  metaData?: Banner['metaData'];
};

const { TOP, MID, BOTTOM, ADHOC } = BANNER_PLACEMENT;
const EXPIRY = '2099-12-31T23:59:59.999Z';

const PEACH: Drawing['colors'] = ['#FFE9DC', '#FFD3C2'];
const LILAC: Drawing['colors'] = ['#ECE8FF', '#D8D0FF'];
const MINT: Drawing['colors'] = ['#DFF5EC', '#BFE8D8'];
const SKY: Drawing['colors'] = ['#E0F0FF', '#C2DFFB'];
const SUN: Drawing['colors'] = ['#FFF3D1', '#FFE3A3'];
const ROSE: Drawing['colors'] = ['#FFE4EC', '#FFC9D8'];

const wide = (title: string, glyph: string, colors: Drawing['colors'], subTitle?: string): Drawing => ({
  width: 1080,
  height: 380,
  round: 48,
  title,
  subTitle,
  glyph,
  colors,
});
/** One of three beside each other. */
const tile = (title: string, glyph: string, colors: Drawing['colors']): Drawing => ({
  width: 360,
  height: 400,
  round: 40,
  title,
  glyph,
  colors,
});
const plain = (glyph: string): Drawing => ({ width: 480, height: 480, glyph });

const opens = (module: string, payload: PushPayload = {}): Pick<Row, 'action' | 'payload'> => ({
  action: PUSH_ACTION.OPEN_MODULE_DETAILS,
  payload: { module, ...payload },
});
const adds = (activityType: string): Pick<Row, 'action' | 'payload'> => ({
  action: PUSH_ACTION.OPEN_MODULE_ADD,
  payload: { module: PUSH_MODULE.ACTIVITY, activityType },
});

const S = BANNER_SCREEN;
const TRENDS = opens(PUSH_MODULE.BABY, { screen: BABY_SCREEN.SEE_ALL_TRENDS });

/** The app reads one page of 50: never let this list grow beyond it. */
const BANNERS: Row[] = [
  {
    slug: BANNER_SLUG.HOME_HEADER,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: { width: 1170, height: 900, colors: ['#F3EEFF', '#FFF3EA'] },
  },
  {
    slug: BANNER_SLUG.HOME_HEADER_SCROLL,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: { width: 1170, height: 345, colors: ['#F3EEFF', '#FFF3EA'] },
  },
  {
    slug: BANNER_SLUG.SEE_ALL_TRENDS,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: wide('See all trends', 'bar-chart', LILAC, 'Days and weeks at a glance'),
    ...TRENDS,
  },
  {
    slug: BANNER_SLUG.NO_MEDICINES,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: wide('No medicines yet', 'pill', MINT, 'Add one and never miss a dose'),
  },
  {
    slug: BANNER_SLUG.NO_VACCINATIONS,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: wide('Choose your country', 'syringe', SKY, 'and see the vaccination schedule'),
  },
  {
    slug: BANNER_SLUG.PHARMACY,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: tile('Medicines', 'pill', MINT),
    ...opens(PUSH_MODULE.ACTIVITY, { activityType: 'medicine' }),
  },
  {
    slug: BANNER_SLUG.DIET_RECIPES,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: tile('Recipes', 'pot-of-food', SUN),
    ...opens(PUSH_MODULE.ARTICLE),
  },
  {
    slug: BANNER_SLUG.ASK_AN_EXPERT,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: tile('Ask an expert', 'stethoscope', SKY),
    ...opens(PUSH_MODULE.ASK_AN_EXPERT),
  },
  {
    slug: BANNER_SLUG.DOCUMENTS,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: tile('Documents', 'page-facing-up', PEACH),
    ...opens(PUSH_MODULE.DOCUMENTS),
  },
  {
    slug: BANNER_SLUG.ASK_AI,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: wide('Ask Kivo', 'speech-balloon', LILAC, 'Answers at any hour of the night'),
    ...opens(PUSH_MODULE.ASSISTANT),
  },
  {
    slug: BANNER_SLUG.ROUTINE,
    screen: S.BABY_DASHBOARD,
    placement: ADHOC,
    drawing: wide('Plan a daily routine', 'alarm-clock', SUN, 'One calm day after the other'),
    ...opens(PUSH_MODULE.ROUTINE),
  },
  {
    slug: BANNER_SLUG.NO_PENDING_MILESTONE,
    screen: S.MILESTONE_DASHBOARD,
    placement: ADHOC,
    drawing: wide('All milestones reached', 'trophy', SUN, 'What a wonderful journey'),
  },
  {
    slug: BANNER_SLUG.BUY_MEDICINE,
    screen: S.MEDICINE_DETAILS,
    placement: ADHOC,
    drawing: wide('Buy this medicine', 'shopping-cart', MINT),
  },
  {
    slug: BANNER_SLUG.MEDICINE_INFO,
    screen: S.MEDICINE_DETAILS,
    placement: ADHOC,
    drawing: wide('About this medicine', 'open-book', SKY),
  },
  { slug: BANNER_SLUG.ASK_AN_EXPERT_EMPTY, screen: S.ASK_AN_EXPERT, placement: ADHOC, drawing: plain('health-worker') },
  { slug: BANNER_SLUG.NO_DOCUMENTS, screen: S.DOCUMENT_DASHBOARD, placement: ADHOC, drawing: plain('file-folder') },
  {
    slug: BANNER_SLUG.ASSISTANT_LAUNCHING_SOON,
    screen: S.MORE,
    placement: ADHOC,
    drawing: { width: 780, height: 1200, glyph: 'robot', colors: LILAC },
  },

  {
    slug: 'choose-activities',
    screen: S.BABY_DASHBOARD,
    placement: TOP,
    drawing: wide('Choose what you track', 'clipboard', LILAC, 'Only what matters to you'),
    ...opens(PUSH_MODULE.BABY, { screen: BABY_SCREEN.ACTIVITY_CONFIGURATION }),
  },
  {
    slug: BANNER_SLUG.START_TRACKING,
    screen: S.BABY_DASHBOARD,
    placement: TOP,
    drawing: wide('Log the first moments', 'baby-bottle', PEACH, 'One tap is enough'),
    action: PUSH_ACTION.TRIGGER_ADD_BUTTON_CLICK,
  },
  {
    slug: 'invite-family',
    screen: S.BABY_DASHBOARD,
    placement: TOP,
    drawing: wide('Share the care', 'people-hugging', ROSE, 'Invite your family'),
    ...opens(PUSH_MODULE.BABY, { screen: BABY_SCREEN.FAMILY_CAREGIVER }),
  },
  {
    slug: 'season-memories',
    screen: S.BABY_DASHBOARD,
    placement: TOP,
    drawing: { width: 540, height: 420, round: 48, title: 'A photo for today', glyph: 'wrapped-gift', colors: ROSE },
    ...adds('memories'),
    metaData: { festive_banner: true },
  },
  {
    slug: 'season-milestones',
    screen: S.BABY_DASHBOARD,
    placement: TOP,
    drawing: { width: 540, height: 420, round: 48, title: 'Something new?', glyph: 'party-popper', colors: SUN },
    ...adds('milestone'),
    metaData: { festive_banner: true },
  },
  {
    slug: 'home-articles',
    screen: S.BABY_DASHBOARD,
    placement: MID,
    drawing: wide('Good to know', 'books', SKY, 'Articles for every month'),
    ...opens(PUSH_MODULE.ARTICLE),
  },
  {
    slug: 'home-documents',
    screen: S.BABY_DASHBOARD,
    placement: BOTTOM,
    drawing: wide('Papers in one place', 'file-folder', PEACH),
    ...opens(PUSH_MODULE.DOCUMENTS),
  },

  {
    slug: 'feeding-solids',
    screen: S.FEEDING_DASHBOARD,
    placement: BOTTOM,
    drawing: wide('First solids?', 'bowl-with-spoon', SUN, 'Note what tasted good'),
    ...adds('feeding'),
  },
  {
    slug: 'sleep-routine',
    screen: S.SLEEP_DASHBOARD,
    placement: BOTTOM,
    drawing: wide('Same time, same place', 'bed', LILAC, 'Routines help babies sleep'),
    ...opens(PUSH_MODULE.ROUTINE),
  },
  {
    slug: 'growth-check',
    screen: S.GROWTH_DASHBOARD,
    placement: BOTTOM,
    drawing: wide('Growing every day', 'seedling', MINT, 'Measure once a month'),
    ...adds('growth'),
  },
  {
    slug: 'temperature-help',
    screen: S.TEMPERATURE_DASHBOARD,
    placement: BOTTOM,
    drawing: wide('Questions about fever?', 'thermometer', ROSE, 'Ask an expert'),
    ...opens(PUSH_MODULE.ASK_AN_EXPERT),
  },
  {
    slug: 'vaccination-documents',
    screen: S.VACCINATION_DASHBOARD,
    placement: BOTTOM,
    drawing: wide('Keep the certificate', 'page-facing-up', SKY),
    ...opens(PUSH_MODULE.DOCUMENTS),
  },
  {
    slug: 'memories-first',
    screen: S.MEMORIES_DASHBOARD,
    placement: BOTTOM,
    drawing: wide('A photo a month', 'camera', ROSE, 'and a year in twelve pictures'),
    ...adds('memories'),
  },
  {
    slug: 'calendar-appointment',
    screen: S.CALENDAR_DASHBOARD,
    placement: BOTTOM,
    drawing: wide('Next check-up?', 'spiral-calendar', SKY, 'Add the appointment'),
  },
  {
    slug: 'analytics-growth',
    screen: S.ANALYTICS_DASHBOARD,
    placement: TOP,
    drawing: wide('Patterns in small days', 'chart-increasing', LILAC),
  },
  {
    slug: 'community-welcome',
    screen: S.COMMUNITY_DASHBOARD,
    placement: TOP,
    drawing: wide('You are not alone', 'people-hugging', PEACH, 'Parents share what helped'),
  },
  {
    slug: 'guide-welcome',
    screen: S.PARENTING_GUIDE_DASHBOARD,
    placement: TOP,
    drawing: wide('Month by month', 'compass', MINT, 'What comes next'),
  },
  {
    slug: 'recipes-welcome',
    screen: S.RECIPE_DASHBOARD,
    placement: TOP,
    drawing: wide('Cooked in 20 minutes', 'pot-of-food', SUN),
  },
  {
    slug: 'names-welcome',
    screen: S.BABY_NAMES_DASHBOARD,
    placement: TOP,
    drawing: wide('Find the one name', 'name-badge', ROSE),
  },
  {
    slug: 'diet-water',
    screen: S.FOOD_DIET_DASHBOARD,
    placement: MID,
    drawing: wide('Drink enough', 'glass-of-milk', SKY),
  },
  {
    slug: 'more-assistant',
    screen: S.MORE,
    placement: BOTTOM,
    drawing: { width: 660, height: 660, round: 60, title: 'Ask Kivo', glyph: 'speech-balloon', colors: LILAC },
    ...opens(PUSH_MODULE.ASSISTANT),
  },
  {
    slug: BANNER_SLUG.REFER_A_FRIEND,
    screen: S.USER_PROFILE,
    placement: TOP,
    drawing: wide('Know other parents?', 'love-letter', ROSE, 'Share Wrenfold with them'),
  },
];

export const bannersOf = (): Banner[] =>
  BANNERS.map(({ drawing, action = '', payload = {}, ...row }, index) => ({
    ...row,
    id: `banner-${row.slug}`,
    order: index + 1,
    image: picture(drawing),
    expiryDate: EXPIRY,
    action,
    payload,
  }));
