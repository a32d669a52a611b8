import { analyticsService, attributionService } from '@/platform/analytics';
import { crashReporter } from '@/platform/crashReporter';
import { named } from './named';

/** Names of events. Those that begin with "_" follow an activity, a feed type or a screen. */
export const AnalyticsEvents = {
  onboarding: named('skip_pressed'),
  common: named(
    'back_pressed',
    'delete_pressed',
    'track_scroll',
    'three_dots_pressed',
    'info_pressed',
    'articles_pressed',
    'article_details_screen',
    'user_onboarding_success',
  ),
  baby_info_block: named('baby_switcher_pressed', 'baby_profile_pressed'),
  baby_dashboard: {
    ...named('floating_button_pressed', 'see_all_pressed', 'timeline_filter_pressed'),
    activity_add_pressed: '_activity_add_pressed',
    activity_block_pressed: '_activity_block_pressed',
    empty_banner_click: '_empty_banner_click',
    card_click: '_card_click',
  },
  activities: {
    ...named('onboard_success_welcome_popup'),
    dashboard_screen: '_dashboard_screen',
    log_screen: '_log_screen',
    floating_add_pressed: '_floating_add_pressed',
    create_new_pressed: '_create_new_pressed',
    symptoms_pressed: '_symptoms_pressed',
    reminder_pressed: '_reminder_pressed',
    timer_start_button_pressed: '_timer_start_button_pressed',
    enter_manually_button_pressed: '_enter_manually_button_pressed',
  },
  medicine: {
    ...named('add_medicine_pressed', 'create_new_medicine_pressed'),
    as_needed_medication_pressed: 'medicine_as_needed_medication_pressed',
  },
  diaperChange: {
    skin_condition_pressed: 'diaper_change_skin_condition_pressed',
    color_pressed: 'diaper_change_color_pressed',
    consistency_pressed: 'diaper_change_consistency_pressed',
    texture_pressed: 'diaper_change_texture_pressed',
  },
  feeding: {
    bottle: { stash_pressed: 'feeding_bottle_stash_pressed' },
    solids: { reaction_pressed: 'feeding_solids_reaction_pressed' },
  },
  pumping: { stash_pressed: 'pumping_stash_pressed' },
  userProfile: { item_pressed: 'user_profile_item_pressed' },
  babyProfile: { item_pressed: 'baby_profile_item_pressed' },
  more: { item_pressed: 'more_item_pressed' },
  bottomBar: { item_pressed: 'bottom_bar_item_pressed' },
  filePicker: { item_pressed: 'file_picker_item_pressed' },
  avatar: { select: 'avatar_select' },
} as const;

/** As the services take it: no blanks, no signs, no capitals. */
const eventNameOf = (text?: string | null) =>
  (text ?? '')
    .trim()
    .replace(/[&/\\#, +()$~%.'":*?<>{}-]/g, '')
    .toLowerCase();

const quietly = (send: () => void) => {
  try {
    send();
  } catch {
    // what the parent does matters more than its report
  }
};

export function trackEvent(name: string, params: object = {}) {
  const event = eventNameOf(name);
  quietly(() => analyticsService.logEvent(event, { ...params }));
  quietly(() => attributionService.logEvent(event, { ...params }));
}

export const crashReporterRecordError = (error: unknown) => quietly(() => crashReporter.recordError(error));
