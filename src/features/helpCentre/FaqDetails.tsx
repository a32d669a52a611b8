import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { getFaqDetails } from './calls';

/** One question with its answer. */
export default function FaqDetails() {
  const { faqId, faqItem } = useParams<'FaqDetails'>();
  const { data, isLoading, isGone, reload } = useQuery(getFaqDetails, faqId && !faqItem ? { faqId } : undefined);
  const faq = faqItem ?? data;
  const answer = () => {
    if (faq) {
      return (
        <>
          <CustomText {...type.page} role="heading" aria-level={2}>
            {faq.title}
          </CustomText>
          <Card>
            <CustomRenderHtml source={faq.content} />
          </Card>
        </>
      );
    }
    return isLoading ? <Waiting /> : <LoadFailed isGone={isGone || !faqId} onRetry={reload} />;
  };
  return (
    <Screen header={<CustomHeader titleText={faq?.topic ?? localize('helpCenter.helpCenter')} />}>{answer()}</Screen>
  );
}

const Waiting = () => (
  <Skeleton
    style={{ gap: RfH(14) }}
    bones={[
      { width: '92%', height: RfH(28) },
      { width: '60%', height: RfH(28) },
      { height: RfH(180), borderRadius: RfH(16) },
    ]}
  />
);
