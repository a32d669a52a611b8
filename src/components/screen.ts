import type { ComponentType } from 'react';
import { onDemand } from './onDemand';

export interface RouteScreen<Params> {
  Component: ComponentType<any>;
  fromAddress: readonly string[];
  /** What `navigate` asks for. Never set: the compiler alone reads it. */
  params?: Params;
}

/** Parameters that may be any text: no more fits into an address. */
type TextOf<Params> = { [Name in keyof Params]-?: string extends Params[Name] ? Name : never }[keyof Params];

/**
 * The screen of a route, and what its openers give: `navigate('Growth', { babyDetails })` is held to it, and the screen
 * reads it with `useParams<'Growth'>()`. An address can be written by anybody: it sets only what `fromAddress` names.
 * Let none of that send, delete, or show foreign content.
 */
export const screen = <Params = undefined>(
  load: () => Promise<{ default: unknown }>, // a known type would hang on the screens that it opens, and on itself
  fromAddress: TextOf<Params>[] = [],
) => screenAtOnce<Params>(onDemand(load as () => Promise<{ default: ComponentType }>), fromAddress);

/** For the few screens that are part of the first page. */
export const screenAtOnce = <Params = undefined>(
  Component: ComponentType<any>,
  fromAddress: TextOf<Params>[] = [],
): RouteScreen<Params> => ({ Component, fromAddress: fromAddress as string[] });

export type ParamsOf<Screens> = {
  [Name in keyof Screens]: Screens[Name] extends RouteScreen<infer Params>
    ? object extends Params
      ? Params | undefined
      : Params
    : never;
};
