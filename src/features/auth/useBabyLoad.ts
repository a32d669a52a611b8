import { useState } from 'react';
import { getBabyList } from '@/foundation/app/calls';
import { useQuery } from '@/foundation/store/useQuery';

/** `const [loadBabies, isLoading] = useBabyLoad()`: busy while the caller waits, not whenever a screen asks for them. */
export function useBabyLoad() {
  const { reload } = useQuery(getBabyList, {}, { isShown: false });
  const [isLoading, setLoading] = useState(false);
  async function load() {
    setLoading(true);
    await reload();
    setLoading(false);
  }
  return [load, isLoading] as const;
}
