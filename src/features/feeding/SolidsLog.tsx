import { TAXONOMY } from '@contract/codes';
import type { Id } from '@contract/types';
import { useState } from 'react';
import { Card } from '@/components/layout/Card';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { useTaxonomy } from '@/features/activities/useTaxonomy';
import { LogForm } from '@/features/activityLog/LogForm';
import { LogRows } from '@/features/activityLog/LogRows';
import type { LogProps } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { useAllergies } from '@/features/babies/allergies';
import { RfH } from '@/foundation/theme';
import { FoodKinds } from './FoodKinds';
import { FoodPicker } from './FoodPicker';
import { GivenFoods } from './GivenFoods';
import { ReactionRow } from './ReactionRow';
import { solidsLog } from './solidsLog';

/** Solid food: what, how much of it, and how the baby liked it. */
export function SolidsLog(props: LogProps) {
  const log = useActivityLog(solidsLog, props);
  const { foods, reaction } = log.values;
  const { data, hasFailed, reload } = useTaxonomy(TAXONOMY.SOLID_FOOD_TYPE);
  const kinds = data?.results ?? [];
  const allergies = useAllergies(props.baby.id);
  const [kind, setKind] = useState<Id>();
  const [isPicking, setPicking] = useState(false);
  function pick(from = kind ?? kinds[0]?.id) {
    setKind(from);
    setPicking(true);
  }
  return (
    <LogForm log={log}>
      {foods.length > 0 ? (
        <GivenFoods foods={foods} allergies={allergies} onChange={(foods) => log.set({ foods })} onAdd={() => pick()} />
      ) : data ? (
        <FoodKinds kinds={kinds} onPress={pick} />
      ) : (
        <Card>
          {hasFailed ? <LoadFailed onRetry={reload} /> : <Skeleton bones={[{ height: RfH(190), borderRadius: 16 }]} />}
        </Card>
      )}
      <LogRows log={log} rows={[{ asks: 'time', field: 'time', label: 'label.time' }]} />
      <ReactionRow value={reaction} onPress={(reaction) => log.set({ reaction })} />
      <FoodPicker
        visible={isPicking}
        onClose={() => setPicking(false)}
        kinds={kinds}
        kind={kind}
        foods={foods}
        onTake={(foods) => log.set({ foods })}
        allergies={allergies}
      />
    </LogForm>
  );
}
