/*
 * Builds the page of one name: its meaning, then links to names that share a theme or the first
 * syllable. All of it is made inside speakTo, because searchNames and inWords take the language
 * from the call and not as an argument.
 */
import { escaped } from '@contract/rules/markdown';
import { type Language, say, speakTo, type Text } from '../foundation/refusals';
import { inWords } from './catalogue';
import { type Name, nameBySlug, searchNames } from './names';
import { pageInHtml } from './publicPages';

const OTHERS = 24;
const MEANS: Text = ['Names that mean something alike', 'मिलते-जुलते अर्थ वाले नाम'];
const SOUNDS: Text = ['Names that begin alike', 'एक जैसी शुरुआत वाले नाम'];

/** What a name is about, in every list that holds it: the page of a name leads to others like it. */
export function namePage(slug: string, language: Language) {
  const name = nameBySlug(slug);
  if (!name) return undefined;
  return speakTo(language, () => {
    // A name whose gender is 0 is listed with every name, but its own page lists only others with
    // 0.
    const all = searchNames({}).filter((other) => other !== name && (!other.gender || other.gender === name.gender));
    const list = (title: Text, others: Name[]) => {
      const items = others
        .slice(0, OTHERS)
        .map(
          (other) =>
            `<li><a href="${other.slug}">${escaped(inWords(other.name))}</a>: ${escaped(inWords(other.meaning))}</li>`,
        );
      // With nobody to list, the heading goes too.
      return items.length ? `<h2>${say(title, language)}</h2><ul>${items.join('')}</ul>` : '';
    };
    const body = [
      `<p>${escaped(inWords(name.meaning))}</p>`,
      list(
        MEANS,
        all.filter(({ themes }) => themes.some((theme) => name.themes.includes(theme))),
      ),
      list(
        SOUNDS,
        all.filter(({ syllables }) => syllables[0] === name.syllables[0]),
      ),
    ];
    return pageInHtml(escaped(inWords(name.name)), body.join(''), language);
  });
}
