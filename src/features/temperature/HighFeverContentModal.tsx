import { CMS_PAGE } from '@contract/codes';
import { Sheet, type SheetProps } from '@/components/dialogs/Sheet';
import { useCmsPage } from '@/components/words/useCmsPage';
import { localize } from '@/foundation/texts';

/** What to do now, and when to call a doctor. */
export function HighFeverContentModal(props: Pick<SheetProps, 'visible' | 'onClose'>) {
  const page = useCmsPage(CMS_PAGE.HIGH_FEVER);
  return (
    <Sheet {...props} title={localize('temperature.fever')}>
      {page}
    </Sheet>
  );
}
