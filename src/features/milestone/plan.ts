import type { Activity } from '@contract/activities';
import { ACTIVITY_STATUS } from '@contract/codes';
import type { PlanItem } from '@contract/schedules';

/** The stage of an age, in months, and what it is called. */
export interface Stage {
  months: number;
  name: string;
}
/** What the page shows: what is still open, everything, or one stage. */
export type PlanView = 'Pending' | 'All' | Stage['months'];

export interface PlanSection {
  /** The name of a category or of a stage; "" for what parents have made up. */
  title: string;
  items: PlanItem[];
  completed: number;
}

const monthsOf = ({ details }: PlanItem) => details.ageGroup?.metaData.value;
/** Somebody has said how it stands. */
export const isLogged = (item: PlanItem): item is PlanItem & Activity => !!item.id;
export const isReached = ({ status }: PlanItem) => status === ACTIVITY_STATUS.COMPLETED;

/** All that can be looked at, youngest first. */
export function stagesOf(plan: readonly PlanItem[]): Stage[] {
  const names = new Map(plan.map((item) => [monthsOf(item), item.details.ageGroup?.name ?? '']));
  return [...names]
    .flatMap(([months, name]) => (months === undefined ? [] : [{ months, name }]))
    .sort((one, other) => one.months - other.months);
}

/**
 * The stage that a child of that age is in: the first that it hasn't outgrown. One more may be logged already, since some
 * children are early. Whoever has outgrown them all may log everything.
 */
export function reachOf(stages: readonly Stage[], age: number) {
  const found = stages.findIndex(({ months }) => months >= age);
  const at = found < 0 ? stages.length - 1 : found;
  return { stage: stages[at], limit: stages[at + 1]?.months ?? stages[at]?.months ?? age };
}

/** What a milestone of that age has to wait for: the name of the stage before its own. */
export function waitsFor(stages: readonly Stage[], age: number, months = 0): string | undefined {
  if (months <= reachOf(stages, age).limit) return;
  return stages.findLast((stage) => stage.months < months)?.name;
}

function sectionsBy(items: readonly PlanItem[], titleOf: (item: PlanItem) => string): PlanSection[] {
  const sections = new Map<string, PlanSection>();
  for (const item of items) {
    const title = titleOf(item);
    const section = sections.get(title) ?? { title, items: [], completed: 0 };
    section.items.push(item);
    if (isReached(item)) section.completed += 1;
    sections.set(title, section);
  }
  return [...sections.values()];
}

/** That the baby was born is counted nowhere. */
const learnt = (plan: readonly PlanItem[]) => plan.filter(({ details }) => !details.bornMilestone);
const categoryOf = ({ details }: PlanItem) => details.category?.name ?? '';

/** How far each category is, over all ages. */
export const summaryOf = (plan: readonly PlanItem[]) => sectionsBy(learnt(plan), categoryOf);

export const shareOf = ({ completed, items }: PlanSection) => completed / items.length;

const CATEGORIES = 4;
/** The mean of the categories, from 0 to 1. What parents made up is only there once it is reached. */
export function totalProgress(summary: readonly PlanSection[]) {
  const listed = summary.filter(({ title }) => title);
  return listed.reduce((sum, section) => sum + shareOf(section), 0) / Math.max(CATEGORIES, listed.length);
}

/** One stage by its categories; what is open, or everything, by its stages. */
export function sectionsOf(plan: readonly PlanItem[], view: PlanView, age: number): PlanSection[] {
  const items = learnt(plan);
  if (typeof view === 'number') {
    return sectionsBy(
      items.filter((item) => monthsOf(item) === view),
      categoryOf,
    );
  }
  // The first weeks have better things to do. What parents made up belongs to no age.
  const isShown = (item: PlanItem) => {
    const months = monthsOf(item) ?? Number.POSITIVE_INFINITY;
    return months > 1 && (view === 'All' || (months <= age && !isReached(item)));
  };
  return sectionsBy(items.filter(isShown), ({ details }) => details.ageGroup?.name ?? '');
}
