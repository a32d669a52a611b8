import { ApolloProvider } from '@apollo/client/react';
import type { ComponentType } from 'react';
import { graphqlClient } from './graphql';

/** For screens that ask by GraphQL; all others load without its client. */
export const withGraphql =
  <Props extends object>(Screen: ComponentType<Props>) =>
  (props: Props) => (
    <ApolloProvider client={graphqlClient}>
      <Screen {...props} />
    </ApolloProvider>
  );
