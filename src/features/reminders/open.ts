import type { Baby } from '@contract/babies';
import { kindOf } from '@/features/appointments/kinds';
import { navigate } from '@/foundation/navigation';
import type { Card } from './cards';

/** Where a parent acts on the reminder. */
export function openCard({ cardType, item }: Card, babyDetails: Baby) {
  if (item?.type === 'medicine') {
    return navigate('MedicationEditLog', { babyDetails, medicineInfoFormOtherScreen: item });
  }
  if (item?.type === 'vaccination') {
    return navigate('RecordVaccination', { babyDetails, vaccineInfoFormOtherScreen: item });
  }
  if (item?.type === 'appointment') {
    return navigate(kindOf(item.appointment).routes.details, { appointmentId: item.appointment.id });
  }
  if (cardType === 'growth') return navigate('Growth', { babyDetails });
  if (cardType === 'teething') return navigate('TeethingDetails', { babyDetails });
  if (cardType === 'milestone') return navigate('MilestoneDetails', { babyDetails, selectedPendingTab: true });
  if (cardType === 'Allergies') return navigate('Allergies', { babyDetails });
  if (cardType === 'FamilyHistory') return navigate('MedicalRecord', { babyDetails });
  navigate('Memories_Add_Edit', { babyDetails });
}
