import type { Db } from './db/connection';
import type { Events } from './events';
import type { Feature } from './feature';
import type { Files } from './files';
import type { Limits } from './limits';
import type { Mails } from './mails';
import type { Settings } from './settings';

/** What every feature works with. */
export type Services = {
  settings: Settings;
  db: Db;
  files: Files;
  mails: Mails;
  events: Events;
  limits: Limits;
  features: Feature[];
};
