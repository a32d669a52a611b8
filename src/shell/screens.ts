import type { ComponentType } from 'react';
import type { RouteScreen } from '@/components/screen';
import { screens as activities } from '@/features/activities/screens';
import { screens as activityTypes } from '@/features/activityTypes/screens';
import { screens as analytics } from '@/features/analytics/screens';
import { screens as appointments } from '@/features/appointments/screens';
import { screens as articles } from '@/features/articles/screens';
import { screens as assistant } from '@/features/assistant/screens';
import { screens as auth } from '@/features/auth/screens';
import { screens as babies } from '@/features/babies/screens';
import { screens as babyNames } from '@/features/babyNames/screens';
import { screens as calendar } from '@/features/calendar/screens';
import { screens as community } from '@/features/community/screens';
import { screens as consultations } from '@/features/consultations/screens';
import { screens as diaper } from '@/features/diaper/screens';
import { screens as dietPlan } from '@/features/dietPlan/screens';
import { screens as doctors } from '@/features/doctors/screens';
import { screens as documents } from '@/features/documents/screens';
import { screens as events } from '@/features/events/screens';
import { screens as family } from '@/features/family/screens';
import { screens as feeding } from '@/features/feeding/screens';
import { screens as growth } from '@/features/growth/screens';
import { screens as health } from '@/features/health/screens';
import { screens as helpCentre } from '@/features/helpCentre/screens';
import { screens as home } from '@/features/home/screens';
import { screens as medicine } from '@/features/medicine/screens';
import { screens as memories } from '@/features/memories/screens';
import { screens as milestone } from '@/features/milestone/screens';
import { screens as music } from '@/features/music/screens';
import { screens as notifications } from '@/features/notifications/screens';
import { screens as onboarding } from '@/features/onboarding/screens';
import { screens as others } from '@/features/others/screens';
import { screens as profile } from '@/features/profile/screens';
import { screens as pumping } from '@/features/pumping/screens';
import { screens as recipes } from '@/features/recipes/screens';
import { screens as routines } from '@/features/routines/screens';
import { screens as sleep } from '@/features/sleep/screens';
import { screens as support } from '@/features/support/screens';
import { screens as symptoms } from '@/features/symptoms/screens';
import { screens as teething } from '@/features/teething/screens';
import { screens as temperature } from '@/features/temperature/screens';
import { screens as vaccination } from '@/features/vaccination/screens';
import { screens as web } from '@/features/web/screens';

/** The screens of all features by the names of their routes: one line a feature. */
export const screens = {
  ...activities,
  ...activityTypes,
  ...analytics,
  ...appointments,
  ...articles,
  ...assistant,
  ...auth,
  ...babies,
  ...babyNames,
  ...calendar,
  ...community,
  ...consultations,
  ...diaper,
  ...dietPlan,
  ...doctors,
  ...documents,
  ...events,
  ...family,
  ...feeding,
  ...growth,
  ...health,
  ...helpCentre,
  ...home,
  ...medicine,
  ...memories,
  ...milestone,
  ...music,
  ...notifications,
  ...onboarding,
  ...others,
  ...profile,
  ...pumping,
  ...recipes,
  ...routines,
  ...sleep,
  ...support,
  ...symptoms,
  ...teething,
  ...temperature,
  ...vaccination,
  ...web,
};

const known: Record<string, RouteScreen<unknown>> = screens;

/** Whether an address may set the parameter. */
export const mayCarry = (route: string, param: string) => !!known[route]?.fromAddress.includes(param);

/** Two articles are two pages, and the way back from one leads to the other. Nothing where no record is named. */
export const recordOf =
  (route: string) =>
  ({ params }: { params?: object }) => {
    const given = { ...params } as Record<string, unknown>;
    const named = known[route]?.fromAddress.map((param) => given[param]).filter(Boolean);
    return named?.join() || undefined;
  };

export const screenOf = (route: string): ComponentType<any> => known[route]!.Component;
