import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens, User } from '@contract/types';
import { startTest, type TestServer } from '../testing';

type Person = Tokens & { user: User };
let t: TestServer;
let ana: Person;
let ben: Person;
let zara: Person;
before(async () => {
  t = await startTest();
  [ana, ben, zara] = [await t.signUp('Ana'), await t.signUp('Ben'), await t.signUp('Zara')];
});
after(() => t.close());

/** The answer of an operation with one root field, or what it was refused with. */
async function send(as: Tokens, query: string, variables: object = {}) {
  const { body } = await t.call('POST /community/graphql', { as, body: { query, variables } });
  return body as { data?: Record<string, any>; errors?: { message: string }[] };
}
async function ask(as: Tokens, query: string, variables: object = {}) {
  const { data, errors } = await send(as, query, variables);
  assert.equal(errors, undefined, JSON.stringify(errors));
  return Object.values(data!)[0];
}

const PAGE = `success pagination { totalCount currentPage size }
  results {
    id createdById updatedById createdDate title content isAnonymous topCommentId pollId poll { options endDate }
    createdBy { displayName } stats { viewCount commentCount reactionCount } media { id name } group { id name }
  }
  topComments { id content } myVotes { options } myReactions { reaction postId } pollVoteCount favourites userStats
  reactionSummary`;
const details = (as: Tokens, postId: string) =>
  ask(as, `query ($postId: String!) { community_post_getById(postId: $postId) { ${PAGE} } }`, { postId });
const postOf = async (as: Tokens, postId: string) => (await details(as, postId)).results[0];
const write = async (as: Tokens, post: object = {}) => {
  t.pass(1);
  const createDTO = { title: 'Four in the morning', content: 'Is anybody else awake?', groupId: 'low-days', ...post };
  const { id } = await ask(
    as,
    'mutation ($createDTO: PostCreateDTO!) { community_post_add(createDTO: $createDTO) { id } }',
    { createDTO },
  );
  return id as string;
};
const act = (as: Tokens, name: string, given: Record<string, unknown>) => {
  const types: Record<string, string> = { userId: 'Float!', blockedUserId: 'Float!', options: '[String!]!' };
  const declared = Object.keys(given).map((key) => `$${key}: ${types[key] ?? 'String!'}`);
  const passed = Object.keys(given).map((key) => `${key}: $${key}`);
  return send(as, `mutation (${declared}) { community_${name}(${passed}) }`, given);
};

test('a post is read, liked and voted on by two people who agree on every count', async () => {
  const poll = { title: '', options: ['Milk', 'Song'], allowMultiple: false, endDate: '2026-03-20T12:00:00.000Z' };
  const id = await write(ana, { poll });
  const { pollId } = await postOf(ben, id);
  await act(ben, 'post_addReaction', { postId: id, reaction: 'like' });
  await act(ben, 'post_addReaction', { postId: id, reaction: 'love' });
  await act(zara, 'post_addReaction', { postId: id, reaction: 'wow' });
  await act(ben, 'post_poll_vote', { pollId, options: ['Milk'] });
  await act(ben, 'post_poll_vote', { pollId, options: ['Song'] });
  await act(zara, 'post_view', { postId: id });
  for (const reader of [ana, ben]) {
    const page = await details(reader, id);
    assert.deepEqual(page.results[0].stats, { viewCount: 1, commentCount: 0, reactionCount: 2 });
    assert.deepEqual(page.pollVoteCount, [{ poll_id: pollId, option: 'Song', count: 1 }]);
  }
  assert.deepEqual((await details(ben, id)).myReactions, [{ reaction: 'love', postId: id }]);
});

test('what is sent a second time, because no answer came, is there once', async () => {
  const draftId = 'lost-answer';
  const first = await write(ana, { draftId });
  assert.equal(await write(ana, { draftId, title: 'Half past four' }), first);
  assert.equal((await postOf(ben, first)).title, 'Half past four');
  const comment = (content: string) =>
    ask(
      ben,
      'mutation ($createDTO: PostCommentCreateDTO!) { community_post_comment_add(createDTO: $createDTO) { id } }',
      {
        createDTO: { postId: first, content, draftId },
      },
    );
  assert.deepEqual(await comment('Me too'), await comment('Me too!'));
  assert.equal((await postOf(ana, first)).stats.commentCount, 1);
});
