import { randomUUID } from 'node:crypto';
import { ACTIVITY_TYPE } from '@contract/codes';
import type { Baby, UserId } from '@contract/types';
import { json } from './db/connection';
import { startTest, type TestServer } from './testing';

const RECORDS = 10_000;
const CALLS = 100;
const HOUR = 3_600_000;

type Line = { name: string; call: (baby: Baby) => string; body?: (baby: Baby, at: Date) => object };

/** The busiest calls. A new line is measured with the others. */
const LINES: Line[] = [
  { name: 'babies', call: () => 'GET /patient-tracking/patient' },
  { name: 'home screen', call: ({ id }) => `GET /patient-tracking/app-api/${id}/app-home-details` },
  { name: 'latest records', call: ({ id }) => `GET /patient-tracking/activity/${id}/latest` },
  { name: 'tracked types', call: ({ id }) => `GET /patient-tracking/activityType/${id}` },
  {
    name: 'timeline',
    call: ({ id }) => `POST /patient-tracking/activity/${id}/search`,
    body: () => ({ activityType: '', page: 1, size: 10, sortBy: 'startDate', sortOrder: 1 }),
  },
  {
    name: 'timeline, page 500',
    call: ({ id }) => `POST /patient-tracking/activity/${id}/search`,
    body: (_baby, now) => {
      const after = { id: '0', startDate: new Date(now.getTime() - 5000 * HOUR).toISOString() };
      return { activityType: '', page: 500, size: 10, sortBy: 'startDate', sortOrder: 1, after };
    },
  },
  {
    name: 'summary of a week half a year ago',
    call: ({ id }) => `POST /patient-tracking/activity/${id}/summary-data-analytics`,
    body: (_baby, now) => ({
      startDate: new Date(now.getTime() - 187 * 24 * HOUR).toISOString(),
      endDate: new Date(now.getTime() - 180 * 24 * HOUR).toISOString(),
    }),
  },
  {
    name: 'everything of a month, for its chart',
    call: ({ id }) => `POST /patient-tracking/app-api/${id}/activity-details-data`,
    body: (_baby, now) => {
      const startDate = new Date(now.getTime() - 31 * 24 * HOUR).toISOString();
      return { graphData: { activityType: '', startDate, endDate: now.toISOString() } };
    },
  },
  {
    name: 'detail screen, a week of sleep',
    call: ({ id }) => `POST /patient-tracking/app-api/${id}/activity-details-data`,
    body: (_baby, now) => {
      const range = { startDate: new Date(now.getTime() - 7 * 24 * HOUR).toISOString(), endDate: now.toISOString() };
      const activityType = ACTIVITY_TYPE.SLEEP;
      return {
        activityType,
        graphData: { activityType, ...range },
        timeline: { activityType, page: 1, size: 10, ...range },
        activitySummary: { activityType, ...range },
      };
    },
  },
  {
    name: 'community feed',
    call: () => 'POST /community/graphql',
    body: () => ({ query: FEED, variables: { page: 1, size: 10 } }),
  },
  {
    name: 'save a diaper',
    call: ({ id }) => `POST /patient-tracking/activity/${id}`,
    body: (_baby, at) => ({
      activityType: ACTIVITY_TYPE.DIAPER,
      startDate: at.toISOString(),
      diaper: { type: 'wet', color: '', consistency: '', texture: '' },
    }),
  },
];

/** What the app asks for: posts with all that stands beside them. */
const IMAGE = '{ id type original thumbnailSmall thumbnailMedium thumbnailLarge averageColor width height }';
const AUTHOR = `{ displayName bio profileImage ${IMAGE} }`;
const FEED = `query Community_post_getMyFeed($page: Float!, $size: Float!, $seen: [String!]) {
  community_post_getMyFeed(page: $page, size: $size, seen: $seen) {
    results {
      id createdById createdDate updatedDate groupId title content isAnonymous topCommentId group { id name rules }
      media ${IMAGE} poll { id options allowMultiple endDate } createdBy ${AUTHOR}
      stats { viewCount commentCount reactionCount }
    }
    myVotes { id postId pollId options } myReactions { createdById postId reaction } pollVoteCount favourites
    topComments { id content createdBy ${AUTHOR} stats { reactionCount } }
    topCommentsReactions { createdById postId commentId reaction }
  }
}`;

