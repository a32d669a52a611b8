import { forgetConversation, keepExchange, keptExchanges } from './conversation';
import { linksIn } from './links';

const START = Date.parse('2026-03-10T03:10:00.000Z');
const MINUTE = 60_000;
const exchange = (id: string, minutes = 0) => ({
  id,
  question: 'Why is she awake?',
  answer: 'Because all people are.',
  at: new Date(START + minutes * MINUTE).toISOString(),
});

beforeEach(() => {
  jest.useFakeTimers({ now: START });
  forgetConversation();
});
afterEach(() => jest.useRealTimers());

test('a conversation goes on while it is open, and opens again for an hour after its first question', () => {
  keepExchange(exchange('first'));
  jest.setSystemTime(START + 59 * MINUTE);
  expect(keepExchange(exchange('second', 59)).map(({ id }) => id)).toEqual(['first', 'second']);
  expect(keepExchange(exchange('second', 59))).toHaveLength(2); // its answer came twice
  expect(keptExchanges()).toHaveLength(2);
  jest.setSystemTime(START + 60 * MINUTE);
  expect(keepExchange(exchange('third', 60))).toHaveLength(3);
  expect(keptExchanges()).toEqual([]);
  expect(keepExchange(exchange('fourth', 60))).toHaveLength(1);
});

test('what was answered about one child stands in no chat about another', () => {
  const asked = (id: string, babyId: string) => keepExchange({ ...exchange(id), babyId }).map((one) => one.id);
  asked('milk', 'mia');
  expect(asked('sleep', 'leo')).toEqual(['sleep']);
  expect(asked('water', 'mia')).toEqual(['milk', 'water']);
  expect(keptExchanges('leo')).toHaveLength(1);
});

test('only links to screens of the app become buttons', () => {
  const { text, said, links } = linksIn(
    [
      '- [Elsewhere](https://example.org/article-detail?slug=fever)',
      '- [Delete](/delete-account-info?now=yes)',
      'Read more:',
      '- [Fever](/article-detail?slug=fever)',
    ].join('\n'),
  );
  expect(links.map(({ title }) => title)).toEqual(['Fever']);
  expect(text).toMatch(/Elsewhere[\s\S]*Delete[\s\S]*Read more:$/);
  expect(said).toMatch(/yes\)$/);
});
