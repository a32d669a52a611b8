import { type Status, StatusChip } from '@/components/words/StatusChip';
import { localize } from '@/foundation/texts';

const TEXTS = { done: 'appointment.checkedIn', due: 'activity.not_yet' } satisfies Partial<Record<Status, string>>;

export const VisitStatus = ({ status }: { status: keyof typeof TEXTS }) => (
  <StatusChip status={status} text={localize(TEXTS[status])} />
);
