import type { Baby } from '@contract/babies';
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { babyDetailSelector, babyListSelector } from '@/foundation/app/selectors';

/** The baby that something was opened for, as it is now: what travels with a link grows old. Else the current one. */
export function useBaby(opened?: Partial<Baby>): Baby {
  const current = useSelector(babyDetailSelector);
  const babies = useSelector(babyListSelector);
  const known = babies?.find(({ id }) => id === opened?.id);
  return known ?? (opened?.firstName ? (opened as Baby) : current);
}

/** The baby that the screen was opened for, else the current one. */
export function useBabyOfScreen(): Baby {
  const { babyDetails } = (useRoute().params ?? {}) as { babyDetails?: Baby };
  return useBaby(babyDetails);
}

/** The same for a form, which stays with the baby that it began with, whoever becomes the current one meanwhile. */
export function useBabyOfForm(): Baby {
  const [begun] = useState(useSelector(babyDetailSelector));
  const { babyDetails = begun } = (useRoute().params ?? {}) as { babyDetails?: Baby };
  return useBaby(babyDetails);
}
