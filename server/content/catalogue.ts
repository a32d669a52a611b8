import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { parse } from 'yaml';
import { z } from 'zod';
import { type Language, spokenLanguage } from '../foundation/refusals';

/** A text of a catalogue, in every language that the server speaks. */
export type Wording = Record<Language, string>;

export const wording = z.object({ en: z.string().min(1), hi: z.string().min(1) });

export const inWords = (wording: Wording) => wording[spokenLanguage()];

/** What is wrong, in the words of somebody who mends a file. */
export function checked<Shape extends z.ZodType>(shape: Shape, content: unknown): z.infer<Shape> {
  const { success, data, error } = shape.safeParse(content);
  if (success) return data;
  throw new Error(error.issues.map((issue) => `"${issue.path.join('.')}": ${issue.message}`).join('; '));
}

const placeOf = (name: string) => path.join(import.meta.dirname, name);

/** Catalogues are written by people who write no code: `readCatalogue<Country>('vaccinations/india.yaml')`. */
export function readCatalogue<Content>(name: string): Content {
  try {
    return parse(readFileSync(placeOf(name), 'utf8'));
  } catch (error) {
    throw new Error(`server/content/${name}: ${(error as Error).message}`);
  }
}

/** Fields between commas, in quotes where they hold one themselves. */
const fieldsOf = (line: string) =>
  [...line.matchAll(/(?:^|,)(?:"((?:[^"]|"")*)"|([^,]*))/g)].map(([, quoted, plain = '']) =>
    quoted === undefined ? plain.trim() : quoted.replaceAll('""', '"'),
  );

/** The lines of a table below their head. */
export function readTable(name: string): Record<string, string>[] {
  const [head = '', ...lines] = readFileSync(placeOf(name), 'utf8').trim().split(/\r?\n/);
  const columns = fieldsOf(head);
  return lines.map((line) => Object.fromEntries(fieldsOf(line).map((field, at) => [columns[at], field])));
}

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

/** Reads every line of a table by itself, as with files. A column that isn't there is "". */
export const readRows = <Entry>(name: string, read: (field: (column: string) => string) => Entry): Entry[] =>
  readTable(name).flatMap((line, at) => {
    try {
      return [read((column) => line[column] ?? '')];
    } catch (error) {
      console.error(`server/content/${name}: line ${at + 2} is left out: ${(error as Error).message}`);
      return [];
    }
  });

/** The files of a folder and those below it that end so. */
export const filesBelow = (folder: string, end: string) =>
  readdirSync(placeOf(folder), { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith(end) && !name.endsWith('README.md'))
    .sort()
    .map((name) => path.join(folder, name));
