import type { Feature } from '../feature';
import { activities } from './activities';
import { solidFoods } from './activitiesFoods';
import { activityReminders } from './activitiesReminders';
import { activityTypes } from './activitiesTypes';
import { babies } from './babies';
import { content } from './content';
import { devices } from './devices';
import { filesFeature } from './files';
import { growth } from './growth';
import { signIn } from './signIn';
import { users } from './users';

/** Everything the server can do. A new area is one file and one line here; their order is that of the demonstration. */
export const features: Feature[] = [
  signIn,
  users,
  babies,
  activityTypes,
  growth,
  activities,
  activityReminders,
  solidFoods,
  filesFeature,
  devices,
  content,
];
