import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { parse } from 'yaml';
import { type Language, spokenLanguage } from '../refusals';

/** A text of a catalogue, in every language that the server speaks. */
export type Wording = Record<Language, string>;

export const inWords = (wording: Wording) => wording[spokenLanguage()];

const placeOf = (name: string) => path.join(import.meta.dirname, name);

/** Catalogues are written by people who write no code: `readCatalogue<Country>('vaccinations/india.yaml')`. */
export const readCatalogue = <Content>(name: string): Content => parse(readFileSync(placeOf(name), 'utf8'));

/** All files of a folder, in the order of their names. */
export const readCatalogues = <Content>(folder: string): Content[] =>
  readdirSync(placeOf(folder))
    .filter((name) => name.endsWith('.yaml'))
    .sort()
    .map((name) => readCatalogue<Content>(path.join(folder, name)));

/** Reads every file by itself: one that is broken is named when the server starts, and all others are there. */
export function readSound<Entry>(names: string[], read: (text: string, name: string) => Entry): Entry[] {
  return names.flatMap((name) => {
    try {
      return [read(readFileSync(placeOf(name), 'utf8'), name)];
    } catch (error) {
      console.error(`server/content/${name} is left out: ${(error as Error).message}`);
      return [];
    }
  });
}

/** The files of a folder and those below it that end so. */
export const filesBelow = (folder: string, end: string) =>
  readdirSync(placeOf(folder), { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith(end) && !name.endsWith('README.md'))
    .sort()
    .map((name) => path.join(folder, name));
