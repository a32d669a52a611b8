import type { Baby } from '@contract/babies';
import { useSelector } from 'react-redux';
import { useNow } from '@/components/dates/useNow';
import { useToday } from '@/components/dates/useToday';
import { RoutineCard } from '@/features/routines/CustomBabySchedule';
import { dayOf, getBabyScheduleData } from '@/features/routines/calls';
import { aroundNow, nextOf, plannedOn } from '@/features/routines/routine';
import { navigate } from '@/foundation/navigation';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { Block } from './Block';
import { homeSelector } from './calls';

/** What the routine has around this time of day. */
export function Routine({ baby }: { baby: Baby }) {
  const plan = useRoutineOfToday(baby);
  const now = useNow(plan);
  if (!plan?.routines.length) return null;
  const planned = plannedOn(plan.date, plan);
  return (
    <Block title={localize('label.todayRoutine')} activity="routine" onSeeAll={() => navigate('Baby_Schedule')}>
      <RoutineCard planned={aroundNow(planned, now)} next={nextOf(planned, now)} baby={baby} now={now} />
    </Block>
  );
}

/** Past midnight the phone has another day than the home screen's data. */
function useRoutineOfToday(baby: Baby) {
  const date = useToday();
  const known = useSelector(homeSelector)?.routineData;
  const isOfToday = known?.date === date;
  const { data } = useQuery(getBabyScheduleData, known && !isOfToday ? dayOf(baby, date) : undefined);
  return isOfToday ? known : data && { ...data, date };
}
