import { navigate } from '@/foundation/navigation';

const SCREENS = new Map([
  ['/article-detail?slug=', (slug: string) => navigate('ArticleDetail', { slug })],
  ['/recipe-details?uid=', (uid: string) => navigate('RecipeDetails', { uid })],
  ['/faq-details?faqId=', (faqId: string) => navigate('FaqDetails', { faqId })],
]);

const LINE = /^- \[(.+)\]\((\/[\w-]+\?\w+=)([\w-]+)\)$/;

/** Takes the links to screens of the app out of an answer: they are buttons. All others stay in its text. */
export function linksIn(answer: string) {
  const links: { title: string; open: () => void }[] = [];
  const text = answer
    .split('\n')
    .filter((line) => {
      const [, title, screen = '', id = ''] = LINE.exec(line) ?? [];
      const open = SCREENS.get(screen);
      if (title && open) links.push({ title, open: () => open(id) });
      return !(title && open);
    })
    .join('\n');
  const shown = text.trim();
  /** What can be sent to others, without the line that leads to the links. */
  const said = links.length ? shown.slice(0, shown.lastIndexOf('\n')).trim() : shown;
  return { text: shown, said, links };
}
