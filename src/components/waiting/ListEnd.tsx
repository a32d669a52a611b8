import { StyleSheet } from 'react-native';
import type { Pages } from '@/foundation/store/usePages';
import { RfH } from '@/foundation/theme';
import { Loader } from './Loader';
import { LoadFailed } from './LoadFailed';

interface ListEndProps {
  list: Pick<Pages<unknown>, 'hasMore' | 'hasFailed' | 'isLoading' | 'more'>;
}

/** Below the rows of a long list: the next ones are on their way, or have to be asked for again. */
export function ListEnd({ list: { hasMore, hasFailed, isLoading, more } }: ListEndProps) {
  if (!hasMore) return null;
  return hasFailed && !isLoading ? <LoadFailed onRetry={more} /> : <Loader style={styles.more} />;
}

const styles = StyleSheet.create({ more: { marginVertical: RfH(20) } });