const DATA: [type: string, subType: string, minutes: number, data: object][] = [
  [
    ACTIVITY_TYPE.FEEDING,
    'bottle',
    0,
    { feeding: { feedType: 'bottle', bottle: { type: 'formula', amount: 120, amountUnit: 'ml' } } },
  ],
  [ACTIVITY_TYPE.SLEEP, '', 45, { sleep: { duration: 2700, timeTakenToSleep: 5, place: '' } }],
  [ACTIVITY_TYPE.DIAPER, '', 0, { diaper: { type: 'wet', color: '', consistency: '', texture: '' } }],
  [ACTIVITY_TYPE.TEMPERATURE, '', 0, { temperature: { temperature: 36.8, unit: 'c', mode: 'ear', symptoms: [] } }],
];

/** Two thirds of the posts lie in groups that the parent has joined; each has some comments and likes. */
async function fillCommunity({ db, signUp }: TestServer, parent: UserId, now: Date) {
  const other = (await signUp('Other')).user.id;
  await db.rows`
    insert into community_memberships (user_id, group_id, joined_at)
    select ${parent}, group_id, ${now} from unnest(array['newborns', 'toddlers']) as group_id`;
  await db.rows`
    insert into community_posts (id, author_id, group_id, is_anonymous, title, content, language, created_at, updated_at)
    select 'post-' || n, ${other}, (array['newborns', 'toddlers', 'fathers'])[n % 3 + 1], false, 'Post ' || n,
      repeat('Nobody sleeps here. ', 20), 'en', at, at
    from generate_series(1, ${RECORDS}::int) n, lateral (select ${now}::timestamptz - n * interval '1 minute' as at) time`;
  await db.rows`
    insert into community_comments (id, post_id, author_id, face, content, created_at, updated_at)
    select 'comment-' || n, 'post-' || (n % ${RECORDS}::int + 1), ${other}, ${other}, 'So do we.', ${now}, ${now}
    from generate_series(1, ${5 * RECORDS}::int) n`;
  await db.rows`
    insert into community_reactions (user_id, post_id, reaction) select ${other}, id, 'like' from community_posts`;
  await db.rows`
    insert into community_reactions (user_id, comment_id, reaction)
    select ${other}, 'comment-' || n, 'like' from generate_series(1, ${RECORDS}::int) n`;
}

const at = (sorted: number[], share: number) => sorted[Math.floor(sorted.length * share)]!;

/** Median and 95th percentile in milliseconds, on the embedded database with 10,000 records of one baby. */
export async function benchServer() {
  const server = await startTest();
  const { db, call, signUp, addBaby, services } = server;
  const parent = await signUp('Parent');
  const now = services.settings.now();
  const baby = await addBaby(parent, { dob: new Date(now.getTime() - (RECORDS + 100) * HOUR).toISOString() });
  await db.transaction(async () => {
    for (let index = 0; index < RECORDS; index++) {
      const [type, subType, minutes, data] = DATA[index % DATA.length]!;
      const start = new Date(now.getTime() - (index + 1) * HOUR);
      const end = new Date(start.getTime() + minutes * 60_000);
      await db.rows`
        insert into activities (id, baby_id, type, sub_type, start_at, end_at, data, created_by, created_at, updated_at)
        values (${randomUUID()}, ${baby.id}, ${type}, ${subType}, ${start}, ${end}, ${json(data)}, ${parent.user.id}, ${end}, ${end})`;
    }
  });
  await fillCommunity(server, parent.user.id, now);
  await db.rows`analyze`;

  const results = [];
  for (const { name, call: line, body } of LINES) {
    const times: number[] = [];
    for (let index = 0; index < CALLS; index++) {
      const start = performance.now();
      const reply = await call(line(baby), {
        as: parent,
        body: body?.(baby, new Date(now.getTime() + index * 60_000)),
      });
      times.push(performance.now() - start);
      if (reply.status >= 300) throw new Error(`${name}: ${reply.text}`);
    }
    times.sort((one, other) => one - other);
    results.push({ name, median: at(times, 0.5), p95: at(times, 0.95) });
  }
  await server.close();
  return results;
}
