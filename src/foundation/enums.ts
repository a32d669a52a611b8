import * as codes from '@contract/codes';

// Activities

export const BTActivityTypeEnum = {
  ...codes.ACTIVITY_TYPE,
  DIAPERCHANGE: codes.TRACKED_TYPE.DIAPER_CHANGE,
  EVENT: 'event',
  MEMORIES: 'memories',
  APPOINTMENT: codes.PUSH_MODULE.APPOINTMENT,
  ANALYTICS: 'analytics',
  MORE: 'more',
} as const;

export const FeedBottleTypeEnum = codes.BOTTLE_CONTENT;
export const FeedBottleStashEnum = codes.STASH;
export const DiaperChangeTypeEnum = codes.DIAPER_TYPE;
export const MilestoneTypeEnum = codes.MILESTONE_CATEGORY;

// Units

export const DefaultUnitEnum = codes.UNIT_KIND;
export const WeightUnitEnum = codes.WEIGHT_UNIT;
export const TemperatureUnitEnum = codes.TEMPERATURE_UNIT;
export const TimeFormatTypeEnum = { HOUR24: codes.HOUR_FORMAT.HOURS_24 } as const;

// People

export const BabyAccessTypeEnum = codes.ACCESS_TYPE;
export const GenderEnum = codes.GENDER;
export const BabyRelationEnum = codes.RELATION;

// Plans

export const MedicineFrequencyEnum = {
  AT_REGULAR_INTERVALS: codes.MEDICINE_FREQUENCY.AT_REGULAR_INTERVALS,
  ON_SPECIFIC_DAYS_OF_THE_WEEK: codes.MEDICINE_FREQUENCY.ON_SPECIFIC_DAYS,
  AS_NEEDED: codes.MEDICINE_FREQUENCY.AS_NEEDED,
} as const;
export const MedicineTimeOfDayEnum = codes.TIME_OF_DAY;
export const VisitTypeEnum = codes.VISIT_TYPE;

// Files and look-up lists

export const DocumentRefTypeEnum = codes.DOCUMENT_OWNER;
export const DocumentTypeEnum = codes.DOCUMENT_TYPE;
export const ModuleTypeEnum = {
  BABY_TRACKING: codes.FILE_FOR.RECORD,
  MEMORIES: codes.FILE_FOR.MEMORY,
  PROFILE: codes.FILE_FOR.PROFILE,
  APP_INQUIRY: codes.FILE_FOR.HELP,
  DOCUMENT: codes.FILE_FOR.DOCUMENT,
} as const;
export const ThumbnailTypeEnum = {
  XLARGE: 'xlarge',
  LARGE: 'large',
  MEDIUM: 'medium',
  SMALL: 'small',
} as const;
export const TaxonomyTypeEnum = {
  ...codes.TAXONOMY,
  ACTIVITY_CONFIGURATION: codes.BABY_SCREEN.ACTIVITY_CONFIGURATION,
  START_TRACKING: codes.BANNER_SLUG.START_TRACKING,
} as const;

// Banners and content

export const BannerScreenEnum = {
  ...codes.BANNER_SCREEN,
  MUSICLIBRARY_DASHBOARD: codes.BANNER_SCREEN.MUSIC_LIBRARY_DASHBOARD,
  MEMORIES: codes.POPUP_SCREEN.MEMORIES,
} as const;
export const AppBannerPlacementEnum = {
  TOP_BANNER: codes.BANNER_PLACEMENT.TOP,
  MID_BANNER: codes.BANNER_PLACEMENT.MID,
  BOTTOM_BANNER: codes.BANNER_PLACEMENT.BOTTOM,
  BACKGROUND_BANNER: codes.BANNER_PLACEMENT.BACKGROUND,
} as const;
/** Slots that size their picture in their own way. */
export const AppBannerTypeEnum = {
  MORE_BOTTOM_BANNER: 'more_bottom_banner',
  RECIPE_TOP_BANNER: 'recipe_top_banner',
} as const;

// Consultations and support

export const ConsultationStatusEnum = codes.CONSULTATION_STATUS;
export const PaymentStatusEnum = codes.PAYMENT_STATUS;
export const ContactInquirySourceEnum = {
  WFD_CUSTOMER_SUPPORT: codes.CONTACT_SOURCE.CUSTOMER_SUPPORT,
  WFD_FEEDBACK: codes.CONTACT_SOURCE.FEEDBACK,
  WFD_FEATURE_SUGGESTION: codes.CONTACT_SOURCE.FEATURE_SUGGESTION,
} as const;

// Tabs and options of single screens

export const AnalyticsTypeEnum = { DAILY: 'day', WEEKLY: 'week', MONTHLY: 'month', INTERVAL: 'interval' } as const;
