import { appointmentKind } from './kinds';
import { VisitFormScreen } from './VisitForm';

export default function AddAppointments() {
  return <VisitFormScreen kind={appointmentKind} />;
}
