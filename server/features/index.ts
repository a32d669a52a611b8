import type { Feature } from '../feature';
import { access } from './access';
import { activities } from './activities';
import { solidFoods } from './activitiesFoods';
import { activityReminders } from './activitiesReminders';
import { activityTypes } from './activitiesTypes';
import { appointments } from './appointments';
import { articlesFeature } from './articles';
import { assistant } from './assistant';
import { babies } from './babies';
import { babyNames } from './babyNames';
import { birthDesk } from './birthDesk';
import { calendar } from './calendar';
import { charts } from './charts';
import { communityFeature } from './community';
import { consultations } from './consultations';
import { content } from './content';
import { devices } from './devices';
import { doctors } from './doctors';
import { documents } from './documents';
import { family } from './family';
import { filesFeature } from './files';
import { graphqlAreas } from './graphql';
import { growth } from './growth';
import { help } from './help';
import { home } from './home';
import { medicines } from './medicines';
import { memories } from './memories';
import { milestones } from './milestones';
import { notifications } from './notifications';
import { onboarding } from './onboarding';
import { profile } from './profile';
import { recipesFeature } from './recipes';
import { routines } from './routines';
import { signIn } from './signIn';
import { support } from './support';
import { users } from './users';
import { vaccinations } from './vaccinations';

/** Everything the server can do. A new area is one file and one line here; their order is that of the demonstration. */
export const features: Feature[] = [
  signIn,
  users,
  profile,
  babies,
  birthDesk,
  access,
  family,
  onboarding,
  activityTypes,
  growth,
  charts,
  activities,
  activityReminders,
  solidFoods,
  medicines,
  vaccinations,
  milestones,
  memories,
  documents,
  doctors,
  appointments,
  consultations,
  calendar,
  routines,
  home,
  notifications,
  support,
  filesFeature,
  devices,
  content,
  articlesFeature,
  recipesFeature,
  help,
  assistant,
  babyNames,
  communityFeature,
  graphqlAreas,
];
