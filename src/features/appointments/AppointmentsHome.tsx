import { useBabyOfScreen } from '@/features/babies/useBaby';
import { DoctorsStrip } from '@/features/doctors/DoctorsStrip';
import { appointmentKind } from './kinds';
import { VisitsHome } from './VisitsHome';

export default function AppointmentsHome() {
  const baby = useBabyOfScreen();
  return (
    <VisitsHome kind={appointmentKind}>
      <DoctorsStrip baby={baby} />
    </VisitsHome>
  );
}
