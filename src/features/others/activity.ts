import { ACTIVITY_TYPE } from '@contract/codes';
import type { OtherActivity } from '@contract/rules/otherActivities';
import { page, pageToEdit } from '@/features/activities/pages';
import type { ActivityKind } from '@/features/activities/register';
import { termText } from '@/features/activities/terms';
import { isGroup } from '@/features/activities/useActivityTypes';
import { activityName, activityVisual } from '@/features/activities/visual';
import { joined, linesOf, measure } from '@/features/activities/words';
import { setAllBabyOtherTimerData } from '@/foundation/app/routines';
import { allBabyOtherTimerDataSelector } from '@/foundation/app/selectors';
import { differenceInTime, secondsToMinutes, timeAgoFromNow } from '@/foundation/dates';
import { LOCAL_STORAGE_DATA_KEY } from '@/foundation/storage';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { othersCompared } from './review';

const ofEach: Record<OtherActivity, string> = {
  crawling: colors.margentaRed,
  'bath-time': colors.tiffanyBlue,
  'story-time': colors.greenCyan,
  'tummy-time': colors.cloverGreen,
  'play-time': colors.yellowGreen,
  'screen-time': colors.moonStoneBlue,
  'outdoor-play': colors.greenishYellow,
  'indoor-play': colors.brandy,
  'drink-water': colors.royalIndigo,
};

/** All activities without forms of their own, those that parents made up included. */
export const others: ActivityKind<'other'> = {
  colors: { other: colors.otherColor, ...ofEach },
  timer: {
    kind: 'other',
    storageKey: LOCAL_STORAGE_DATA_KEY.OTHER_TIMER_DATA,
    setRecords: setAllBabyOtherTimerData,
    recordsSelector: allBabyOtherTimerDataSelector,
    pauseCounts: true,
    resumeWindow: 600,
    color: colors.otherColor,
    ink: colors.secondary,
    lock: {
      refusal: 'activity.addOtherErrormsg',
      spares: (activity) => !isGroup(activity) && activity.trackDuration === false,
    },
    card: { title: 'timer.about', icon: 'timer', shades: ['#7A5A1E', '#8F6B27'] },
  },

  compared: [othersCompared],

  add: ({ activity, subType }) =>
    page('OthersActivity', { activityData: { ...activity, slug: subType || activity?.slug } }),
  detail({ activity, subType }) {
    const slug = subType || activity?.slug;
    return page('OthersActivityDetails', {
      activityData: { ...activity, slug: slug === ACTIVITY_TYPE.OTHER ? '' : slug },
    });
  },
  edit: (record) => pageToEdit('OthersActivity', record, { activityData: { slug: record.otherActivityType } }),

  describe({ other, otherActivityType, details }, reader) {
    const { duration, amount, amountUnit } = other;
    const reacted = termText(details.trackReaction?.title ?? details.reaction);
    return {
      title: activityName(otherActivityType),
      beside: '',
      lines: linesOf(
        duration ? `${localize('label.duration')}: ${secondsToMinutes(duration)}` : '',
        amount ? joined(localize('label.amountColon'), measure(amount, amountUnit, reader)) : '',
        reacted ? joined(localize('label.reactionColon'), reacted) : '',
      ),
    };
  },
  atHome: {
    labels: ['label.totalDuration', 'babySchedule.on'],
    lines(record, _, now) {
      const seconds = differenceInTime(record.startDate, record.endDate || now);
      return [
        seconds ? ['label.totalDuration', secondsToMinutes(seconds)] : ['label.type', activityVisual(record).name],
        ['babySchedule.on', timeAgoFromNow(record.startDate, now)],
      ];
    },
  },
};
