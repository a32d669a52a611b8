import { ApolloClient, HttpLink, InMemoryCache } from '@apollo/client';
import { emptyAtSignOut, sessionFetch } from './api';
import { CONFIG } from './config';
import { currentLanguage, onLanguageChange } from './texts';

/** Each area of the server has its own address: "Community_post_search" belongs to "community". */
export function endpointOf(operationName?: string) {
  if (!operationName) throw new Error('A GraphQL operation needs a name: it decides where it is sent.');
  return `${CONFIG.BASE_API_URL}/${operationName.toLowerCase().split('_')[0]}/graphql`;
}

export const graphqlClient = new ApolloClient({
  cache: new InMemoryCache({
    // Screens ask for different figures of the same record, and these have no id of their own.
    typePolicies: Object.fromEntries(['GroupStats', 'MemberStats', 'GroupRef'].map((type) => [type, { merge: true }])),
  }),
  devtools: { enabled: false },
  link: new HttpLink({
    uri: ({ operationName }) => endpointOf(operationName),
    credentials: 'same-origin',
    headers: { authorization: '', 'x-api-key': CONFIG.X_API_KEY },
    fetch: (url, init) =>
      sessionFetch(String(url), { ...init, headers: { ...init?.headers, 'accept-language': currentLanguage() } }),
  }),
});

emptyAtSignOut(() => graphqlClient.clearStore());
onLanguageChange(() => {
  graphqlClient.resetStore().catch(() => {}); // what can't be asked anew is asked when it is next shown
});
