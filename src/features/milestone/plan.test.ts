import type { PlanItem } from '@contract/schedules';
import { reachOf, type Stage, sectionsOf, stagesOf, summaryOf, totalProgress, waitsFor } from './plan';

const STAGES: Stage[] = [2, 4, 6, 9, 12].map((months) => ({ months, name: `${months} months` }));

const item = (title: string, months?: number, category?: string, log?: Partial<PlanItem>) =>
  ({
    activityType: 'milestone',
    details: {
      id: title,
      title,
      ...(category && { category: { name: category } }),
      ...(months !== undefined && { ageGroup: { name: `${months} months`, metaData: { value: months } } }),
    },
    ...log,
  }) as PlanItem;
const reached = { id: 'log', active: true, status: 'completed' } as const;
const notYet = { id: 'log', active: true, status: 'not_complete' } as const;
const birth = { ...item('Born', undefined, undefined, reached), details: { bornMilestone: true } } as PlanItem;

const PLAN = [
  birth,
  item('Cries', 1, 'Communication', reached),
  item('Smiles', 2, 'Social', reached),
  item('Lifts the head', 2, 'Movement', notYet),
  item('Laughs', 4, 'Social'),
  item('Rolls', 6, 'Movement'),
  item('Feeds the cat', undefined, undefined, reached),
];
const titles = (view: Parameters<typeof sectionsOf>[1], age = 4) =>
  sectionsOf(PLAN, view, age).map(({ title, items, completed }) => [
    title,
    completed,
    ...items.map(({ details }) => details.title),
  ]);

test.each([
  [0, 2, 4],
  [3, 4, 6],
  [6, 6, 9], // a stage ends with its month
  [12, 12, 12],
  [70, 12, 12], // who has outgrown them all may log everything
])('at %s months the stage of %s is the present one, and that of %s may be logged', (age, stage, limit) => {
  expect(reachOf(STAGES, age)).toEqual({ stage: { months: stage, name: `${stage} months` }, limit });
});

test('what is too early waits for the stage before it', () => {
  expect([6, 9, 12].map((months) => waitsFor(STAGES, 5, months))).toEqual([undefined, undefined, '9 months']);
  expect(waitsFor(STAGES, 5)).toBeUndefined(); // what parents made up has no age
});

test('a stage shows its categories; what is open and everything show their stages', () => {
  expect(titles(2)).toEqual([
    ['Social', 1, 'Smiles'],
    ['Movement', 0, 'Lifts the head'],
  ]);
  expect(titles('Pending')).toEqual([
    ['2 months', 0, 'Lifts the head'],
    ['4 months', 0, 'Laughs'],
  ]);
  expect(titles('All')).toEqual([
    ['2 months', 1, 'Smiles', 'Lifts the head'],
    ['4 months', 0, 'Laughs'],
    ['6 months', 0, 'Rolls'],
    ['', 1, 'Feeds the cat'],
  ]);
  expect(stagesOf(PLAN).map(({ months }) => months)).toEqual([1, 2, 4, 6]);
});

test('progress is the mean of the categories, and never more than all', () => {
  const summary = summaryOf(PLAN);
  expect(summary.map(({ title, completed, items }) => [title, completed, items.length])).toEqual([
    ['Communication', 1, 1],
    ['Social', 1, 2],
    ['Movement', 0, 2],
    ['', 1, 1],
  ]);
  expect(totalProgress(summary)).toBeCloseTo(1.5 / 4);
  expect(totalProgress(summaryOf([...PLAN, item('Counts', 60, 'Cognitive', reached)]))).toBeCloseTo(2.5 / 4);
  expect(totalProgress([])).toBe(0);
});
