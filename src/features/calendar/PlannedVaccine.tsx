import type { Baby } from '@contract/babies';
import type { Id } from '@contract/types';
import { getActivityDetails } from '@/features/activities/calls';
import { VaccineInformation } from '@/features/vaccination/VaccineInformation';
import { useQuery } from '@/foundation/store/useQuery';

interface PlannedVaccineProps {
  baby: Baby;
  activityId: Id;
  visible: boolean;
  onClose: () => void;
}

/** What the vaccine is good for, before its day has come. */
export function PlannedVaccine({ baby, activityId, visible, onClose }: PlannedVaccineProps) {
  const { data: dose } = useQuery(getActivityDetails, { activityId }, { isShown: visible });
  return (
    dose?.vaccination && (
      <VaccineInformation visible={visible} onClose={onClose} vaccine={dose.details} dose={dose} baby={baby} />
    )
  );
}
