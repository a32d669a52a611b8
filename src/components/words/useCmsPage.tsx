import { getHighFeverContent } from '@/foundation/app/calls';
import { useQuery } from '@/foundation/store/useQuery';
import { RfH } from '@/foundation/theme';
import { LoadFailed } from '../waiting/LoadFailed';
import { Skeleton } from '../waiting/Skeleton';
import { CustomRenderHtml } from './CustomRenderHtml';

const LINES = [24, 60, 24, 150, 24, 110].map((height) => ({ height: RfH(height), marginBottom: RfH(14) }));

/** A page of advice, to be drawn wherever it is wanted. It is read ahead: whoever opens it is in a hurry. */
export function useCmsPage(slug: string) {
  const { data, hasFailed, reload } = useQuery(getHighFeverContent, { slug });
  if (data) return <CustomRenderHtml source={data.content} />;
  return hasFailed ? <LoadFailed onRetry={reload} /> : <Skeleton bones={LINES} />;
}
