import { registerActivities } from '@/features/activities/register';
import { appointments } from '@/features/appointments/activity';
import { diaper } from '@/features/diaper/activity';
import { events } from '@/features/events/activity';
import { feeding } from '@/features/feeding/activity';
import { growth } from '@/features/growth/activity';
import { medicine } from '@/features/medicine/activity';
import { memories } from '@/features/memories/activity';
import { milestone } from '@/features/milestone/activity';
import { others } from '@/features/others/activity';
import { pumping } from '@/features/pumping/activity';
import { sleep } from '@/features/sleep/activity';
import { symptoms } from '@/features/symptoms/activity';
import { teething } from '@/features/teething/activity';
import { temperature } from '@/features/temperature/activity';
import { vaccination } from '@/features/vaccination/activity';

/** What parents can log, in the order of the analytics, and what opens from the same places. */
registerActivities({
  sleep,
  feeding,
  diaper,
  pumping,
  medicine,
  vaccination,
  temperature,
  symptoms,
  growth,
  teething,
  milestone,
  other: others,
  appointment: appointments,
  memories,
  event: events,
});
