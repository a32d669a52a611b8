import { FOOD_NAMES } from './foods';
import { isWithin, plainWords } from './names';
import { SUBSTANCES } from './substances';

/** All names of known things, the longest first: zinc oxide isn't zinc, and a sweet potato is no potato. */
const known = [...SUBSTANCES, ...FOOD_NAMES]
  .flatMap(([thing, ...others]) => [thing!, ...others].map((name) => ({ thing: thing!, name: plainWords(name) })))
  .sort((one, other) => other.name.length - one.name.length);

function thingsIn(words: string) {
  let rest = words;
  return known.flatMap(({ thing, name }) => {
    if (!isWithin(name, rest)) return [];
    rest = ` ${rest} `.replace(` ${name} `, ' | ').trim();
    return thing;
  });
}

/**
 * Whether something holds what a baby is allergic to, by its own name or that of anything in it: "Amoxicillin" is in
 * "amoxicillin syrup", and so is "एमोक्सिसिलिन".
 */
export function holdsAllergen(names: string[], allergy: string): boolean {
  const allergen = plainWords(allergy);
  const things = thingsIn(allergen);
  return names.map(plainWords).some((name) => {
    const own = thingsIn(name);
    return (
      isWithin(allergen, name) ||
      own.some((thing) => things.includes(thing)) ||
      (!own.length && isWithin(name, allergen))
    );
  });
}

/** As the family noted it. Whoever can't take a medicine of the directory can't take what it is made of. */
interface Allergy {
  name: string;
  contents?: string[];
}

/** What among these names the baby is allergic to, in words. */
export function allergenIn(names: string[], { name, contents = [] }: Allergy): string | undefined {
  if (holdsAllergen(names, name)) return name;
  const content = contents.find((each) => holdsAllergen(names, each));
  return content && `${name} (${content})`;
}

/** What is in a medicine, each by one name: of two medicines with one of these in common a baby may get too much. */
export function substancesOf(name: string, ingredients: string[]): string[] {
  const known = [name, ...ingredients].flatMap((each) => thingsIn(plainWords(each)));
  const others = ingredients.map(plainWords).filter((each) => each && !thingsIn(each).length);
  const all = [...new Set([...known, ...others])];
  return all.length ? all : [plainWords(name)];
}
