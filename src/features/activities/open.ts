import { ACTIVITY_CATEGORY } from '@contract/codes';
import type { Baby } from '@contract/types';
import type { Timer } from '@/features/timers/kinds';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { alertBox } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { getLocalTimerData } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import type { Context } from './pages';
import { activityKind } from './register';

type Mode = 'add' | 'detail' | 'edit';

/**
 * Opens the form of an activity, its details, or the form that changes one of its records, for the baby given. Says so
 * when the activity's timer is already running. What nobody knows opens nothing.
 */
export function openActivity(slug: string, mode: Mode, context: Context = {}) {
  // Parents name activities of their own as they like, "Event" among them.
  const isOther = context.activity?.category === ACTIVITY_CATEGORY.OTHER;
  const kind = activityKind(isOther ? Type.OTHER : slug);
  const activity = { slug, activity_type: isOther ? Type.OTHER : slug, ...context.activity };
  const given = { ...context, activity };
  const page = mode === 'edit' ? context.record && kind?.edit?.(context.record, given) : kind?.[mode](given);
  if (!page) return;
  if (kind?.timer && isLocked(kind.timer, mode, context)) return alertBox(localize(kind.timer.lock.refusal));
  const { babyDetails, onOpen } = context;
  if (mode === 'add' && slug === Type.VACCINATION && babyDetails && !babyDetails.vaccinationRegion) {
    return askForRegion(babyDetails, onOpen);
  }
  onOpen?.();
  navigate<any>(page.route, { babyDetails, ...common[mode](given), ...page.params });
}

/** The parameters that all screens of a mode get. */
const common = {
  add: ({ activity, routineId, selectedDate, link }: Context) => ({
    activityData: activity,
    slug: activity?.slug,
    routineId: routineId || undefined,
    selectedDate,
    navigateFrom: routineId ? 'Baby_Schedule' : undefined,
    widgetDeepLinkData: link?.values,
    sleepTime: link?.sleepTime,
  }),
  detail: ({ activity }: Context) => ({
    activity,
    activityData: activity,
    title: activity?.title,
  }),
  edit: ({ editParams }: Context) => ({ ...editParams }),
};

function isLocked({ kind, storageKey, lock }: Timer, mode: Mode, { babyDetails, link, fromMenu }: Context) {
  const locksDetails = fromMenu && kind === 'other';
  if (!babyDetails || !(mode === 'add' || (mode === 'detail' && locksDetails))) return false;
  const goesOn = link?.sleepTime !== undefined || (lock.resumes && link?.values.isFromNotification === 'true');
  return !goesOn && getLocalTimerData(babyDetails.id, storageKey)?.isRunning === true;
}

export const chooseRegion = (babyDetails: Baby) => navigate('ActivityUnits', { babyDetails, showsRegionView: true });

/** Which vaccines a baby gets depends on where it lives. */
export function askForRegion(baby: Baby, onOpen?: () => void) {
  if (!checkPrimaryOrGuardian(baby)) return alertBox('', localize('error.caregiverCantChangeCountry'));
  alertBox(localize('activity.selectRegionForVaccinationSchedule'), '', {
    positiveText: localize('common.yes'),
    onPositiveClick() {
      onOpen?.();
      chooseRegion(baby);
    },
    negativeText: localize('common.no'),
    cancelable: true,
  });
}
