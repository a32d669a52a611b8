import { RECIPE_LINK_MARKER } from '@contract/codes';
import { escaped } from '../content/markup';
import { pageInHtml } from '../content/publicPages';
import { readCookbook } from '../content/recipes';
import { spokenLanguage } from '../refusals';
import { tellIngredient, tellInstructions, tellRecipe } from './recipesTold';

const WORDS = {
  en: {
    from: 'Child’s age in months: from',
    contains: 'Contains:',
    for: 'For',
    ingredients: 'Ingredients',
    steps: 'How it is made',
    open: 'Open in Wrenfold',
  },
  hi: {
    from: 'बच्चे की उम्र (महीने) कम से कम:',
    contains: 'इसमें है:',
    for: 'कितने लोगों के लिए:',
    ingredients: 'सामग्री',
    steps: 'बनाने का तरीका',
    open: 'Wrenfold में खोलें',
  },
};

/** What a shared link shows to whoever doesn't have the app: "soft-idli-rcp431". Nothing where there is no such recipe. */
export async function recipePage(name: string) {
  const uid = Number(name.split(RECIPE_LINK_MARKER).at(-1));
  const recipe = (await readCookbook()).recipes.get(uid);
  if (!recipe) return undefined;
  const language = spokenLanguage();
  const words = WORDS[language];
  const { image, description, servesCount, fromMonth, allergens } = tellRecipe(recipe, 0);
  const contains = allergens.length ? `. ${words.contains} ${allergens.join(', ')}` : '';
  const title = escaped(recipe.name[language]);
  const ingredients = recipe.ingredients.map(tellIngredient).map(({ quantity, quantityUnit, condition, foodItem }) => {
    const amount = Number((quantity * servesCount).toFixed(2));
    return `<li>${escaped(`${amount} ${quantityUnit} ${foodItem.name}${condition ? ` (${condition})` : ''}`)}</li>`;
  });
  const steps = tellInstructions(recipe).directions.map(({ description: text }) => `<li>${escaped(text)}</li>`);
  const body = [
    image && `<img src="/files/${image.thumbnailLarge}" alt="${escaped(image.name)}">`,
    `<p><strong>${escaped(`${words.from} ${fromMonth}${contains}`)}</strong></p>`,
    description(),
    `<h2>${words.ingredients}</h2><p>${words.for} ${servesCount}</p><ul>${ingredients.join('')}</ul>`,
    steps.length > 0 && `<h2>${words.steps}</h2><ol>${steps.join('')}</ol>`,
    `<p><a href="/recipe-details?uid=${uid}">${words.open}</a></p>`,
  ];
  return pageInHtml(title, body.filter(Boolean).join(''), language);
}
