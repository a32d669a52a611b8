import { type Status, StatusChip } from '@/components/words/StatusChip';
import { localize } from '@/foundation/texts';

const TEXTS = { done: 'appointment.checkedIn', overdue: 'common.overdue' } satisfies Partial<Record<Status, string>>;

export const VisitStatus = ({ status }: { status: keyof typeof TEXTS }) => (
  <StatusChip status={status} text={localize(TEXTS[status])} />
);
