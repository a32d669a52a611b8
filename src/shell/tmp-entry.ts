import { UserState } from '@/foundation/contexts';
import { graphqlClient } from '@/foundation/graphql';
import { watchNetwork } from '@/platform/network';
import { store } from './store';

console.log(store, graphqlClient, UserState, watchNetwork);
