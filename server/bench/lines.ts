import { ACTIVITY_TYPE } from '@contract/codes';
import type { Id } from '@contract/types';

const DAY = 86_400_000;

interface Scene {
  baby: Id;
  now: Date;
  plan: Id;
  consultation: Id;
}

interface Line {
  name: string;
  call: (scene: Scene) => string;
  body?: (scene: Scene) => object;
}

const daysAgo = ({ now }: Scene, days: number) => new Date(now.getTime() - days * DAY).toISOString();
const range = (scene: Scene, from: number, to: number) => ({
  startDate: daysAgo(scene, from),
  endDate: daysAgo(scene, to),
});
export const PAGING = { page: 1, size: 10 };
const today = ({ now }: Scene) => now.toISOString().slice(0, 10);

/** What the app asks for: posts with all that stands beside them. */
const IMAGE = '{ id type original thumbnailSmall thumbnailMedium thumbnailLarge averageColor width height }';
const AUTHOR = `{ displayName bio profileImage ${IMAGE} }`;
const POSTS = `{
  results {
    id createdById createdDate updatedDate groupId title content isAnonymous topCommentId group { id name rules }
    media ${IMAGE} poll { id options allowMultiple endDate } createdBy ${AUTHOR}
    stats { viewCount commentCount reactionCount }
  }
  myVotes { id postId pollId options } myReactions { createdById postId reaction } pollVoteCount favourites
  topComments { id content createdBy ${AUTHOR} stats { reactionCount } }
  topCommentsReactions { createdById postId commentId reaction }
}`;
const MEMBERS = `{
  pagination { totalCount } results { id memberId member ${AUTHOR} stats { followerCount } }
}`;
const GROUP = `{
  id name description image ${IMAGE} isJoined
  stats { viewCount postCount commentCount reactionCount followerCount }
}`;
const PICTURE = '{ name type original thumbnailSmall thumbnailMedium thumbnailLarge }';

const asked = (area: string, name: string, query: string, variables: object = {}): Line => ({
  name,
  call: () => `POST /${area}/graphql`,
  body: () => ({ query, variables }),
});

