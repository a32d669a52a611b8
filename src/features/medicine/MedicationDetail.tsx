import { useSelector } from 'react-redux';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { babyListSelector } from '@/foundation/app/selectors';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { getMedicationDetails } from './calls';
import { PlanView } from './PlanView';

/** One plan to read, for links that lead to it. */
export default function MedicationDetail() {
  const { data: wanted } = useParams<'MedicationDetail'>();
  const babies = useSelector(babyListSelector);
  const { data: plan, hasFailed, isGone, reload } = useQuery(getMedicationDetails, wanted && { planId: wanted.id });
  const baby = babies?.find(({ id }) => id === plan?.patientId);
  return (
    <Screen header={<CustomHeader titleText={plan?.medicine.name ?? localize('medicine.thePlan')} />}>
      {plan && baby ? (
        <PlanView plan={plan} baby={baby} />
      ) : hasFailed || !wanted ? (
        <LoadFailed isGone={isGone || !wanted} onRetry={reload} />
      ) : (
        <ListViewSkeleton lines={3} height={RfH(110)} />
      )}
    </Screen>
  );
}
