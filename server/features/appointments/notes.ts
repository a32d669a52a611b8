import { NOTES_LENGTH } from '@contract/codes';
import { refuse, type Text } from '../../foundation/refusals';

const linesOf = (text: string) => (text ? text.split('\n') : []);

/** More takes too long: a series may have to compare the notes of a thousand visits. */
const MOST_COMPARED = 20_000;
const isTooMuch = (one: string[], other: string[]) => one.length * other.length > MOST_COMPARED;

/** The most lines that stand in both texts in the same order: their places in the one and in the other. */
function shared(one: string[], other: string[]): [number, number][] {
  if (!isTooMuch(one, other)) return compared(one, other);
  // Of long texts only what lies between the first and the last change. Nobody changes so many lines.
  const most = Math.min(one.length, other.length);
  let first = 0;
  while (first < most && one[first] === other[first]) first++;
  let last = 0;
  while (last < most - first && one.at(-1 - last) === other.at(-1 - last)) last++;
  const [mine, theirs] = [one, other].map((lines) => lines.slice(first, lines.length - last)) as [string[], string[]];
  const between = isTooMuch(mine, theirs) ? [] : compared(mine, theirs);
  const places = (count: number, from: number, otherFrom: number) =>
    Array.from({ length: count }, (_, at): [number, number] => [from + at, otherFrom + at]);
  return [
    ...places(first, 0, 0),
    ...between.map(([at, place]): [number, number] => [first + at, first + place]),
    ...places(last, one.length - last, other.length - last),
  ];
}

function compared(one: string[], other: string[]): [number, number][] {
  const rest = Array.from({ length: one.length + 1 }, () => new Uint16Array(other.length + 1));
  for (let i = one.length - 1; i >= 0; i--) {
    for (let j = other.length - 1; j >= 0; j--) {
      rest[i]![j] = one[i] === other[j] ? rest[i + 1]![j + 1]! + 1 : Math.max(rest[i + 1]![j]!, rest[i]![j + 1]!);
    }
  }
  const pairs: [number, number][] = [];
  for (let i = 0, j = 0; i < one.length && j < other.length; ) {
    if (one[i] === other[j]) pairs.push([i++, j++]);
    else if (rest[i + 1]![j]! >= rest[i]![j + 1]!) i++;
    else j++;
  }
  return pairs;
}

/** All lines of both, those that they share once. */
function united(one: string[], other: string[]): string[] {
  let [i, j] = [0, 0];
  const upTo = ([to, otherTo]: [number, number]) => {
    const lines = [...one.slice(i, to), ...other.slice(j, otherTo)];
    [i, j] = [to + 1, otherTo + 1];
    return lines;
  };
  const lines = shared(one, other).flatMap((pair) => [...upTo(pair), one[pair[0]]!]);
  return [...lines, ...upTo([one.length, other.length])];
}

/**
 * Two people write in one text, and one of them may have been without a connection: line by line, what either has added
 * since both read `shown` is there, and what either has deleted is gone. Of a line that both have changed both versions
 * stay, since it may be a dose. What arrives a second time changes nothing.
 */
export function joinTexts(shown: string, stored: string, mine: string): string {
  if (stored === shown) return mine;
  const base = linesOf(shown);
  const sides = [stored, mine].map((text) => {
    const lines = linesOf(text);
    const pairs = shared(base, lines);
    return { lines, placeOf: new Map(pairs), isOld: new Set(pairs.map(([, place]) => place)), done: 0 };
  });
  /** What each has written before the next line that both have kept. */
  const addedBefore = (places: number[]) => {
    const [theirs, own] = sides.map((side, at) => {
      const from = side.done;
      side.done = places[at]! + 1;
      return side.lines.slice(from, places[at]).filter((_, place) => !side.isOld.has(from + place));
    });
    return united(theirs!, own!);
  };
  const joined = base.flatMap((line, at) => {
    const places = sides.flatMap(({ placeOf }) => placeOf.get(at) ?? []);
    return places.length === sides.length ? [...addedBefore(places), line] : [];
  });
  return [...joined, ...addedBefore(sides.map(({ lines }) => lines.length))].join('\n');
}

const TOO_LONG: Text = [
  'Somebody else has written here too, and together it is too long. Please shorten yours a little.',
  'यहाँ किसी और ने भी लिखा है, और साथ में यह बहुत लंबा है। अपना लिखा थोड़ा छोटा करें।',
];

/** The same for notes. Nothing is cut off to make them fit. */
export function joinNotes(shown: string, stored: string, mine: string) {
  const joined = joinTexts(shown, stored, mine).trim();
  if (joined.length > NOTES_LENGTH) throw refuse(400, TOO_LONG);
  return joined;
}
