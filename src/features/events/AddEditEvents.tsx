import { eventKind } from '@/features/appointments/kinds';
import { VisitFormScreen } from '@/features/appointments/VisitForm';

export default function AddEditEvents() {
  return <VisitFormScreen kind={eventKind} />;
}
