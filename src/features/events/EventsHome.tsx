import { eventKind } from '@/features/appointments/kinds';
import { VisitsHome } from '@/features/appointments/VisitsHome';

export default function EventsHome() {
  return <VisitsHome kind={eventKind} />;
}
