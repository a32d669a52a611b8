import { texts as components } from '@/components/texts';
import { texts as activities } from '@/features/activities/texts';
import { texts as activityDetails } from '@/features/activityDetails/texts';
import { texts as activityLog } from '@/features/activityLog/texts';
import { texts as activityTypes } from '@/features/activityTypes/texts';
import { texts as analytics } from '@/features/analytics/texts';
import { texts as appointments } from '@/features/appointments/texts';
import { texts as articles } from '@/features/articles/texts';
import { texts as assistant } from '@/features/assistant/texts';
import { texts as babies } from '@/features/babies/texts';
import { texts as babyNames } from '@/features/babyNames/texts';
import { texts as banners } from '@/features/banners/texts';
import { texts as calendar } from '@/features/calendar/texts';
import { texts as communityPosts } from '@/features/community/posts/texts';
import { texts as community } from '@/features/community/texts';
import { texts as consultations } from '@/features/consultations/texts';
import { texts as diaper } from '@/features/diaper/texts';
import { texts as dietPlan } from '@/features/dietPlan/texts';
import { texts as doctors } from '@/features/doctors/texts';
import { texts as documents } from '@/features/documents/texts';
import { texts as family } from '@/features/family/texts';
import { texts as feeding } from '@/features/feeding/texts';
import { texts as forms } from '@/features/forms/texts';
import { texts as growth } from '@/features/growth/texts';
import { texts as health } from '@/features/health/texts';
import { texts as helpCentre } from '@/features/helpCentre/texts';
import { texts as home } from '@/features/home/texts';
import { texts as medicine } from '@/features/medicine/texts';
import { texts as memories } from '@/features/memories/texts';
import { texts as milestone } from '@/features/milestone/texts';
import { texts as music } from '@/features/music/texts';
import { texts as notifications } from '@/features/notifications/texts';
import { texts as onboarding } from '@/features/onboarding/texts';
import { texts as others } from '@/features/others/texts';
import { texts as profile } from '@/features/profile/texts';
import { texts as pumping } from '@/features/pumping/texts';
import { texts as recipes } from '@/features/recipes/texts';
import { texts as reminders } from '@/features/reminders/texts';
import { texts as routines } from '@/features/routines/texts';
import { texts as sleep } from '@/features/sleep/texts';
import { texts as support } from '@/features/support/texts';
import { texts as symptoms } from '@/features/symptoms/texts';
import { texts as teething } from '@/features/teething/texts';
import { texts as temperature } from '@/features/temperature/texts';
import { texts as timers } from '@/features/timers/texts';
import { texts as updates } from '@/features/updates/texts';
import { texts as vaccination } from '@/features/vaccination/texts';
import { addTexts, type Texts } from '@/foundation/texts';
import { firstTables } from './firstTexts';

/** One line a feature. They are loaded while the first page is already there. */
export const tables: Texts[] = [
  ...firstTables,
  components,
  activities,
  activityLog,
  activityDetails,
  activityTypes,
  analytics,
  appointments,
  articles,
  assistant,
  babies,
  babyNames,
  banners,
  calendar,
  community,
  communityPosts,
  consultations,
  diaper,
  dietPlan,
  doctors,
  documents,
  family,
  feeding,
  forms,
  growth,
  health,
  helpCentre,
  home,
  medicine,
  memories,
  milestone,
  music,
  notifications,
  onboarding,
  others,
  profile,
  pumping,
  recipes,
  reminders,
  routines,
  sleep,
  support,
  symptoms,
  teething,
  temperature,
  timers,
  updates,
  vaccination,
];

for (const texts of tables) addTexts(texts);
