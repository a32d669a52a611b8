import type { Recipe, Scene } from './compose';
import type { Table } from './recipes';
import { activities, tiles, whites } from './tables/activities';
import { controls, options, reactions, tabs } from './tables/controls';
import { diapers, experts, medicineForms, statistics, symptoms, teethingSymptoms } from './tables/health';
import { milestones } from './tables/milestones';
import { scenes } from './tables/scenes';
import { food, moments, names, numerals, papers, people } from './tables/things';

/** All pictures by the folder that they lie in. */
export const tables: Record<string, Table> = {
  activities,
  'activity-tiles': tiles,
  'activity-white': whites,
  controls,
  diapers,
  experts,
  food,
  'medicine-forms': medicineForms,
  milestones,
  moments,
  names,
  numerals,
  options,
  papers,
  people,
  reactions,
  scenes,
  statistics,
  symptoms,
  tabs,
  'teething-symptoms': teethingSymptoms,
};

/** How to draw a picture by its key. */
export function recipeOf(key: string): Recipe | Scene {
  const found = Object.values(tables).find((table) => table[key])?.[key];
  if (!found) throw new Error(`No picture is called "${key}"`);
  return typeof found === 'string' ? recipeOf(found) : found;
}
