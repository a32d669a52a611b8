import type { ReactNode } from 'react';
import { PeriodBar } from '@/components/dates/PeriodBar';
import type { Review } from './useActivityDetails';

interface PeriodCardProps {
  review: Review;
  /** The chart; it is left out when nothing could be loaded. */
  children: ReactNode;
}

/** A chart with the way to other days, weeks and months. */
export const PeriodCard = ({ review: { period, setPeriod, isEmpty, hasFailed }, children }: PeriodCardProps) =>
  !isEmpty && (
    <PeriodBar period={period} onChange={setPeriod}>
      {!hasFailed && children}
    </PeriodBar>
  );
