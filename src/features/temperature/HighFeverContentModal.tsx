import { CMS_PAGE } from '@contract/codes';
import { Sheet, type SheetProps } from '@/components/dialogs/Sheet';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { getHighFeverContent } from './calls';

const LINES = [24, 60, 24, 150, 24, 110].map((height) => ({ height: RfH(height), marginBottom: RfH(14) }));

/** What to do now, and when to call a doctor. It is read ahead: whoever opens it is in a hurry. */
export function HighFeverContentModal(props: Pick<SheetProps, 'visible' | 'onClose'>) {
  const { data, hasFailed, reload } = useQuery(getHighFeverContent, { slug: CMS_PAGE.HIGH_FEVER });
  return (
    <Sheet {...props} title={localize('common.highFiver')}>
      {data ? (
        <CustomRenderHtml source={data.content} />
      ) : hasFailed ? (
        <LoadFailed onRetry={reload} />
      ) : (
        <Skeleton bones={LINES} />
      )}
    </Sheet>
  );
}
