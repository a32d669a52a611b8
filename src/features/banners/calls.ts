import { call } from '@/foundation/store/call';

const HOUR = 3_600_000;

export const getAppBannerList = call('GLOBAL/GET_APP_BANNER_LIST', 'GET /common/appBanner/search', {
  goodFor: HOUR,
  isKept: true,
});
