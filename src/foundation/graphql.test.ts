import { gql } from '@apollo/client';
import { resetAllData } from './api';
import { fakeServer } from './apiFake';
import { endpointOf, graphqlClient } from './graphql';
import { saveToStorage } from './storage';
import { changeLanguage } from './texts';

const query = gql`
  query Community_post_search {
    post {
      id
    }
  }
`;
const found = (id: string) => ({ data: { post: { __typename: 'Post', id } } });

test.each([
  ['Community_post_search', 'community'],
  ['nutrition_admin_foodItem_getById', 'nutrition'],
  ['communityMemberGetTopContributors', 'communitymembergettopcontributors'],
])('%s goes to %s', (name, area) => {
  expect(endpointOf(name)).toMatch(new RegExp(`/api/${area}/graphql$`));
});

test('an operation without a name is not sent', async () => {
  const sent = fakeServer(() => [200, found('1')]);
  await expect(graphqlClient.query({ query: gql('{ post { id } }') })).rejects.toThrow('needs a name');
  expect(sent).toHaveLength(0);
});

test('signed out the header is there and empty; an expired token is refreshed; a sign-out empties the cache', async () => {
  const sent = fakeServer(({ path, token }) => {
    if (path === '/user/refresh-token') return [200, { accessToken: 'new', refreshToken: 'r2' }];
    return token === 'old' ? [401, { status: 401 }] : [200, found(token)];
  });
  await graphqlClient.query({ query, fetchPolicy: 'no-cache' });
  expect(sent[0]!.headers.get('authorization')).toBe('');
  expect(sent[0]!.headers.get('x-api-key')).toBeTruthy();

  saveToStorage('JWT_TOKEN', 'old');
  saveToStorage('REFRESH_TOKEN', 'r1');
  expect((await graphqlClient.query({ query })).data).toEqual(found('new').data);
  expect(graphqlClient.readQuery({ query })).not.toBeNull();
  resetAllData();
  await null;
  expect(graphqlClient.readQuery({ query })).toBeNull();
});

test('who changes the language reads everything in the new one', async () => {
  const sent = fakeServer(() => [200, found('1')]);
  await graphqlClient.query({ query });
  await changeLanguage('hi');
  await graphqlClient.query({ query });
  expect(sent.map(({ headers }) => headers.get('accept-language'))).toEqual(['en', 'hi']);
  await changeLanguage('en');
});
