import type { Baby } from '@contract/babies';
import type { Day } from '@contract/types';
import { screen } from '@/components/screen';

export const screens = {
  Baby_Schedule: screen(() => import('./BabyScheduleHomeScreen')),
  Edit_Baby_Schedule: screen<{ selectedDate?: Day }>(() => import('./EditBabySchedule')),
  Add_Activity_Baby_Schedule: screen<{ babyDetails?: Baby } | undefined>(() => import('./AddActivityBabySchedule')),
};
