import type { Activity, TrackedActivity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import type { Id, Iso } from '@contract/types';
import type { ParamsOfRoute, RouteName } from '@/foundation/navigation';

/** What the opener knows; every screen takes from it what it needs. */
export interface Context {
  babyDetails?: Baby;
  /** What was tapped, whole: a tracked type, or what a message says of it. */
  activity?: Partial<TrackedActivity>;
  /** The kind of feed, or which of the other activities. */
  subType?: string;
  /** The item of the daily routine that the new record answers, and when it was planned. */
  routineId?: Id | null;
  selectedDate?: Iso;
  /** The record to change. */
  record?: Activity;
  /** Further parameters for the form that changes a record. */
  editParams?: Params;
  /** What a widget or the notification of a timer asked for; with the seconds of a sleep that it ended. */
  link?: { values: Record<string, string>; sleepTime?: number };
  /** Opened from the sheet of all activities. */
  fromMenu?: boolean;
  /** Called when a screen opens, and not when a running timer refuses it. */
  onOpen?: () => void;
}

export type Params = Record<string, unknown>;

export interface Page {
  route: RouteName;
  /** Beside those that all screens of the mode get. */
  params?: Params;
}

type Own<Name extends RouteName> = Partial<ParamsOfRoute<Name>>;

export const page = <Name extends RouteName>(route: Name, params?: Own<Name>): Page => ({ route, params });

/** The form that logs an activity changes its records too. */
export const pageToEdit = <Name extends RouteName>(route: Name, record: Activity, params?: Own<Name>): Page => ({
  route,
  params: { ...params, updateData: record },
});
