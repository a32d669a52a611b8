import type { TrackedActivity } from '@contract/activities';
import { ACCESS_TYPE, NAME_GENDER, typeOf } from '@contract/codes';
import { images } from '@/assets/images';
import { BTActivityTypeEnum as Type } from './enums';
import { alertBox, removeUnderScore } from './helpers';
import { localize } from './texts';
import { colors } from './theme';

type TrackedType = Pick<TrackedActivity, 'slug' | 'category' | 'active'> & Partial<TrackedActivity>;
type Access = { accessType?: string } | null | undefined;

const painted = new Map<string, string>([[Type.ANALYTICS, colors.eucalyptus]]);

/** Each activity brings its own colour, and those of its kinds. */
export function addActivityColors(ofActivity: Record<string, string>) {
  for (const [slug, color] of Object.entries(ofActivity)) painted.set(slug, color);
}

/** The colour of an activity, of its kinds (feed, diaper, growth), and of what else stands in the calendar. */
export const activityTypeColorCode = (slug?: string | null): string => painted.get(typeOf(slug)) ?? colors.royalIndigo;

// Rights

export const checkisPrimaryOnly = (record: Access) => record?.accessType === ACCESS_TYPE.PRIMARY;

export const checkPrimaryOrGuardian = (record: Access) =>
  checkisPrimaryOnly(record) || record?.accessType === ACCESS_TYPE.GUARDIAN;

interface Created {
  createdBy?: { id?: unknown };
  details?: { createdById?: unknown } | object;
}

/** The baby's primary caregiver changes every record, everybody else their own. */
export function isUserEditDeleteActivity(babyDetails: Access, user: { id?: unknown }, record?: Created | null) {
  if (!record || Object.keys(record).length === 0 || checkisPrimaryOnly(babyDetails)) return true;
  const { createdById } = (record.details ?? {}) as { createdById?: unknown };
  return user?.id !== undefined && [record.createdBy?.id, createdById].includes(user.id);
}

// Activities that are switched off

const entryOf = (activityTypes: TrackedType[] | null | undefined, slug: string) =>
  activityTypes?.find((entry) => typeOf(entry.slug) === typeOf(slug));

export const checkIsActiveActivity = (activityTypes: TrackedType[] | null | undefined, slug: string) =>
  entryOf(activityTypes, slug)?.active === true;

interface Navigation {
  navigate: (route: string, params: object) => void;
  goBack: () => void;
}

/** Offers to switch the activity on, or leaves its form. Says nothing until the baby's activities are loaded. */
export function checkForEnableActivities(
  activityTypes: TrackedType[] = [],
  slug = '',
  navigation: Navigation,
  babyDetails: NonNullable<Access> = {},
) {
  if (!slug || !activityTypes.length || checkIsActiveActivity(activityTypes, slug)) return false;
  const activityName = entryOf(activityTypes, slug)?.title ?? removeUnderScore(slug);
  if (!checkPrimaryOrGuardian(babyDetails)) {
    alertBox(localize('common.alert'), localize('error.parentsEnable', { activityName }), {
      positiveText: localize('common.ok'),
      onPositiveClick: () => navigation.goBack(),
    });
    return true;
  }
  alertBox(localize('common.alert'), localize('error.enableConfiguration', { activityName }), {
    positiveText: localize('common.enable'),
    onPositiveClick: () => navigation.navigate('Tracking', { babyDetails }),
    middleText: localize('common.cancel'),
    onMiddleClick: () => navigation.goBack(),
  });
  return true;
}

export function babyGenderAndGenderIconByGenderValue(value?: number) {
  if (value === NAME_GENDER.GIRL)
    return { gender: localize('baby.genderList.girl'), genderIcon: images.femaleGenderIcon };
  if (value === NAME_GENDER.UNISEX)
    return { gender: localize('baby.genderList.unisex'), genderIcon: images.unisexGenderIcon };
  return { gender: localize('baby.genderList.boy'), genderIcon: images.maleGenderIcon };
}
