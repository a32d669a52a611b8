import type { Baby } from '@contract/types';
import type { Account, Api } from './api';
import type { Family } from './demo/family';
import type { Services } from './services';

export type NewBaby = Pick<Baby, 'id' | 'gender' | 'atBirthGrowthDetails'> & { dob: Date };

/** One area of the product: its calls, and what it does when something happens elsewhere. */
export type Feature = {
  routes?(api: Api, services: Services): void;
  /** What every baby has from its first minute. Runs in the transaction that creates it. */
  babyCreated?(services: Services, baby: NewBaby, user: Account): Promise<void>;
  /** What hangs on the date of birth is made anew here. */
  birthChanged?(services: Services, baby: NewBaby, user: Account): Promise<void>;
  /** Due work, such as reminders. Runs on one instance at a time. */
  everyMinute?(services: Services): Promise<void>;
  /** This area's part of the demonstration. */
  demo?(family: Family): Promise<void>;
};
