import { randomUUID } from 'node:crypto';
import { holdsAllergen } from '@contract/allergies';
import { historyQuery, questionBody } from '@contract/assistant';
import type { DefaultUnit, Id, UserId } from '@contract/types';
import { urgencyOf } from '@contract/urgency';
import { openAccesses } from '../api';
import type { Feature } from '../feature';
import { LIMITS } from '../limits';
import { PAGE_SIZE } from '../lists';
import type { Language } from '../refusals';
import type { Services } from '../services';
import { DAY_MS, MINUTE_MS } from '../time';
import { composeAnswer } from './assistantAnswers';
import { askService, type Exchange } from './assistantService';
import { findPassages } from './assistantSources';
import { allergiesOf } from './family';

const MONTH_MS = 30.4375 * DAY_MS;
/** Passages and earlier exchanges that go along with a question. */
const PASSAGES = 6;
const EARLIER = 4;

/** What an answer depends on, of a baby that the user cares for. */
async function babyOf(services: Services, userId: UserId, babyId?: Id) {
  const { db, settings } = services;
  const baby =
    babyId &&
    (await db.row<{ dob: Date; firstName: string }>`
      select b.dob, b.first_name from ${openAccesses} a join babies b on b.id = a.baby_id
      where a.user_id = ${userId} and b.id = ${babyId}`);
  if (!baby) return {};
  const age = (settings.now().getTime() - baby.dob.getTime()) / MONTH_MS;
  return { age, babyName: baby.firstName, allergies: await allergiesOf(services, babyId) };
}

/** Those of the last hour, the oldest first. */
async function conversationOf({ db, settings }: Services, userId: UserId) {
  const latest = await db.rows<Exchange>`
    select question, answer from assistant_questions
    where user_id = ${userId} and not is_over and asked_at > ${new Date(settings.now().getTime() - 60 * MINUTE_MS)}
    order by asked_at desc limit ${EARLIER}`;
  return latest.reverse();
}

async function unitsOf({ db }: Services, userId: UserId) {
  const user = await db.row<{ units: DefaultUnit[] }>`select default_units as units from users where id = ${userId}`;
  return user?.units ?? [];
}

/** What was told already, where the answer got lost on its way. */
async function answerTo({ db }: Services, userId: UserId, draftId: Id) {
  const told = await db.row<{ answer: string }>`
    select answer from assistant_questions where user_id = ${userId} and draft_id = ${draftId}`;
  return told?.answer;
}

type Told = Exchange & { at: Date; draftId?: Id };

/** Unless the account is gone by now. */
const keep = ({ db }: Services, userId: UserId, { question, answer, at, draftId }: Told) => db.rows`
  insert into assistant_questions (id, user_id, draft_id, question, answer, asked_at)
  select ${randomUUID()}::uuid, id, ${draftId}::text, ${question}, ${answer}, ${at}::timestamptz
  from users where id = ${userId} and deleted_at is null on conflict do nothing`;

type Asked = {
  question: string;
  age?: number;
  babyName?: string;
  allergies?: string[];
  language: Language;
  userId: UserId;
};

async function answer(services: Services, { question, age, babyName, allergies = [], language: read, userId }: Asked) {
  // Somebody whose app speaks Hindi may type in English, and the other way round.
  const written = /\p{Script=Devanagari}/u.test(question) ? 'hi' : 'en';
  const language = written === 'hi' ? 'hi' : read;
  const urgency = urgencyOf(question, age);
  const isIn = (names: string[]) => (allergy: string) => holdsAllergen(names, allergy);
  const asksFor = allergies.filter(isIn([question]));
  // Nor is anybody told from when on a baby may try what it can't take.
  const passages = (await findPassages(services.db, question, written, age)).filter(
    ({ source: { title, foods = [] } }) => !allergies.some(isIn(foods)) && !asksFor.some(isIn([title.en, title.hi])),
  );
  const first = passages[0]?.source.title;
  const named = allergies.filter(isIn([question, first?.en ?? '', first?.hi ?? '']));
  const warning = babyName && named.length ? { babyName, allergy: named.join(', ') } : undefined;
  const found = { question, language, urgency, passages, warning };
  if (urgency) return composeAnswer(found); // nobody waits for a service then
  const earlier = services.settings.assistant ? await conversationOf(services, userId) : [];
  const asked = {
    question,
    language,
    age: age && Math.floor(age),
    allergy: warning?.allergy,
    units: services.settings.assistant ? await unitsOf(services, userId) : [],
    earlier,
    passages: passages.slice(0, PASSAGES),
  };
  return composeAnswer(found, await askService(services.settings, asked));
}

/** Answers questions of parents at any hour. What they ask is theirs alone: it stands in no log and goes with the account. */
export const assistant: Feature = {
  routes(api, services) {
    const { db, settings } = services;

    api.on(
      'POST /ask-wfd/ask',
      { who: 'user', data: questionBody, limit: LIMITS.questions, atomic: false },
      async ({ user, data: { question, patientId, draftId }, language }) => {
        const before = draftId && (await answerTo(services, user.id, draftId));
        if (before) return before;
        const baby = await babyOf(services, user.id, patientId);
        const told = await answer(services, { question, ...baby, language, userId: user.id });
        await keep(services, user.id, { question, answer: told, at: settings.now(), draftId });
        return told;
      },
    );

    api.on('PUT /ask-wfd/clear-conversation', { who: 'user' }, async ({ user }) => {
      await db.rows`update assistant_questions set is_over = true where user_id = ${user.id} and not is_over`;
      return true as const;
    });

    api.on('POST /ask-wfd/search?', { who: 'user', data: historyQuery, reads: true }, async ({ user, data }) => {
      const { page = 1 } = data;
      const results = await history(services, user.id, page);
      const { count } = (await db.row<{ count: number }>`
        select count(*) from assistant_questions where user_id = ${user.id}`)!;
      return { results, pagination: { currentPage: page, size: PAGE_SIZE, totalCount: count } };
    });
  },

  async demo({ services, people: { ana }, ago }) {
    const alone = { ...services, settings: { ...services.settings, assistant: undefined } };
    for (const [days, time, question, age] of ASKED) {
      const told = await answer(alone, { question, age, language: 'en', userId: ana.id });
      await keep(services, ana.id, { question, answer: told, at: ago(days, time) });
    }
  },
};

/** What a parent asks at night. */
const ASKED: [days: number, time: string, question: string, age: number][] = [
  [9, '21:40', 'When will Mia walk by herself?', 13],
  [2, '03:10', 'Why does she still wake up at night?', 14],
];

async function history({ db }: Services, userId: UserId, page: number) {
  const rows = await db.rows<{ id: Id; question: string; answer: string; askedAt: Date }>`
    select id, question, answer, asked_at from assistant_questions where user_id = ${userId}
    order by asked_at desc, id limit ${PAGE_SIZE} offset ${(page - 1) * PAGE_SIZE}`;
  return rows.map(({ askedAt, ...row }) => ({ ...row, createdDate: askedAt.toISOString() }));
}
