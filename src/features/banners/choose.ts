import type { Baby } from '@contract/babies';
import { BABY_SCREEN, BANNER_PLACEMENT, BANNER_SCREEN, BANNER_SLUG } from '@contract/codes';
import type { Banner } from '@contract/content';
import type { Id } from '@contract/types';
import dayjs from 'dayjs';
import { checkisPrimaryOnly, checkPrimaryOrGuardian } from '@/foundation/activity';

/** What belongs to one place of one screen, in its order. */
export const selectBanners = (banners: Banner[], screen: string, placement: string) =>
  banners
    .filter((banner) => banner.screen === screen && banner.placement === placement)
    .sort((one, other) => one.order - other.order);

interface Situation {
  baby: Pick<Baby, 'id' | 'createdDate' | 'accessType'>;
  /** Babies for which the choice of activities was opened from its banner. */
  configured: Id[];
  hasFewRecords: boolean;
  isFestive: boolean;
  now?: Date;
}

const DAYS_TO_CONFIGURE = 7;

export const opensConfiguration = ({ payload }: Banner) => payload?.screen === BABY_SCREEN.ACTIVITY_CONFIGURATION;
/** Only the main parent lets others care for the baby. */
export const invites = ({ payload }: Partial<Pick<Banner, 'payload'>>) =>
  payload?.screen === BABY_SCREEN.FAMILY_CAREGIVER;

/** The top of the home screen helps new parents along; the season has its own banners. */
export function forHomeTop(banners: Banner[], { baby, configured, hasFewRecords, isFestive, now }: Situation) {
  const isKnown = dayjs(now).diff(baby.createdDate, 'day') >= DAYS_TO_CONFIGURE || configured.includes(baby.id);
  const mayConfigure = !isKnown && checkPrimaryOrGuardian(baby);
  return banners.filter(
    (banner) =>
      (mayConfigure || !opensConfiguration(banner)) &&
      (checkisPrimaryOnly(baby) || !invites(banner)) &&
      (hasFewRecords || banner.slug !== BANNER_SLUG.START_TRACKING) &&
      Boolean(banner.metaData?.festive_banner) === isFestive,
  );
}

export const isHomeTop = (screen: string, placement: string) =>
  screen === BANNER_SCREEN.BABY_DASHBOARD && placement === BANNER_PLACEMENT.TOP;

/** Some banners end at an hour, and some are meant for a few countries. */
export function isShownIn({ expiryDate, metaData }: Banner, country: string, now = new Date()) {
  const { countries = [] } = metaData ?? {};
  return !dayjs(expiryDate).isBefore(now) && (!countries.length || countries.includes(country));
}
