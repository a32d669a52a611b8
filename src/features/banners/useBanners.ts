import type { Banner } from '@contract/types';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { pendingAction } from '@/features/notifications/inbox';
import { getAppBannerList, setNotificationPayload } from '@/foundation/app/routines';
import { adhocBannersDataSelector, babyDetailSelector, getBannersDataSelector } from '@/foundation/app/selectors';
import type { Outcome } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';

const ALL = { page: 1, size: 50, sortBy: 'id', sortOrder: 0 };

/** One request for all places that wait for banners. */
let asked: Promise<Outcome> | undefined;

/** Nothing while they load; none when they can't be loaded, until the screen is opened again. */
export function useBanners(): Banner[] | undefined {
  const stored = useSelector(getBannersDataSelector)?.results;
  const [load] = useCall(getAppBannerList, { quiet: true });
  const [hasFailed, setFailed] = useState(false);
  useFocusEffect(
    useCallback(() => {
      if (stored) return;
      asked ??= load({ form: ALL }).finally(() => {
        asked = undefined;
      });
      asked.then(({ ok }) => setFailed(!ok));
    }, [stored]),
  );
  return stored ?? (hasFailed ? [] : undefined);
}

/** The banner of that name, for the places that choose theirs themselves. */
export const useAdhocBanner = (slug: string): Banner | undefined =>
  useSelector(adhocBannersDataSelector)?.find((banner) => banner.slug === slug);

/** A banner does what a push message can do, always for the current baby. */
export function useBannerPress() {
  const dispatch = useDispatch();
  const { id: patientId } = useSelector(babyDetailSelector);
  return ({ action, payload }: Pick<Banner, 'action' | 'payload'>) => {
    if (action) dispatch(setNotificationPayload(pendingAction({ action, payload: { ...payload, patientId } })));
  };
}