/** At least one for each area. A new line is measured with the others. */
export const LINES: Line[] = [
  { name: 'user', call: () => 'GET /user/me' },
  { name: 'babies', call: () => 'GET /patient-tracking/patient' },
  { name: 'home screen', call: ({ baby }) => `GET /patient-tracking/app-api/${baby}/app-home-details` },
  { name: 'banners', call: () => 'GET /common/appBanner/search?page=1&size=50' },
  {
    name: 'activities: save a diaper',
    call: ({ baby }) => `POST /patient-tracking/activity/${baby}`,
    body: ({ now }) => ({
      activityType: ACTIVITY_TYPE.DIAPER,
      startDate: now.toISOString(),
      diaper: { type: 'wet', color: '', consistency: '', texture: '' },
    }),
  },
  { name: 'activities: latest', call: ({ baby }) => `GET /patient-tracking/activity/${baby}/latest` },
  { name: 'activities: tracked types', call: ({ baby }) => `GET /patient-tracking/activityType/${baby}` },
  {
    name: 'activities: timeline',
    call: ({ baby }) => `POST /patient-tracking/activity/${baby}/search`,
    body: () => ({ activityType: '', ...PAGING, sortBy: 'startDate', sortOrder: 1 }),
  },
  {
    name: 'activities: timeline, page 500',
    call: ({ baby }) => `POST /patient-tracking/activity/${baby}/search`,
    body: (scene) => {
      const after = { id: '0', startDate: daysAgo(scene, 180) };
      return { activityType: '', page: 500, size: 10, sortBy: 'startDate', sortOrder: 1, after };
    },
  },
  {
    name: 'activities: review, a week of sleep',
    call: ({ baby }) => `POST /patient-tracking/app-api/${baby}/activity-details-data`,
    body: (scene) => {
      const asked = { activityType: ACTIVITY_TYPE.SLEEP, ...range(scene, 7, 0) };
      const { activityType } = asked;
      return { activityType, graphData: asked, timeline: { ...asked, ...PAGING }, activitySummary: asked };
    },
  },
  ...[1, 7, 31].map((days) => ({
    name: `analytics: summary of ${days} days`,
    call: ({ baby }: Scene) => `POST /patient-tracking/activity/${baby}/summary-data-analytics`,
    body: (scene: Scene) => range(scene, 180 + days, 180),
  })),
  {
    name: 'analytics: all records of a month',
    call: ({ baby }) => `POST /patient-tracking/app-api/${baby}/activity-details-data`,
    body: (scene) => ({ graphData: { activityType: '', ...range(scene, 31, 0) }, outline: true }),
  },
  {
    name: 'calendar: six weeks',
    call: () => 'POST /patient-tracking/calendar/search',
    body: (scene) => ({ patientId: scene.baby, ...range(scene, 21, -21), page: 1, size: 500 }),
  },
  {
    name: 'appointments',
    call: () => 'POST /patient-tracking/appointment/search',
    body: (scene) => ({ patientId: scene.baby, ...range(scene, 180, -180), ...PAGING }),
  },
  { name: 'documents', call: ({ baby }) => `GET /document/search?refType=patient&refId=${baby}&page=1&size=10` },
  { name: 'documents: types', call: ({ baby }) => `GET /document/get-types?refType=patient&refId=${baby}` },
  { name: 'storage', call: ({ baby }) => `GET /patient-tracking/app-api/${baby}/storage-usage` },
  { name: 'growth', call: ({ baby }) => `GET /patient-tracking/activity/${baby}/latest-growth` },
  {
    name: 'medicines: plans',
    call: () => 'POST /patient-tracking/btmedicine/search',
    body: (scene) => ({ patientId: scene.baby, startDate: daysAgo(scene, 0), asNeeded: true, ...PAGING }),
  },
  {
    name: 'medicines: doses of a plan',
    call: ({ plan }) => `GET /patient-tracking/activity/medicine/latest-activity/${plan}`,
  },
  { name: 'medicines: recent', call: ({ baby }) => `GET /patient-tracking/btmedicine/${baby}/recent-medicines` },
  { name: 'medicines: directory', call: () => 'GET /healthcare/medicine/search?name=para&page=1&size=10' },
  { name: 'memories', call: () => 'POST /memories/search', body: ({ baby }) => ({ patientId: baby, ...PAGING }) },
  { name: 'milestones', call: ({ baby }) => `GET /patient-tracking/activity/milestone/${baby}/milestonePlan` },
  {
    name: 'routine',
    call: (scene) => `GET /patient-tracking/routine/${scene.baby}?date=${today(scene)}&timezone=Asia/Kolkata`,
  },
  {
    name: 'vaccinations',
    call: ({ baby }) => `GET /patient-tracking/activity/vaccination/${baby}/vaccinationSchedule`,
  },
  { name: 'family', call: ({ baby }) => `GET /patient-tracking/patient/patient-access/${baby}` },
  { name: 'family: contacts', call: ({ baby }) => `GET /patient-tracking/patient/contact-info/${baby}` },
  { name: 'health', call: ({ baby }) => `GET /patient-tracking/patient/health-info/${baby}` },
  { name: 'doctors: own', call: () => 'POST /doctor/get-doctors', body: () => PAGING },
  { name: 'doctors: directory', call: () => 'POST /healthcare/doctor/search', body: () => PAGING },
  { name: 'consultations', call: () => 'POST /consultation/search', body: () => PAGING },
  { name: 'consultations: messages', call: ({ consultation }) => `GET /consultation/${consultation}/messages` },
  asked(
    'community',
    'community: feed',
    `query ($page: Float!, $size: Float!) { community_post_getMyFeed(page: $page, size: $size) ${POSTS} }`,
    PAGING,
  ),
  asked(
    'community',
    'community: search',
    `query ($searchDTO: PostSearchDTO!) {
      community_post_search(searchDTO: $searchDTO) ${POSTS.replace('{', '{ pagination { totalCount }')}
    }`,
    { searchDTO: { ...PAGING, name: 'sleeps' } },
  ),
  asked(
    'community',
    'community: search for rare words',
    `query ($searchDTO: PostSearchDTO!) {
      community_post_search(searchDTO: $searchDTO) { pagination { totalCount } results { id } }
    }`,
    { searchDTO: { ...PAGING, name: 'post 4321' } },
  ),
  asked(
    'community',
    'community: search for members',
    `query ($searchDTO: GroupMemberSearchDTO!) { community_member_search(searchDTO: $searchDTO) ${MEMBERS} }`,
    { searchDTO: { ...PAGING, name: 'parent 43' } },
  ),
  asked('community', 'community: recommended members', '{ community_member_getRecommeneded }'),
  asked(
    'community',
    'community: contributors',
    `{ community_member_getTopContributors(page: 1, size: 10) ${MEMBERS} }`,
  ),
  asked(
    'community',
    'community: contributors of a group',
    `{ community_member_getTopContributors(page: 1, size: 10, groupId: "newborns") ${MEMBERS} }`,
  ),
  asked('community', 'community: a group', `{ community_group_getById(groupId: "newborns") ${GROUP} }`),
  asked('community', 'community: popular groups', `{ community_group_getPopular { results ${GROUP} } }`),
  asked(
    'cms',
    'articles',
    `query ($searchDTO: ArticleSearchDTO!) {
      cms_article_search(searchDTO: $searchDTO) { results { id slug title updatedDate image ${PICTURE} } }
    }`,
    { searchDTO: { ...PAGING, sortBy: 'updatedDate', sortOrder: 1, categories: [], ids: [], tags: [] } },
  ),
  asked('nutrition', 'recipes', `query { nutrition_recipe_getHomePageRecipes { results { id uid name } } }`),
  { name: 'names', call: () => 'POST /baby-name/search', body: () => ({ search_string: 'an', ...PAGING }) },
  { name: 'pages', call: () => 'GET /cms/page/app-dashboard-get-more' },
  { name: 'help', call: () => 'GET /cms/faq/search?page=1&size=10&name=sleep' },
  { name: 'support', call: () => 'POST /common/app-inquiry/search', body: () => PAGING },
  { name: 'assistant', call: () => 'POST /ask-wfd/search?page=1&size=10' },
  { name: 'notifications', call: () => 'GET /notification?page=1&size=20' },
  { name: 'profile: units', call: () => 'GET /user/getDefaultUnits' },
];
