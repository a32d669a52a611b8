import { useEffect, useEffectEvent } from 'react';
import { useStack } from '@/components/navigation';
import { watchAppState } from '@/platform/appState';

/** Phones forget pages that aren't in front: what was typed comes back with them. Passwords are typed again. */
export function useTypedAgain(typed: { email: string; firstName?: string }) {
  const navigation = useStack();
  const keep = useEffectEvent((isActive: boolean) => {
    if (!isActive) navigation.setParams(typed);
  });
  useEffect(() => watchAppState(keep), []);
}
