import type { Banner } from '@contract/content';
import { useDispatch, useSelector } from 'react-redux';
import { pendingAction } from '@/features/notifications/inbox';
import { setNotificationPayload } from '@/foundation/app/routines';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { useQuery } from '@/foundation/store/useQuery';
import { getAppBannerList } from './calls';

export const ALL = { page: 1, size: 50, sortBy: 'id', sortOrder: 0 } as const;
const NONE: Banner[] = [];

/** Nothing while they load; none while they can't be loaded. */
export function useBanners(): Banner[] | undefined {
  const { data, hasFailed } = useQuery(getAppBannerList, { data: ALL });
  return data?.results ?? (hasFailed ? NONE : undefined);
}

/** The banner of that name, for the places that choose theirs themselves. */
export const useAdhocBanner = (slug: string): Banner | undefined =>
  useBanners()?.find((banner) => banner.placement === 'adhoc_banner' && banner.slug === slug);

/** A banner does what a push message can do, always for the current baby. */
export function useBannerPress() {
  const dispatch = useDispatch();
  const { id: patientId } = useSelector(babyDetailSelector);
  return ({ action, payload }: Pick<Banner, 'action' | 'payload'>) => {
    if (action) dispatch(setNotificationPayload(pendingAction({ action, payload: { ...payload, patientId } })));
  };
}
