import { MEMORY_CATEGORY } from '@contract/codes';
import type { Memory } from '@contract/memories';
import type { Milestone } from '@contract/milestones';
import { images } from '@/assets/images';
import { formatDate } from '@/foundation/dates';
import { removeHtmlTags } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';

type Categorised = Pick<Milestone, 'category'>;

/** What learning is about: the server names it by a code, parents know it by another word. */
export const categoryName = (name?: string) =>
  name ? localize(`milestone.category.${name}`) : localize('common.custom');
export const categoryPicture = (name = '') => images[`newactivity-${name}`] ?? images['activity-milestone'];

export const milestoneTitle = (milestone?: Pick<Milestone, 'title' | 'bornMilestone'>) =>
  milestone?.bornMilestone ? localize('activity.babyIsBorn') : removeHtmlTags(milestone?.title);

const isOwn = (milestone?: Categorised) => !milestone?.category || milestone.category.slug === MEMORY_CATEGORY.CUSTOM;

/** Its code; nothing of what parents have made up, whose category comes in the reader's language. */
export const categoryOf = (milestone: Categorised) => (isOwn(milestone) ? undefined : milestone.category?.name);

/** Titles are in the reader's language: the slug finds the picture. */
export const milestonePicture = (milestone?: Categorised & Pick<Milestone, 'slug'>) =>
  (!isOwn(milestone) && images[`${milestone!.category!.slug}-${milestone!.slug}`]) || images.custom;

/** What a memory is about: a day of its own, a festival of some year, or the milestone. */
export const milestoneText = (milestone?: Pick<Milestone, 'title'>, details?: Memory['details']) =>
  details?.date
    ? formatDate(details.date)
    : [removeHtmlTags(milestone?.title), details?.year].filter(Boolean).join(' ');
