// Written by `npm run pictures`.
import { type Animations, animations } from './animations';

export type Picture = number | { uri: string };

const pictures = {
  get '1'(): Picture {
    return require('./images/all/1.svg');
  },
  get '10'(): Picture {
    return require('./images/all/10.svg');
  },
  get '11'(): Picture {
    return require('./images/all/11.svg');
  },
  get '12'(): Picture {
    return require('./images/all/12.svg');
  },
  get '13'(): Picture {
    return require('./images/all/13.svg');
  },
  get '14'(): Picture {
    return require('./images/all/14.svg');
  },
  get '15'(): Picture {
    return require('./images/all/15.svg');
  },
  get '16'(): Picture {
    return require('./images/all/16.svg');
  },
  get '2'(): Picture {
    return require('./images/all/2.svg');
  },
  get '3'(): Picture {
    return require('./images/all/3.svg');
  },
  get '4'(): Picture {
    return require('./images/all/4.svg');
  },
  get '5'(): Picture {
    return require('./images/all/5.svg');
  },
  get '6'(): Picture {
    return require('./images/all/6.svg');
  },
  get '7'(): Picture {
    return require('./images/all/7.svg');
  },
  get '8'(): Picture {
    return require('./images/all/8.svg');
  },
  get '9'(): Picture {
    return require('./images/all/9.svg');
  },
  get 'ArrowRight'(): Picture {
    return require('./images/all/arrowright.svg');
  },
  get 'ArrowRightGray'(): Picture {
    return require('./images/all/arrowrightgray.svg');
  },
  get 'Back'(): Picture {
    return require('./images/all/back.svg');
  },
  get 'Default_doctor'(): Picture {
    return require('./images/all/default_doctor.svg');
  },
  get 'IconShareOutline'(): Picture {
    return require('./images/all/iconshareoutline.svg');
  },
  get 'Icons_plus'(): Picture {
    return require('./images/all/icons_plus.svg');
  },
  get 'Ids'(): Picture {
    return require('./images/all/ids.svg');
  },
  get 'Keypad'(): Picture {
    return require('./images/all/keypad.svg');
  },
  get 'PDF'(): Picture {
    return require('./images/all/pdf.svg');
  },
  get 'Polygon'(): Picture {
    return require('./images/all/polygon.svg');
  },
  get 'abnormal-breathing'(): Picture {
    return require('./images/all/abnormal-breathing.svg');
  },
  get 'account_storage'(): Picture {
    return require('./images/all/account_storage.svg');
  },
  get 'active_female'(): Picture {
    return require('./images/all/active_female.svg');
  },
  get 'active_male'(): Picture {
    return require('./images/all/active_male.svg');
  },
  get 'activities-flies-on-a-plane'(): Picture {
    return require('./images/all/activities-flies-on-a-plane.svg');
  },
  get 'activities-goes-to-the-beach'(): Picture {
    return require('./images/all/activities-goes-to-the-beach.svg');
  },
  get 'activities-goes-to-the-park'(): Picture {
    return require('./images/all/activities-goes-to-the-park.svg');
  },
  get 'activities-goes-to-the-supermarket'(): Picture {
    return require('./images/all/activities-goes-to-the-supermarket.svg');
  },
  get 'activities-goes-to-the-trip'(): Picture {
    return require('./images/all/activities-goes-to-the-trip.svg');
  },
  get 'activities-goes-to-the-zoo'(): Picture {
    return require('./images/all/activities-goes-to-the-zoo.svg');
  },
  get 'activities-plays-in-a-sandpit'(): Picture {
    return require('./images/all/activities-plays-in-a-sandpit.svg');
  },
  get 'activities-plays-on-the-seesaw'(): Picture {
    return require('./images/all/activities-plays-on-the-seesaw.svg');
  },
  get 'activities-plays-on-the-slide'(): Picture {
    return require('./images/all/activities-plays-on-the-slide.svg');
  },
  get 'activities-rides-a-car'(): Picture {
    return require('./images/all/activities-rides-a-car.svg');
  },
  get 'activities-rides-on-a-train'(): Picture {
    return require('./images/all/activities-rides-on-a-train.svg');
  },
  get 'activities-sails-on-a-boat'(): Picture {
    return require('./images/all/activities-sails-on-a-boat.svg');
  },
  get 'activities-says-a-word'(): Picture {
    return require('./images/all/activities-says-a-word.svg');
  },
  get 'activities-says-goodbye'(): Picture {
    return require('./images/all/activities-says-goodbye.svg');
  },
  get 'activities-says-mama-dada'(): Picture {
    return require('./images/all/activities-says-mama-dada.svg');
  },
  get 'activities-says-no'(): Picture {
    return require('./images/all/activities-says-no.svg');
  },
  get 'activities-swings'(): Picture {
    return require('./images/all/activities-swings.svg');
  },
  get 'activities-takes-the-metro'(): Picture {
    return require('./images/all/activities-takes-the-metro.svg');
  },
  get 'activity'(): Picture {
    return require('./images/all/activity.svg');
  },
  get 'activity-baby-born'(): Picture {
    return require('./images/all/activity-baby-born.svg');
  },
  get 'activity-bath-time'(): Picture {
    return require('./images/all/activity-bath-time.svg');
  },
  get 'activity-bath-time-inactive'(): Picture {
    return require('./images/all/activity-bath-time-inactive.svg');
  },
  get 'activity-bath-time-white'(): Picture {
    return require('./images/all/activity-bath-time-white.svg');
  },
  get 'activity-bottle_active'(): Picture {
    return require('./images/all/activity-bottle_active.svg');
  },
  get 'activity-crawling'(): Picture {
    return require('./images/all/activity-crawling.svg');
  },
  get 'activity-crawling-inactive'(): Picture {
    return require('./images/all/activity-crawling-inactive.svg');
  },
  get 'activity-crawling_white_new'(): Picture {
    return require('./images/all/activity-crawling_white_new.svg');
  },
  get 'activity-diaper'(): Picture {
    return require('./images/all/activity-diaper.svg');
  },
  get 'activity-diaper-change'(): Picture {
    return require('./images/all/activity-diaper-change.svg');
  },
  get 'activity-diaper-change-white'(): Picture {
    return require('./images/all/activity-diaper-change-white.svg');
  },
  get 'activity-diaper-dirty'(): Picture {
    return require('./images/all/activity-diaper-dirty.svg');
  },
  get 'activity-diaper-dry'(): Picture {
    return require('./images/all/activity-diaper-dry.svg');
  },
  get 'activity-diaper-mixed'(): Picture {
    return require('./images/all/activity-diaper-mixed.svg');
  },
  get 'activity-diaper-wet'(): Picture {
    return require('./images/all/activity-diaper-wet.svg');
  },
  get 'activity-diaper-white'(): Picture {
    return require('./images/all/activity-diaper-white.svg');
  },
  get 'activity-feeding'(): Picture {
    return require('./images/all/activity-feeding.svg');
  },
  get 'activity-feeding-bottle'(): Picture {
    return require('./images/all/activity-feeding-bottle.svg');
  },
  get 'activity-feeding-nursing'(): Picture {
    return require('./images/all/activity-feeding-nursing.svg');
  },
  get 'activity-feeding-solids'(): Picture {
    return require('./images/all/activity-feeding-solids.svg');
  },
  get 'activity-feeding-white'(): Picture {
    return require('./images/all/activity-feeding-white.svg');
  },
  get 'activity-growth'(): Picture {
    return require('./images/all/activity-growth.svg');
  },
  get 'activity-growth-head'(): Picture {
    return require('./images/all/activity-growth-head.svg');
  },
  get 'activity-growth-height'(): Picture {
    return require('./images/all/activity-growth-height.svg');
  },
  get 'activity-growth-weight'(): Picture {
    return require('./images/all/activity-growth-weight.svg');
  },
  get 'activity-growth-white'(): Picture {
    return require('./images/all/activity-growth-white.svg');
  },
  get 'activity-indoor-play'(): Picture {
    return require('./images/all/activity-indoor-play.svg');
  },
  get 'activity-indoor-play-inactive'(): Picture {
    return require('./images/all/activity-indoor-play-inactive.svg');
  },
  get 'activity-indoor_play_white'(): Picture {
    return require('./images/all/activity-indoor_play_white.svg');
  },
  get 'activity-medicine'(): Picture {
    return require('./images/all/activity-medicine.svg');
  },
  get 'activity-medicine-white'(): Picture {
    return require('./images/all/activity-medicine-white.svg');
  },
  get 'activity-milestone'(): Picture {
    return require('./images/all/activity-milestone.svg');
  },
  get 'activity-milestone-white'(): Picture {
    return require('./images/all/activity-milestone-white.svg');
  },
  get 'activity-nursing_active'(): Picture {
    return require('./images/all/activity-nursing_active.svg');
  },
  get 'activity-nursing_white'(): Picture {
    return require('./images/all/activity-nursing_white.svg');
  },
  get 'activity-other'(): Picture {
    return require('./images/all/activity-other.svg');
  },
  get 'activity-other-white'(): Picture {
    return require('./images/all/activity-other-white.svg');
  },
  get 'activity-outdoor-play'(): Picture {
    return require('./images/all/activity-outdoor-play.svg');
  },
  get 'activity-outdoor-play-inactive'(): Picture {
    return require('./images/all/activity-outdoor-play-inactive.svg');
  },
  get 'activity-outdoor_play_white'(): Picture {
    return require('./images/all/activity-outdoor_play_white.svg');
  },
  get 'activity-play-time'(): Picture {
    return require('./images/all/activity-play-time.svg');
  },
  get 'activity-play-time-inactive'(): Picture {
    return require('./images/all/activity-play-time-inactive.svg');
  },
  get 'activity-play-time-white'(): Picture {
    return require('./images/all/activity-play-time-white.svg');
  },
  get 'activity-pumping'(): Picture {
    return require('./images/all/activity-pumping.svg');
  },
  get 'activity-pumping-white'(): Picture {
    return require('./images/all/activity-pumping-white.svg');
  },
  get 'activity-screen-time'(): Picture {
    return require('./images/all/activity-screen-time.svg');
  },
  get 'activity-screen-time-inactive'(): Picture {
    return require('./images/all/activity-screen-time-inactive.svg');
  },
  get 'activity-screen-time-white'(): Picture {
    return require('./images/all/activity-screen-time-white.svg');
  },
  get 'activity-sleep'(): Picture {
    return require('./images/all/activity-sleep.svg');
  },
  get 'activity-sleep-white'(): Picture {
    return require('./images/all/activity-sleep-white.svg');
  },
  get 'activity-solid-white'(): Picture {
    return require('./images/all/activity-solid-white.svg');
  },
  get 'activity-story-time'(): Picture {
    return require('./images/all/activity-story-time.svg');
  },
  get 'activity-story-time-inactive'(): Picture {
    return require('./images/all/activity-story-time-inactive.svg');
  },
  get 'activity-story-time-white'(): Picture {
    return require('./images/all/activity-story-time-white.svg');
  },
  get 'activity-symptoms'(): Picture {
    return require('./images/all/activity-symptoms.svg');
  },
  get 'activity-teething'(): Picture {
    return require('./images/all/activity-teething.svg');
  },
  get 'activity-teething-white'(): Picture {
    return require('./images/all/activity-teething-white.svg');
  },
  get 'activity-temperature'(): Picture {
    return require('./images/all/activity-temperature.svg');
  },
  get 'activity-temperature-white'(): Picture {
    return require('./images/all/activity-temperature-white.svg');
  },
  get 'activity-tummy-time'(): Picture {
    return require('./images/all/activity-tummy-time.svg');
  },
  get 'activity-tummy-time-inactive'(): Picture {
    return require('./images/all/activity-tummy-time-inactive.svg');
  },
  get 'activity-tummy_time_white'(): Picture {
    return require('./images/all/activity-tummy_time_white.svg');
  },
  get 'activity-vaccination'(): Picture {
    return require('./images/all/activity-vaccination.svg');
  },
  get 'activity-vaccination-white'(): Picture {
    return require('./images/all/activity-vaccination-white.svg');
  },
  get 'activityWhite'(): Picture {
    return require('./images/all/activitywhite.svg');
  },
  get 'activity_plus'(): Picture {
    return require('./images/all/activity_plus.svg');
  },
  get 'add'(): Picture {
    return require('./images/all/add.svg');
  },
  get 'add-post'(): Picture {
    return require('./images/all/add-post.svg');
  },
  get 'add-to-favourite'(): Picture {
    return require('./images/all/add-to-favourite.svg');
  },
  get 'addGreen'(): Picture {
    return require('./images/all/addgreen.svg');
  },
  get 'add_circle'(): Picture {
    return require('./images/all/add_circle.svg');
  },
  get 'add_grey'(): Picture {
    return require('./images/all/add_grey.svg');
  },
  get 'add_icon'(): Picture {
    return require('./images/all/add_icon.svg');
  },
  get 'add_new_baby_illustration'(): Picture {
    return require('./images/all/add_new_baby_illustration.svg');
  },
  get 'added-to-favourite'(): Picture {
    return require('./images/all/added-to-favourite.svg');
  },
  get 'alcohol'(): Picture {
    return require('./images/all/alcohol.svg');
  },
  get 'alertCircle'(): Picture {
    return require('./images/all/alertcircle.svg');
  },
  get 'alert_info'(): Picture {
    return require('./images/all/alert_info.svg');
  },
  get 'allergies'(): Picture {
    return require('./images/all/allergies.svg');
  },
  get 'allergies_bg'(): Picture {
    return require('./images/all/allergies_bg.svg');
  },
  get 'analysis'(): Picture {
    return require('./images/all/analysis.svg');
  },
  get 'analysisSelected'(): Picture {
    return require('./images/all/analysisselected.svg');
  },
  get 'analytics_banner'(): Picture {
    return require('./images/all/analytics_banner.svg');
  },
  get 'analytics_header'(): Picture {
    return require('./images/all/analytics_header.svg');
  },
  get 'angry'(): Picture {
    return require('./images/all/angry.svg');
  },
  get 'apple'(): Picture {
    return require('./images/all/apple.svg');
  },
  get 'appointment_calender'(): Picture {
    return require('./images/all/appointment_calender.svg');
  },
  get 'appointmentsAdd'(): Picture {
    return require('./images/all/appointmentsadd.svg');
  },
  get 'arrowRight'(): Picture {
    return require('./images/all/arrowright.svg');
  },
  get 'arrow_right_blue'(): Picture {
    return require('./images/all/arrow_right_blue.svg');
  },
  get 'arrow_right_new'(): Picture {
    return require('./images/all/arrow_right_new.svg');
  },
  get 'askWfd'(): Picture {
    return require('./images/all/askwfd.svg');
  },
  get 'askWfdBackground'(): Picture {
    return require('./images/all/askwfdbackground.svg');
  },
  get 'askWfdWithText'(): Picture {
    return require('./images/all/askwfdwithtext.svg');
  },
  get 'ask_wfd_new'(): Picture {
    return require('./images/all/ask_wfd_new.svg');
  },
  get 'avg'(): Picture {
    return require('./images/all/avg.svg');
  },
  get 'avgDuration'(): Picture {
    return require('./images/all/avgduration.svg');
  },
  get 'avgInterval'(): Picture {
    return require('./images/all/avginterval.svg');
  },
  get 'avgTemp'(): Picture {
    return require('./images/all/avgtemp.svg');
  },
  get 'baby'(): Picture {
    return require('./images/all/baby.svg');
  },
  get 'babyDefaultIcon'(): Picture {
    return require('./images/all/babydefaulticon.svg');
  },
  get 'babyProfileBackground'(): Picture {
    return require('./images/all/babyprofilebackground.svg');
  },
  get 'babyProfileBoy'(): Picture {
    return require('./images/all/babyprofileboy.svg');
  },
  get 'babyProfileGirl'(): Picture {
    return require('./images/all/babyprofilegirl.svg');
  },
  get 'baby_card_bg'(): Picture {
    return require('./images/all/baby_card_bg.svg');
  },
  get 'back_arrow_circle'(): Picture {
    return require('./images/all/back_arrow_circle.svg');
  },
  get 'back_button'(): Picture {
    return require('./images/all/back_button.svg');
  },
  get 'back_icon_with_background'(): Picture {
    return require('./images/all/back_icon_with_background.svg');
  },
  get 'backbaby_card_bg'(): Picture {
    return require('./images/all/backbaby_card_bg.svg');
  },
  get 'basilhistorysolid'(): Picture {
    return require('./images/all/basilhistorysolid.svg');
  },
  get 'basket'(): Picture {
    return require('./images/all/basket.svg');
  },
  get 'betaIcon'(): Picture {
    return require('./images/all/betaicon.svg');
  },
  get 'bg_list_empty'(): Picture {
    return require('./images/all/bg_list_empty.svg');
  },
  get 'bg_userProfile'(): Picture {
    return require('./images/all/bg_userprofile.svg');
  },
  get 'black_right_arrow'(): Picture {
    return require('./images/all/black_right_arrow.svg');
  },
  get 'block-user'(): Picture {
    return require('./images/all/block-user.svg');
  },
  get 'blue_tick'(): Picture {
    return require('./images/all/blue_tick.svg');
  },
  get 'blurry-eyes'(): Picture {
    return require('./images/all/blurry-eyes.svg');
  },
  get 'bookActive'(): Picture {
    return require('./images/all/bookactive.svg');
  },
  get 'bookInactive'(): Picture {
    return require('./images/all/bookinactive.svg');
  },
  get 'both'(): Picture {
    return require('./images/all/both.svg');
  },
  get 'bottle_session'(): Picture {
    return require('./images/all/bottle_session.svg');
  },
  get 'bottom_arrow'(): Picture {
    return require('./images/all/bottom_arrow.svg');
  },
  get 'boyName'(): Picture {
    return require('./images/all/boyname.svg');
  },
  get 'breakfast'(): Picture {
    return require('./images/all/breakfast.svg');
  },
  get 'breastfeeding'(): Picture {
    return require('./images/all/breastfeeding.svg');
  },
  get 'calendar'(): Picture {
    return require('./images/all/calendar.svg');
  },
  get 'calendarNew'(): Picture {
    return require('./images/all/calendarnew.svg');
  },
  get 'calendar_remin'(): Picture {
    return require('./images/all/calendar_remin.svg');
  },
  get 'calender_filter'(): Picture {
    return require('./images/all/calender_filter.svg');
  },
  get 'calender_icon'(): Picture {
    return require('./images/all/calender_icon.svg');
  },
  get 'calender_noselected'(): Picture {
    return require('./images/all/calender_noselected.svg');
  },
  get 'calender_selected'(): Picture {
    return require('./images/all/calender_selected.svg');
  },
  get 'call'(): Picture {
    return require('./images/all/call.svg');
  },
  get 'call_icon_white'(): Picture {
    return require('./images/all/call_icon_white.svg');
  },
  get 'calories_budget'(): Picture {
    return require('./images/all/calories_budget.svg');
  },
  get 'camera'(): Picture {
    return require('./images/all/camera.svg');
  },
  get 'cameraIcon'(): Picture {
    return require('./images/all/cameraicon.svg');
  },
  get 'camera_white'(): Picture {
    return require('./images/all/camera_white.svg');
  },
  get 'cap'(): Picture {
    return require('./images/all/cap.svg');
  },
  get 'caregiver_option'(): Picture {
    return require('./images/all/caregiver_option.svg');
  },
  get 'change_coutry'(): Picture {
    return require('./images/all/change_coutry.svg');
  },
  get 'changes-in-bowel-movements'(): Picture {
    return require('./images/all/changes-in-bowel-movements.svg');
  },
  get 'chatSendButton'(): Picture {
    return require('./images/all/chatsendbutton.svg');
  },
  get 'chat_bg'(): Picture {
    return require('./images/all/chat_bg.svg');
  },
  get 'check'(): Picture {
    return require('./images/all/check.svg');
  },
  get 'check_circle_deselected'(): Picture {
    return require('./images/all/check_circle_deselected.svg');
  },
  get 'check_circle_selected'(): Picture {
    return require('./images/all/check_circle_selected.svg');
  },
  get 'checkbox_grey_active'(): Picture {
    return require('./images/all/checkbox_grey_active.svg');
  },
  get 'checkbox_grey_inactive'(): Picture {
    return require('./images/all/checkbox_grey_inactive.svg');
  },
  get 'chefHat'(): Picture {
    return require('./images/all/chefhat.svg');
  },
  get 'chevronLeft'(): Picture {
    return require('./images/all/chevronleft.svg');
  },
  get 'chevronRight'(): Picture {
    return require('./images/all/chevronright.svg');
  },
  get 'chevron_right'(): Picture {
    return require('./images/all/chevron_right.svg');
  },
  get 'chewing-on-objects'(): Picture {
    return require('./images/all/chewing-on-objects.svg');
  },
  get 'child-psychologist'(): Picture {
    return require('./images/all/child-psychologist.svg');
  },
  get 'childDevelopment'(): Picture {
    return require('./images/all/childdevelopment.svg');
  },
  get 'child_idcard_bg'(): Picture {
    return require('./images/all/child_idcard_bg.svg');
  },
  get 'circleCrossIcon'(): Picture {
    return require('./images/all/circlecrossicon.svg');
  },
  get 'circle_icon'(): Picture {
    return require('./images/all/circle_icon.svg');
  },
  get 'circular_info'(): Picture {
    return require('./images/all/circular_info.svg');
  },
  get 'clip'(): Picture {
    return require('./images/all/clip.svg');
  },
  get 'clock'(): Picture {
    return require('./images/all/clock.svg');
  },
  get 'close'(): Picture {
    return require('./images/all/close.svg');
  },
  get 'closeEye'(): Picture {
    return require('./images/all/closeeye.svg');
  },
  get 'completed'(): Picture {
    return require('./images/all/completed.svg');
  },
  get 'contact_customer_support'(): Picture {
    return require('./images/all/contact_customer_support.svg');
  },
  get 'copyPurple'(): Picture {
    return require('./images/all/copypurple.svg');
  },
  get 'cough'(): Picture {
    return require('./images/all/cough.svg');
  },
  get 'countTemp'(): Picture {
    return require('./images/all/counttemp.svg');
  },
  get 'crossBlack'(): Picture {
    return require('./images/all/crossblack.svg');
  },
  get 'crossIcon'(): Picture {
    return require('./images/all/crossicon.svg');
  },
  get 'crossProfileModal'(): Picture {
    return require('./images/all/crossprofilemodal.svg');
  },
  get 'crossStar'(): Picture {
    return require('./images/all/crossstar.svg');
  },
  get 'cross_background'(): Picture {
    return require('./images/all/cross_background.svg');
  },
  get 'cross_circle_red'(): Picture {
    return require('./images/all/cross_circle_red.svg');
  },
  get 'cross_icon'(): Picture {
    return require('./images/all/cross_icon.svg');
  },
  get 'cross_red'(): Picture {
    return require('./images/all/cross_red.svg');
  },
  get 'cross_secondary_sharp'(): Picture {
    return require('./images/all/cross_secondary_sharp.svg');
  },
  get 'cry_appointment'(): Picture {
    return require('./images/all/cry_appointment.svg');
  },
  get 'cup'(): Picture {
    return require('./images/all/cup.svg');
  },
  get 'custom'(): Picture {
    return require('./images/all/custom.svg');
  },
  get 'custom_appointment'(): Picture {
    return require('./images/all/custom_appointment.svg');
  },
  get 'custom_calender'(): Picture {
    return require('./images/all/custom_calender.svg');
  },
  get 'dates-specific-date'(): Picture {
    return require('./images/all/dates-specific-date.svg');
  },
  get 'day'(): Picture {
    return require('./images/all/day.svg');
  },
  get 'days-1-day'(): Picture {
    return require('./images/all/days-1-day.svg');
  },
  get 'days-10-days'(): Picture {
    return require('./images/all/days-10-days.svg');
  },
  get 'days-11-days'(): Picture {
    return require('./images/all/days-11-days.svg');
  },
  get 'days-12-days'(): Picture {
    return require('./images/all/days-12-days.svg');
  },
  get 'days-13-days'(): Picture {
    return require('./images/all/days-13-days.svg');
  },
  get 'days-14-days'(): Picture {
    return require('./images/all/days-14-days.svg');
  },
  get 'days-15-days'(): Picture {
    return require('./images/all/days-15-days.svg');
  },
  get 'days-16-days'(): Picture {
    return require('./images/all/days-16-days.svg');
  },
  get 'days-17-days'(): Picture {
    return require('./images/all/days-17-days.svg');
  },
  get 'days-18-days'(): Picture {
    return require('./images/all/days-18-days.svg');
  },
  get 'days-19-days'(): Picture {
    return require('./images/all/days-19-days.svg');
  },
  get 'days-2-days'(): Picture {
    return require('./images/all/days-2-days.svg');
  },
  get 'days-20-days'(): Picture {
    return require('./images/all/days-20-days.svg');
  },
  get 'days-21-days'(): Picture {
    return require('./images/all/days-21-days.svg');
  },
  get 'days-22-days'(): Picture {
    return require('./images/all/days-22-days.svg');
  },
  get 'days-23-days'(): Picture {
    return require('./images/all/days-23-days.svg');
  },
  get 'days-24-days'(): Picture {
    return require('./images/all/days-24-days.svg');
  },
  get 'days-25-days'(): Picture {
    return require('./images/all/days-25-days.svg');
  },
  get 'days-26-days'(): Picture {
    return require('./images/all/days-26-days.svg');
  },
  get 'days-27-days'(): Picture {
    return require('./images/all/days-27-days.svg');
  },
  get 'days-28-days'(): Picture {
    return require('./images/all/days-28-days.svg');
  },
  get 'days-29-days'(): Picture {
    return require('./images/all/days-29-days.svg');
  },
  get 'days-3-days'(): Picture {
    return require('./images/all/days-3-days.svg');
  },
  get 'days-30-days'(): Picture {
    return require('./images/all/days-30-days.svg');
  },
  get 'days-31-days'(): Picture {
    return require('./images/all/days-31-days.svg');
  },
  get 'days-32-days'(): Picture {
    return require('./images/all/days-32-days.svg');
  },
  get 'days-33-days'(): Picture {
    return require('./images/all/days-33-days.svg');
  },
  get 'days-34-days'(): Picture {
    return require('./images/all/days-34-days.svg');
  },
  get 'days-35-days'(): Picture {
    return require('./images/all/days-35-days.svg');
  },
  get 'days-36-days'(): Picture {
    return require('./images/all/days-36-days.svg');
  },
  get 'days-37-days'(): Picture {
    return require('./images/all/days-37-days.svg');
  },
  get 'days-38-days'(): Picture {
    return require('./images/all/days-38-days.svg');
  },
  get 'days-39-days'(): Picture {
    return require('./images/all/days-39-days.svg');
  },
  get 'days-4-days'(): Picture {
    return require('./images/all/days-4-days.svg');
  },
  get 'days-40-days'(): Picture {
    return require('./images/all/days-40-days.svg');
  },
  get 'days-41-days'(): Picture {
    return require('./images/all/days-41-days.svg');
  },
  get 'days-42-days'(): Picture {
    return require('./images/all/days-42-days.svg');
  },
  get 'days-43-days'(): Picture {
    return require('./images/all/days-43-days.svg');
  },
  get 'days-44-days'(): Picture {
    return require('./images/all/days-44-days.svg');
  },
  get 'days-45-days'(): Picture {
    return require('./images/all/days-45-days.svg');
  },
  get 'days-46-days'(): Picture {
    return require('./images/all/days-46-days.svg');
  },
  get 'days-47-days'(): Picture {
    return require('./images/all/days-47-days.svg');
  },
  get 'days-48-days'(): Picture {
    return require('./images/all/days-48-days.svg');
  },
  get 'days-49-days'(): Picture {
    return require('./images/all/days-49-days.svg');
  },
  get 'days-5-days'(): Picture {
    return require('./images/all/days-5-days.svg');
  },
  get 'days-50-days'(): Picture {
    return require('./images/all/days-50-days.svg');
  },
  get 'days-51-days'(): Picture {
    return require('./images/all/days-51-days.svg');
  },
  get 'days-52-days'(): Picture {
    return require('./images/all/days-52-days.svg');
  },
  get 'days-53-days'(): Picture {
    return require('./images/all/days-53-days.svg');
  },
  get 'days-54-days'(): Picture {
    return require('./images/all/days-54-days.svg');
  },
  get 'days-55-days'(): Picture {
    return require('./images/all/days-55-days.svg');
  },
  get 'days-56-days'(): Picture {
    return require('./images/all/days-56-days.svg');
  },
  get 'days-57-days'(): Picture {
    return require('./images/all/days-57-days.svg');
  },
  get 'days-58-days'(): Picture {
    return require('./images/all/days-58-days.svg');
  },
  get 'days-59-days'(): Picture {
    return require('./images/all/days-59-days.svg');
  },
  get 'days-6-days'(): Picture {
    return require('./images/all/days-6-days.svg');
  },
  get 'days-60-days'(): Picture {
    return require('./images/all/days-60-days.svg');
  },
  get 'days-61-days'(): Picture {
    return require('./images/all/days-61-days.svg');
  },
  get 'days-62-days'(): Picture {
    return require('./images/all/days-62-days.svg');
  },
  get 'days-63-days'(): Picture {
    return require('./images/all/days-63-days.svg');
  },
  get 'days-64-days'(): Picture {
    return require('./images/all/days-64-days.svg');
  },
  get 'days-65-days'(): Picture {
    return require('./images/all/days-65-days.svg');
  },
  get 'days-66-days'(): Picture {
    return require('./images/all/days-66-days.svg');
  },
  get 'days-67-days'(): Picture {
    return require('./images/all/days-67-days.svg');
  },
  get 'days-68-days'(): Picture {
    return require('./images/all/days-68-days.svg');
  },
  get 'days-69-days'(): Picture {
    return require('./images/all/days-69-days.svg');
  },
  get 'days-7-days'(): Picture {
    return require('./images/all/days-7-days.svg');
  },
  get 'days-70-days'(): Picture {
    return require('./images/all/days-70-days.svg');
  },
  get 'days-71-days'(): Picture {
    return require('./images/all/days-71-days.svg');
  },
  get 'days-72-days'(): Picture {
    return require('./images/all/days-72-days.svg');
  },
  get 'days-73-days'(): Picture {
    return require('./images/all/days-73-days.svg');
  },
  get 'days-74-days'(): Picture {
    return require('./images/all/days-74-days.svg');
  },
  get 'days-75-days'(): Picture {
    return require('./images/all/days-75-days.svg');
  },
  get 'days-76-days'(): Picture {
    return require('./images/all/days-76-days.svg');
  },
  get 'days-77-days'(): Picture {
    return require('./images/all/days-77-days.svg');
  },
  get 'days-78-days'(): Picture {
    return require('./images/all/days-78-days.svg');
  },
  get 'days-79-days'(): Picture {
    return require('./images/all/days-79-days.svg');
  },
  get 'days-8-days'(): Picture {
    return require('./images/all/days-8-days.svg');
  },
  get 'days-80-days'(): Picture {
    return require('./images/all/days-80-days.svg');
  },
  get 'days-81-days'(): Picture {
    return require('./images/all/days-81-days.svg');
  },
  get 'days-82-days'(): Picture {
    return require('./images/all/days-82-days.svg');
  },
  get 'days-83-days'(): Picture {
    return require('./images/all/days-83-days.svg');
  },
  get 'days-84-days'(): Picture {
    return require('./images/all/days-84-days.svg');
  },
  get 'days-85-days'(): Picture {
    return require('./images/all/days-85-days.svg');
  },
  get 'days-86-days'(): Picture {
    return require('./images/all/days-86-days.svg');
  },
  get 'days-87-days'(): Picture {
    return require('./images/all/days-87-days.svg');
  },
  get 'days-88-days'(): Picture {
    return require('./images/all/days-88-days.svg');
  },
  get 'days-89-days'(): Picture {
    return require('./images/all/days-89-days.svg');
  },
  get 'days-9-days'(): Picture {
    return require('./images/all/days-9-days.svg');
  },
  get 'days-90-days'(): Picture {
    return require('./images/all/days-90-days.svg');
  },
  get 'defaultCommunity'(): Picture {
    return require('./images/all/defaultcommunity.svg');
  },
  get 'defaultProfile'(): Picture {
    return require('./images/all/defaultprofile.svg');
  },
  get 'defaultSuccessIcon'(): Picture {
    return require('./images/all/defaultsuccessicon.svg');
  },
  get 'defaultUser'(): Picture {
    return require('./images/all/defaultuser.svg');
  },
  get 'delete'(): Picture {
    return require('./images/all/delete.svg');
  },
  get 'deleteGrey'(): Picture {
    return require('./images/all/deletegrey.svg');
  },
  get 'delete_red_light'(): Picture {
    return require('./images/all/delete_red_light.svg');
  },
  get 'delete_round'(): Picture {
    return require('./images/all/delete_round.svg');
  },
  get 'delete_with_red_background'(): Picture {
    return require('./images/all/delete_with_red_background.svg');
  },
  get 'deleteblack'(): Picture {
    return require('./images/all/deleteblack.svg');
  },
  get 'dentist'(): Picture {
    return require('./images/all/dentist.svg');
  },
  get 'diabetes'(): Picture {
    return require('./images/all/diabetes.svg');
  },
  get 'diaper'(): Picture {
    return require('./images/all/diaper.svg');
  },
  get 'diet'(): Picture {
    return require('./images/all/diet.svg');
  },
  get 'dietSelected'(): Picture {
    return require('./images/all/dietselected.svg');
  },
  get 'dietitian-nutritionist'(): Picture {
    return require('./images/all/dietitian-nutritionist.svg');
  },
  get 'dirty'(): Picture {
    return require('./images/all/dirty.svg');
  },
  get 'disable_un_check'(): Picture {
    return require('./images/all/disable_un_check.svg');
  },
  get 'doc_storage'(): Picture {
    return require('./images/all/doc_storage.svg');
  },
  get 'doctor_dummy'(): Picture {
    return require('./images/all/doctor_dummy.svg');
  },
  get 'document_lock'(): Picture {
    return require('./images/all/document_lock.svg');
  },
  get 'documents'(): Picture {
    return require('./images/all/documents.svg');
  },
  get 'dollerIconGold'(): Picture {
    return require('./images/all/dollericongold.svg');
  },
  get 'dosage_clock'(): Picture {
    return require('./images/all/dosage_clock.svg');
  },
  get 'dots'(): Picture {
    return require('./images/all/dots.svg');
  },
  get 'down_arrow'(): Picture {
    return require('./images/all/down_arrow.svg');
  },
  get 'downloadBlack'(): Picture {
    return require('./images/all/downloadblack.svg');
  },
  get 'driving'(): Picture {
    return require('./images/all/driving.svg');
  },
  get 'drop_down_icon'(): Picture {
    return require('./images/all/drop_down_icon.svg');
  },
  get 'dry'(): Picture {
    return require('./images/all/dry.svg');
  },
  get 'dummy'(): Picture {
    return require('./images/all/dummy.svg');
  },
  get 'dummyMemory'(): Picture {
    return require('./images/all/dummymemory.svg');
  },
  get 'ear-pain'(): Picture {
    return require('./images/all/ear-pain.svg');
  },
  get 'easy'(): Picture {
    return require('./images/all/easy.svg');
  },
  get 'edit'(): Picture {
    return require('./images/all/edit.svg');
  },
  get 'editIcon'(): Picture {
    return require('./images/all/editicon.svg');
  },
  get 'editIcon1'(): Picture {
    return require('./images/all/editicon1.svg');
  },
  get 'editIcon2'(): Picture {
    return require('./images/all/editicon2.svg');
  },
  get 'edit_secondry'(): Picture {
    return require('./images/all/edit_secondry.svg');
  },
  get 'email'(): Picture {
    return require('./images/all/email.svg');
  },
  get 'emergencyContact'(): Picture {
    return require('./images/all/emergencycontact.svg');
  },
  get 'emptyDoc'(): Picture {
    return require('./images/all/emptydoc.svg');
  },
  get 'empty_calendar'(): Picture {
    return require('./images/all/empty_calendar.svg');
  },
  get 'empty_heart'(): Picture {
    return require('./images/all/empty_heart.svg');
  },
  get 'empty_image'(): Picture {
    return require('./images/all/empty_image.svg');
  },
  get 'empty_log'(): Picture {
    return require('./images/all/empty_log.svg');
  },
  get 'empty_memories_placeholder'(): Picture {
    return require('./images/all/empty_memories_placeholder.svg');
  },
  get 'empty_milestone_placeholder'(): Picture {
    return require('./images/all/empty_milestone_placeholder.svg');
  },
  get 'empty_user'(): Picture {
    return require('./images/all/empty_user.svg');
  },
  get 'errorScreen'(): Picture {
    return require('./images/all/errorscreen.svg');
  },
  get 'escalationMark'(): Picture {
    return require('./images/all/escalationmark.svg');
  },
  get 'escalationStar'(): Picture {
    return require('./images/all/escalationstar.svg');
  },
  get 'every_day_bg'(): Picture {
    return require('./images/all/every_day_bg.svg');
  },
  get 'every_month_bg'(): Picture {
    return require('./images/all/every_month_bg.svg');
  },
  get 'every_year_bg'(): Picture {
    return require('./images/all/every_year_bg.svg');
  },
  get 'export_pdf'(): Picture {
    return require('./images/all/export_pdf.svg');
  },
  get 'faceIdBlack'(): Picture {
    return require('./images/all/faceidblack.svg');
  },
  get 'familyCare'(): Picture {
    return require('./images/all/familycare.svg');
  },
  get 'family_history_bg'(): Picture {
    return require('./images/all/family_history_bg.svg');
  },
  get 'femaleGenderIcon'(): Picture {
    return require('./images/all/femalegendericon.svg');
  },
  get 'fever'(): Picture {
    return require('./images/all/fever.svg');
  },
  get 'file'(): Picture {
    return require('./images/all/file.svg');
  },
  get 'fill_cross'(): Picture {
    return require('./images/all/fill_cross.svg');
  },
  get 'fill_cross_outlined'(): Picture {
    return require('./images/all/fill_cross_outlined.svg');
  },
  get 'filter'(): Picture {
    return require('./images/all/filter.svg');
  },
  get 'filterBy'(): Picture {
    return require('./images/all/filterby.svg');
  },
  get 'filterBy_filled'(): Picture {
    return require('./images/all/filterby_filled.svg');
  },
  get 'filter_against_vaccination'(): Picture {
    return require('./images/all/filter_against_vaccination.svg');
  },
  get 'first-moments-baptism'(): Picture {
    return require('./images/all/first-moments-baptism.svg');
  },
  get 'first-moments-christening'(): Picture {
    return require('./images/all/first-moments-christening.svg');
  },
  get 'first-moments-first-bath'(): Picture {
    return require('./images/all/first-moments-first-bath.svg');
  },
  get 'first-moments-first-big-kid-potty'(): Picture {
    return require('./images/all/first-moments-first-big-kid-potty.svg');
  },
  get 'first-moments-first-birthday'(): Picture {
    return require('./images/all/first-moments-first-birthday.svg');
  },
  get 'first-moments-first-crawl'(): Picture {
    return require('./images/all/first-moments-first-crawl.svg');
  },
  get 'first-moments-first-day-at-daycare'(): Picture {
    return require('./images/all/first-moments-first-day-at-daycare.svg');
  },
  get 'first-moments-first-day-at-kindergarten'(): Picture {
    return require('./images/all/first-moments-first-day-at-kindergarten.svg');
  },
  get 'first-moments-first-day-at-the-beach'(): Picture {
    return require('./images/all/first-moments-first-day-at-the-beach.svg');
  },
  get 'first-moments-first-day-home'(): Picture {
    return require('./images/all/first-moments-first-day-home.svg');
  },
  get 'first-moments-first-day-of-school'(): Picture {
    return require('./images/all/first-moments-first-day-of-school.svg');
  },
  get 'first-moments-first-dentist-visit'(): Picture {
    return require('./images/all/first-moments-first-dentist-visit.svg');
  },
  get 'first-moments-first-doctor-visit'(): Picture {
    return require('./images/all/first-moments-first-doctor-visit.svg');
  },
  get 'first-moments-first-family-photo'(): Picture {
    return require('./images/all/first-moments-first-family-photo.svg');
  },
  get 'first-moments-first-haircut'(): Picture {
    return require('./images/all/first-moments-first-haircut.svg');
  },
  get 'first-moments-first-heads-up'(): Picture {
    return require('./images/all/first-moments-first-heads-up.svg');
  },
  get 'first-moments-first-laughgiggling'(): Picture {
    return require('./images/all/first-moments-first-laughgiggling.svg');
  },
  get 'first-moments-first-mimic-sounds'(): Picture {
    return require('./images/all/first-moments-first-mimic-sounds.svg');
  },
  get 'first-moments-first-night-home'(): Picture {
    return require('./images/all/first-moments-first-night-home.svg');
  },
  get 'first-moments-first-night-in-bid-kid-bed'(): Picture {
    return require('./images/all/first-moments-first-night-in-bid-kid-bed.svg');
  },
  get 'first-moments-first-open-and-closes-hands'(): Picture {
    return require('./images/all/first-moments-first-open-and-closes-hands.svg');
  },
  get 'first-moments-first-photoshoot'(): Picture {
    return require('./images/all/first-moments-first-photoshoot.svg');
  },
  get 'first-moments-first-playdate'(): Picture {
    return require('./images/all/first-moments-first-playdate.svg');
  },
  get 'first-moments-first-pulls-up-onto-furniture'(): Picture {
    return require('./images/all/first-moments-first-pulls-up-onto-furniture.svg');
  },
  get 'first-moments-first-rolling-over'(): Picture {
    return require('./images/all/first-moments-first-rolling-over.svg');
  },
  get 'first-moments-first-self-feeding'(): Picture {
    return require('./images/all/first-moments-first-self-feeding.svg');
  },
  get 'first-moments-first-slept-through-the-night'(): Picture {
    return require('./images/all/first-moments-first-slept-through-the-night.svg');
  },
  get 'first-moments-first-smile'(): Picture {
    return require('./images/all/first-moments-first-smile.svg');
  },
  get 'first-moments-first-steps'(): Picture {
    return require('./images/all/first-moments-first-steps.svg');
  },
  get 'first-moments-first-time-drinks-from-a-cup'(): Picture {
    return require('./images/all/first-moments-first-time-drinks-from-a-cup.svg');
  },
  get 'first-moments-first-time-playing-their-feet'(): Picture {
    return require('./images/all/first-moments-first-time-playing-their-feet.svg');
  },
  get 'first-moments-first-time-saying-dada'(): Picture {
    return require('./images/all/first-moments-first-time-saying-dada.svg');
  },
  get 'first-moments-first-time-saying-mama'(): Picture {
    return require('./images/all/first-moments-first-time-saying-mama.svg');
  },
  get 'first-moments-first-time-sitting-up'(): Picture {
    return require('./images/all/first-moments-first-time-sitting-up.svg');
  },
  get 'first-moments-first-time-standing-up'(): Picture {
    return require('./images/all/first-moments-first-time-standing-up.svg');
  },
  get 'first-moments-first-time-swimming'(): Picture {
    return require('./images/all/first-moments-first-time-swimming.svg');
  },
  get 'first-moments-first-time-trying-solid-food'(): Picture {
    return require('./images/all/first-moments-first-time-trying-solid-food.svg');
  },
  get 'first-moments-first-tooth'(): Picture {
    return require('./images/all/first-moments-first-tooth.svg');
  },
  get 'first-moments-first-tooth-shedding'(): Picture {
    return require('./images/all/first-moments-first-tooth-shedding.svg');
  },
  get 'first-moments-first-toy'(): Picture {
    return require('./images/all/first-moments-first-toy.svg');
  },
  get 'first-moments-first-vacation'(): Picture {
    return require('./images/all/first-moments-first-vacation.svg');
  },
  get 'first-moments-first-word'(): Picture {
    return require('./images/all/first-moments-first-word.svg');
  },
  get 'first-moments-is-born'(): Picture {
    return require('./images/all/first-moments-is-born.svg');
  },
  get 'first-moments-kuan-pujan'(): Picture {
    return require('./images/all/first-moments-kuan-pujan.svg');
  },
  get 'first-moments-naming-ceremony'(): Picture {
    return require('./images/all/first-moments-naming-ceremony.svg');
  },
  get 'flag_white'(): Picture {
    return require('./images/all/flag_white.svg');
  },
  get 'foodRecipes'(): Picture {
    return require('./images/all/foodrecipes.svg');
  },
  get 'foodTrack'(): Picture {
    return require('./images/all/foodtrack.svg');
  },
  get 'forceUpdate'(): Picture {
    return require('./images/all/forceupdate.svg');
  },
  get 'general-fussiness'(): Picture {
    return require('./images/all/general-fussiness.svg');
  },
  get 'generic-symptoms'(): Picture {
    return require('./images/all/generic-symptoms.svg');
  },
  get 'get_help'(): Picture {
    return require('./images/all/get_help.svg');
  },
  get 'girlName'(): Picture {
    return require('./images/all/girlname.svg');
  },
  get 'glass'(): Picture {
    return require('./images/all/glass.svg');
  },
  get 'glass_filled'(): Picture {
    return require('./images/all/glass_filled.svg');
  },
  get 'globeIcon'(): Picture {
    return require('./images/all/globeicon.svg');
  },
  get 'google'(): Picture {
    return require('./images/all/google.svg');
  },
  get 'green_tick'(): Picture {
    return require('./images/all/green_tick.svg');
  },
  get 'growchart'(): Picture {
    return require('./images/all/growchart.svg');
  },
  get 'growth_alert'(): Picture {
    return require('./images/all/growth_alert.svg');
  },
  get 'haha'(): Picture {
    return require('./images/all/haha.svg');
  },
  get 'happy_birthday'(): Picture {
    return require('./images/all/happy_birthday.svg');
  },
  get 'hard'(): Picture {
    return require('./images/all/hard.svg');
  },
  get 'headache'(): Picture {
    return require('./images/all/headache.svg');
  },
  get 'headerBackground'(): Picture {
    return require('./images/all/headerbackground.svg');
  },
  get 'healthNutrition'(): Picture {
    return require('./images/all/healthnutrition.svg');
  },
  get 'health_insaurance_icon'(): Picture {
    return require('./images/all/health_insaurance_icon.svg');
  },
  get 'health_insurance'(): Picture {
    return require('./images/all/health_insurance.svg');
  },
  get 'heart-burn'(): Picture {
    return require('./images/all/heart-burn.svg');
  },
  get 'heartWithRedBg'(): Picture {
    return require('./images/all/heartwithredbg.svg');
  },
  get 'heart_black'(): Picture {
    return require('./images/all/heart_black.svg');
  },
  get 'heart_emoji'(): Picture {
    return require('./images/all/heart_emoji.svg');
  },
  get 'heart_filled'(): Picture {
    return require('./images/all/heart_filled.svg');
  },
  get 'heart_grey_bg'(): Picture {
    return require('./images/all/heart_grey_bg.svg');
  },
  get 'heart_selected'(): Picture {
    return require('./images/all/heart_selected.svg');
  },
  get 'heart_unselected'(): Picture {
    return require('./images/all/heart_unselected.svg');
  },
  get 'heart_with_grey_bg'(): Picture {
    return require('./images/all/heart_with_grey_bg.svg');
  },
  get 'height'(): Picture {
    return require('./images/all/height.svg');
  },
  get 'high_bp'(): Picture {
    return require('./images/all/high_bp.svg');
  },
  get 'high_cholesterol'(): Picture {
    return require('./images/all/high_cholesterol.svg');
  },
  get 'holidays-baisakhi'(): Picture {
    return require('./images/all/holidays-baisakhi.svg');
  },
  get 'holidays-basant-panchami'(): Picture {
    return require('./images/all/holidays-basant-panchami.svg');
  },
  get 'holidays-christmas'(): Picture {
    return require('./images/all/holidays-christmas.svg');
  },
  get 'holidays-diwali'(): Picture {
    return require('./images/all/holidays-diwali.svg');
  },
  get 'holidays-easter'(): Picture {
    return require('./images/all/holidays-easter.svg');
  },
  get 'holidays-eid-al-adha'(): Picture {
    return require('./images/all/holidays-eid-al-adha.svg');
  },
  get 'holidays-eid-al-fitr'(): Picture {
    return require('./images/all/holidays-eid-al-fitr.svg');
  },
  get 'holidays-fathers-day'(): Picture {
    return require('./images/all/holidays-fathers-day.svg');
  },
  get 'holidays-grandparents-day'(): Picture {
    return require('./images/all/holidays-grandparents-day.svg');
  },
  get 'holidays-halloween'(): Picture {
    return require('./images/all/holidays-halloween.svg');
  },
  get 'holidays-hanukkah'(): Picture {
    return require('./images/all/holidays-hanukkah.svg');
  },
  get 'holidays-holi'(): Picture {
    return require('./images/all/holidays-holi.svg');
  },
  get 'holidays-independence-day'(): Picture {
    return require('./images/all/holidays-independence-day.svg');
  },
  get 'holidays-kwanzaa'(): Picture {
    return require('./images/all/holidays-kwanzaa.svg');
  },
  get 'holidays-lohri'(): Picture {
    return require('./images/all/holidays-lohri.svg');
  },
  get 'holidays-makar-sankranti'(): Picture {
    return require('./images/all/holidays-makar-sankranti.svg');
  },
  get 'holidays-mothers-day'(): Picture {
    return require('./images/all/holidays-mothers-day.svg');
  },
  get 'holidays-navratri'(): Picture {
    return require('./images/all/holidays-navratri.svg');
  },
  get 'holidays-new-year'(): Picture {
    return require('./images/all/holidays-new-year.svg');
  },
  get 'holidays-onam'(): Picture {
    return require('./images/all/holidays-onam.svg');
  },
  get 'holidays-pongal'(): Picture {
    return require('./images/all/holidays-pongal.svg');
  },
  get 'holidays-rakhi'(): Picture {
    return require('./images/all/holidays-rakhi.svg');
  },
  get 'holidays-st-patricks-day'(): Picture {
    return require('./images/all/holidays-st-patricks-day.svg');
  },
  get 'holidays-thanksgiving'(): Picture {
    return require('./images/all/holidays-thanksgiving.svg');
  },
  get 'holidays-valentines-day'(): Picture {
    return require('./images/all/holidays-valentines-day.svg');
  },
  get 'home'(): Picture {
    return require('./images/all/home.svg');
  },
  get 'homeLocation'(): Picture {
    return require('./images/all/homelocation.svg');
  },
  get 'homeSelected'(): Picture {
    return require('./images/all/homeselected.svg');
  },
  get 'homeWhite'(): Picture {
    return require('./images/all/homewhite.svg');
  },
  get 'icAddGlass'(): Picture {
    return require('./images/all/icaddglass.svg');
  },
  get 'ic_add_music'(): Picture {
    return require('./images/all/ic_add_music.svg');
  },
  get 'ic_analytics'(): Picture {
    return require('./images/all/ic_analytics.svg');
  },
  get 'ic_analytics_header'(): Picture {
    return require('./images/all/ic_analytics_header.svg');
  },
  get 'ic_baby_Schedule_banner'(): Picture {
    return require('./images/all/ic_baby_schedule_banner.svg');
  },
  get 'ic_baby_banner'(): Picture {
    return require('./images/all/ic_baby_banner.svg');
  },
  get 'ic_broccoli'(): Picture {
    return require('./images/all/ic_broccoli.svg');
  },
  get 'ic_bulb'(): Picture {
    return require('./images/all/ic_bulb.svg');
  },
  get 'ic_calender'(): Picture {
    return require('./images/all/ic_calender.svg');
  },
  get 'ic_calories'(): Picture {
    return require('./images/all/ic_calories.svg');
  },
  get 'ic_comment'(): Picture {
    return require('./images/all/ic_comment.svg');
  },
  get 'ic_cook'(): Picture {
    return require('./images/all/ic_cook.svg');
  },
  get 'ic_cycling'(): Picture {
    return require('./images/all/ic_cycling.svg');
  },
  get 'ic_dinner'(): Picture {
    return require('./images/all/ic_dinner.svg');
  },
  get 'ic_edit'(): Picture {
    return require('./images/all/ic_edit.svg');
  },
  get 'ic_eye'(): Picture {
    return require('./images/all/ic_eye.svg');
  },
  get 'ic_foodDietPlan'(): Picture {
    return require('./images/all/ic_fooddietplan.svg');
  },
  get 'ic_heart_filled'(): Picture {
    return require('./images/all/ic_heart_filled.svg');
  },
  get 'ic_heart_white'(): Picture {
    return require('./images/all/ic_heart_white.svg');
  },
  get 'ic_lunch'(): Picture {
    return require('./images/all/ic_lunch.svg');
  },
  get 'ic_meal'(): Picture {
    return require('./images/all/ic_meal.svg');
  },
  get 'ic_morning_snacks'(): Picture {
    return require('./images/all/ic_morning_snacks.svg');
  },
  get 'ic_music_bg'(): Picture {
    return require('./images/all/ic_music_bg.svg');
  },
  get 'ic_noData'(): Picture {
    return require('./images/all/ic_nodata.svg');
  },
  get 'ic_outline_info'(): Picture {
    return require('./images/all/ic_outline_info.svg');
  },
  get 'ic_play'(): Picture {
    return require('./images/all/ic_play.svg');
  },
  get 'ic_plus_purple'(): Picture {
    return require('./images/all/ic_plus_purple.svg');
  },
  get 'ic_pool'(): Picture {
    return require('./images/all/ic_pool.svg');
  },
  get 'ic_running'(): Picture {
    return require('./images/all/ic_running.svg');
  },
  get 'ic_search_small'(): Picture {
    return require('./images/all/ic_search_small.svg');
  },
  get 'ic_searchplaceholder'(): Picture {
    return require('./images/all/ic_searchplaceholder.svg');
  },
  get 'ic_switchRound'(): Picture {
    return require('./images/all/ic_switchround.svg');
  },
  get 'ic_thumsUp'(): Picture {
    return require('./images/all/ic_thumsup.svg');
  },
  get 'ic_user_black'(): Picture {
    return require('./images/all/ic_user_black.svg');
  },
  get 'ic_walk'(): Picture {
    return require('./images/all/ic_walk.svg');
  },
  get 'iconDietPlan'(): Picture {
    return require('./images/all/icondietplan.svg');
  },
  get 'iconInsight'(): Picture {
    return require('./images/all/iconinsight.svg');
  },
  get 'icon_calories'(): Picture {
    return require('./images/all/icon_calories.svg');
  },
  get 'icon_checkbox'(): Picture {
    return require('./images/all/icon_checkbox.svg');
  },
  get 'icon_edit_black'(): Picture {
    return require('./images/all/icon_edit_black.svg');
  },
  get 'icon_egg'(): Picture {
    return require('./images/all/icon_egg.svg');
  },
  get 'icon_foodItem'(): Picture {
    return require('./images/all/icon_fooditem.svg');
  },
  get 'icon_macronutrients'(): Picture {
    return require('./images/all/icon_macronutrients.svg');
  },
  get 'icon_micronutrients'(): Picture {
    return require('./images/all/icon_micronutrients.svg');
  },
  get 'icon_music'(): Picture {
    return require('./images/all/icon_music.svg');
  },
  get 'icon_non_veg'(): Picture {
    return require('./images/all/icon_non_veg.svg');
  },
  get 'icon_share'(): Picture {
    return require('./images/all/icon_share.svg');
  },
  get 'icon_tick'(): Picture {
    return require('./images/all/icon_tick.svg');
  },
  get 'icon_veg'(): Picture {
    return require('./images/all/icon_veg.svg');
  },
  get 'icon_water'(): Picture {
    return require('./images/all/icon_water.svg');
  },
  get 'icon_water_bg'(): Picture {
    return require('./images/all/icon_water_bg.svg');
  },
  get 'idCard'(): Picture {
    return require('./images/all/idcard.svg');
  },
  get 'id_card_icon'(): Picture {
    return require('./images/all/id_card_icon.svg');
  },
  get 'identificationcard'(): Picture {
    return require('./images/all/identificationcard.svg');
  },
  get 'imageDoc'(): Picture {
    return require('./images/all/imagedoc.svg');
  },
  get 'image_storage'(): Picture {
    return require('./images/all/image_storage.svg');
  },
  get 'increased-drooling'(): Picture {
    return require('./images/all/increased-drooling.svg');
  },
  get 'india_flag'(): Picture {
    return require('./images/all/india_flag.svg');
  },
  get 'infoIcon'(): Picture {
    return require('./images/all/infoicon.svg');
  },
  get 'info_alert'(): Picture {
    return require('./images/all/info_alert.svg');
  },
  get 'info_icon_outline'(): Picture {
    return require('./images/all/info_icon_outline.svg');
  },
  get 'introActivities'(): Picture {
    return require('./images/all/introactivities.svg');
  },
  get 'introCaregiver'(): Picture {
    return require('./images/all/introcaregiver.svg');
  },
  get 'introFeeding'(): Picture {
    return require('./images/all/introfeeding.svg');
  },
  get 'introGrowth'(): Picture {
    return require('./images/all/introgrowth.svg');
  },
  get 'introHealth'(): Picture {
    return require('./images/all/introhealth.svg');
  },
  get 'introMemories'(): Picture {
    return require('./images/all/intromemories.svg');
  },
  get 'introReminder'(): Picture {
    return require('./images/all/introreminder.svg');
  },
  get 'introSleep'(): Picture {
    return require('./images/all/introsleep.svg');
  },
  get 'intro_arrow_right'(): Picture {
    return require('./images/all/intro_arrow_right.svg');
  },
  get 'ion_checkbox_fill_outline'(): Picture {
    return require('./images/all/ion_checkbox_fill_outline.svg');
  },
  get 'ion_checkbox_outline'(): Picture {
    return require('./images/all/ion_checkbox_outline.svg');
  },
  get 'irritability-or-fussiness'(): Picture {
    return require('./images/all/irritability-or-fussiness.svg');
  },
  get 'join-group'(): Picture {
    return require('./images/all/join-group.svg');
  },
  get 'kidney'(): Picture {
    return require('./images/all/kidney.svg');
  },
  get 'leave-group'(): Picture {
    return require('./images/all/leave-group.svg');
  },
  get 'left'(): Picture {
    return require('./images/all/left.svg');
  },
  get 'left_modal_bg'(): Picture {
    return require('./images/all/left_modal_bg.svg');
  },
  get 'legal_documents'(): Picture {
    return require('./images/all/legal_documents.svg');
  },
  get 'like'(): Picture {
    return require('./images/all/like.svg');
  },
  get 'like_fill'(): Picture {
    return require('./images/all/like_fill.svg');
  },
  get 'like_grey'(): Picture {
    return require('./images/all/like_grey.svg');
  },
  get 'like_unfill'(): Picture {
    return require('./images/all/like_unfill.svg');
  },
  get 'list_filter'(): Picture {
    return require('./images/all/list_filter.svg');
  },
  get 'liver'(): Picture {
    return require('./images/all/liver.svg');
  },
  get 'location'(): Picture {
    return require('./images/all/location.svg');
  },
  get 'locationWithUserIcon'(): Picture {
    return require('./images/all/locationwithusericon.svg');
  },
  get 'location_filled'(): Picture {
    return require('./images/all/location_filled.svg');
  },
  get 'lock'(): Picture {
    return require('./images/all/lock.svg');
  },
  get 'lockNonselected'(): Picture {
    return require('./images/all/locknonselected.svg');
  },
  get 'lockWithSuccessTick'(): Picture {
    return require('./images/all/lockwithsuccesstick.svg');
  },
  get 'login_main_logo'(): Picture {
    return require('./images/all/login_main_logo.svg');
  },
  get 'logo-facebook'(): Picture {
    return require('./images/all/logo-facebook.svg');
  },
  get 'logo-instagram'(): Picture {
    return require('./images/all/logo-instagram.svg');
  },
  get 'logo-twitter'(): Picture {
    return require('./images/all/logo-twitter.svg');
  },
  get 'logo-whatsapp'(): Picture {
    return require('./images/all/logo-whatsapp.svg');
  },
  get 'logo_image'(): Picture {
    return require('./images/all/logo_image.svg');
  },
  get 'loss-of-appetite'(): Picture {
    return require('./images/all/loss-of-appetite.svg');
  },
  get 'love'(): Picture {
    return require('./images/all/love.svg');
  },
  get 'low-energy'(): Picture {
    return require('./images/all/low-energy.svg');
  },
  get 'lung_disease'(): Picture {
    return require('./images/all/lung_disease.svg');
  },
  get 'mail'(): Picture {
    return require('./images/all/mail.svg');
  },
  get 'make_private_lock_dark'(): Picture {
    return require('./images/all/make_private_lock_dark.svg');
  },
  get 'maleGenderIcon'(): Picture {
    return require('./images/all/malegendericon.svg');
  },
  get 'max'(): Picture {
    return require('./images/all/max.svg');
  },
  get 'maxTemp'(): Picture {
    return require('./images/all/maxtemp.svg');
  },
  get 'medical_reports'(): Picture {
    return require('./images/all/medical_reports.svg');
  },
  get 'medical_reports_icon'(): Picture {
    return require('./images/all/medical_reports_icon.svg');
  },
  get 'medicineTab'(): Picture {
    return require('./images/all/medicinetab.svg');
  },
  get 'medicine_icon'(): Picture {
    return require('./images/all/medicine_icon.svg');
  },
  get 'medicineform-capsule'(): Picture {
    return require('./images/all/medicineform-capsule.svg');
  },
  get 'medicineform-cream'(): Picture {
    return require('./images/all/medicineform-cream.svg');
  },
  get 'medicineform-default'(): Picture {
    return require('./images/all/medicineform-default.svg');
  },
  get 'medicineform-drops'(): Picture {
    return require('./images/all/medicineform-drops.svg');
  },
  get 'medicineform-gel'(): Picture {
    return require('./images/all/medicineform-gel.svg');
  },
  get 'medicineform-infusion'(): Picture {
    return require('./images/all/medicineform-infusion.svg');
  },
  get 'medicineform-inhaler'(): Picture {
    return require('./images/all/medicineform-inhaler.svg');
  },
  get 'medicineform-injection'(): Picture {
    return require('./images/all/medicineform-injection.svg');
  },
  get 'medicineform-kit'(): Picture {
    return require('./images/all/medicineform-kit.svg');
  },
  get 'medicineform-liquid'(): Picture {
    return require('./images/all/medicineform-liquid.svg');
  },
  get 'medicineform-lotion'(): Picture {
    return require('./images/all/medicineform-lotion.svg');
  },
  get 'medicineform-ointment'(): Picture {
    return require('./images/all/medicineform-ointment.svg');
  },
  get 'medicineform-powder'(): Picture {
    return require('./images/all/medicineform-powder.svg');
  },
  get 'medicineform-respules'(): Picture {
    return require('./images/all/medicineform-respules.svg');
  },
  get 'medicineform-sachet'(): Picture {
    return require('./images/all/medicineform-sachet.svg');
  },
  get 'medicineform-soap'(): Picture {
    return require('./images/all/medicineform-soap.svg');
  },
  get 'medicineform-solution'(): Picture {
    return require('./images/all/medicineform-solution.svg');
  },
  get 'medicineform-spray'(): Picture {
    return require('./images/all/medicineform-spray.svg');
  },
  get 'medicineform-strips'(): Picture {
    return require('./images/all/medicineform-strips.svg');
  },
  get 'medicineform-suspension'(): Picture {
    return require('./images/all/medicineform-suspension.svg');
  },
  get 'medicineform-syrup'(): Picture {
    return require('./images/all/medicineform-syrup.svg');
  },
  get 'medicineform-tablet'(): Picture {
    return require('./images/all/medicineform-tablet.svg');
  },
  get 'medium'(): Picture {
    return require('./images/all/medium.svg');
  },
  get 'memories'(): Picture {
    return require('./images/all/memories.svg');
  },
  get 'memoriesSelected'(): Picture {
    return require('./images/all/memoriesselected.svg');
  },
  get 'memoriesWhite'(): Picture {
    return require('./images/all/memorieswhite.svg');
  },
  get 'memoryAdd'(): Picture {
    return require('./images/all/memoryadd.svg');
  },
  get 'mild-fever'(): Picture {
    return require('./images/all/mild-fever.svg');
  },
  get 'milestone'(): Picture {
    return require('./images/all/milestone.svg');
  },
  get 'milestoneDummy'(): Picture {
    return require('./images/all/milestonedummy.svg');
  },
  get 'milestoneSelected'(): Picture {
    return require('./images/all/milestoneselected.svg');
  },
  get 'milestone_alert'(): Picture {
    return require('./images/all/milestone_alert.svg');
  },
  get 'milestone_appointment'(): Picture {
    return require('./images/all/milestone_appointment.svg');
  },
  get 'min'(): Picture {
    return require('./images/all/min.svg');
  },
  get 'minTemp'(): Picture {
    return require('./images/all/mintemp.svg');
  },
  get 'minusBlue'(): Picture {
    return require('./images/all/minusblue.svg');
  },
  get 'minusRed'(): Picture {
    return require('./images/all/minusred.svg');
  },
  get 'minusWhite'(): Picture {
    return require('./images/all/minuswhite.svg');
  },
  get 'minus_Icons'(): Picture {
    return require('./images/all/minus_icons.svg');
  },
  get 'minus_grey'(): Picture {
    return require('./images/all/minus_grey.svg');
  },
  get 'minus_icon'(): Picture {
    return require('./images/all/minus_icon.svg');
  },
  get 'mixed'(): Picture {
    return require('./images/all/mixed.svg');
  },
  get 'module_info'(): Picture {
    return require('./images/all/module_info.svg');
  },
  get 'month_share_bg'(): Picture {
    return require('./images/all/month_share_bg.svg');
  },
  get 'months-1-month'(): Picture {
    return require('./images/all/months-1-month.svg');
  },
  get 'months-10-months'(): Picture {
    return require('./images/all/months-10-months.svg');
  },
  get 'months-11-months'(): Picture {
    return require('./images/all/months-11-months.svg');
  },
  get 'months-12-months'(): Picture {
    return require('./images/all/months-12-months.svg');
  },
  get 'months-13-months'(): Picture {
    return require('./images/all/months-13-months.svg');
  },
  get 'months-14-months'(): Picture {
    return require('./images/all/months-14-months.svg');
  },
  get 'months-15-months'(): Picture {
    return require('./images/all/months-15-months.svg');
  },
  get 'months-16-months'(): Picture {
    return require('./images/all/months-16-months.svg');
  },
  get 'months-17-months'(): Picture {
    return require('./images/all/months-17-months.svg');
  },
  get 'months-18-months'(): Picture {
    return require('./images/all/months-18-months.svg');
  },
  get 'months-19-months'(): Picture {
    return require('./images/all/months-19-months.svg');
  },
  get 'months-2-months'(): Picture {
    return require('./images/all/months-2-months.svg');
  },
  get 'months-20-months'(): Picture {
    return require('./images/all/months-20-months.svg');
  },
  get 'months-21-months'(): Picture {
    return require('./images/all/months-21-months.svg');
  },
  get 'months-22-months'(): Picture {
    return require('./images/all/months-22-months.svg');
  },
  get 'months-23-months'(): Picture {
    return require('./images/all/months-23-months.svg');
  },
  get 'months-24-months'(): Picture {
    return require('./images/all/months-24-months.svg');
  },
  get 'months-25-months'(): Picture {
    return require('./images/all/months-25-months.svg');
  },
  get 'months-26-months'(): Picture {
    return require('./images/all/months-26-months.svg');
  },
  get 'months-27-months'(): Picture {
    return require('./images/all/months-27-months.svg');
  },
  get 'months-28-months'(): Picture {
    return require('./images/all/months-28-months.svg');
  },
  get 'months-29-months'(): Picture {
    return require('./images/all/months-29-months.svg');
  },
  get 'months-3-months'(): Picture {
    return require('./images/all/months-3-months.svg');
  },
  get 'months-30-months'(): Picture {
    return require('./images/all/months-30-months.svg');
  },
  get 'months-31-months'(): Picture {
    return require('./images/all/months-31-months.svg');
  },
  get 'months-32-months'(): Picture {
    return require('./images/all/months-32-months.svg');
  },
  get 'months-33-months'(): Picture {
    return require('./images/all/months-33-months.svg');
  },
  get 'months-34-months'(): Picture {
    return require('./images/all/months-34-months.svg');
  },
  get 'months-35-months'(): Picture {
    return require('./images/all/months-35-months.svg');
  },
  get 'months-36-months'(): Picture {
    return require('./images/all/months-36-months.svg');
  },
  get 'months-37-months'(): Picture {
    return require('./images/all/months-37-months.svg');
  },
  get 'months-38-months'(): Picture {
    return require('./images/all/months-38-months.svg');
  },
  get 'months-39-months'(): Picture {
    return require('./images/all/months-39-months.svg');
  },
  get 'months-4-months'(): Picture {
    return require('./images/all/months-4-months.svg');
  },
  get 'months-40-months'(): Picture {
    return require('./images/all/months-40-months.svg');
  },
  get 'months-41-months'(): Picture {
    return require('./images/all/months-41-months.svg');
  },
  get 'months-42-months'(): Picture {
    return require('./images/all/months-42-months.svg');
  },
  get 'months-43-months'(): Picture {
    return require('./images/all/months-43-months.svg');
  },
  get 'months-44-months'(): Picture {
    return require('./images/all/months-44-months.svg');
  },
  get 'months-45-months'(): Picture {
    return require('./images/all/months-45-months.svg');
  },
  get 'months-46-months'(): Picture {
    return require('./images/all/months-46-months.svg');
  },
  get 'months-47-months'(): Picture {
    return require('./images/all/months-47-months.svg');
  },
  get 'months-48-months'(): Picture {
    return require('./images/all/months-48-months.svg');
  },
  get 'months-49-months'(): Picture {
    return require('./images/all/months-49-months.svg');
  },
  get 'months-5-months'(): Picture {
    return require('./images/all/months-5-months.svg');
  },
  get 'months-50-months'(): Picture {
    return require('./images/all/months-50-months.svg');
  },
  get 'months-51-months'(): Picture {
    return require('./images/all/months-51-months.svg');
  },
  get 'months-52-months'(): Picture {
    return require('./images/all/months-52-months.svg');
  },
  get 'months-53-months'(): Picture {
    return require('./images/all/months-53-months.svg');
  },
  get 'months-54-months'(): Picture {
    return require('./images/all/months-54-months.svg');
  },
  get 'months-55-months'(): Picture {
    return require('./images/all/months-55-months.svg');
  },
  get 'months-56-months'(): Picture {
    return require('./images/all/months-56-months.svg');
  },
  get 'months-57-months'(): Picture {
    return require('./images/all/months-57-months.svg');
  },
  get 'months-58-months'(): Picture {
    return require('./images/all/months-58-months.svg');
  },
  get 'months-59-months'(): Picture {
    return require('./images/all/months-59-months.svg');
  },
  get 'months-6-months'(): Picture {
    return require('./images/all/months-6-months.svg');
  },
  get 'months-60-months'(): Picture {
    return require('./images/all/months-60-months.svg');
  },
  get 'months-7-months'(): Picture {
    return require('./images/all/months-7-months.svg');
  },
  get 'months-8-months'(): Picture {
    return require('./images/all/months-8-months.svg');
  },
  get 'months-9-months'(): Picture {
    return require('./images/all/months-9-months.svg');
  },
  get 'more'(): Picture {
    return require('./images/all/more.svg');
  },
  get 'moreSelected'(): Picture {
    return require('./images/all/moreselected.svg');
  },
  get 'moreWhite'(): Picture {
    return require('./images/all/morewhite.svg');
  },
  get 'more_article'(): Picture {
    return require('./images/all/more_article.svg');
  },
  get 'more_chef'(): Picture {
    return require('./images/all/more_chef.svg');
  },
  get 'more_community'(): Picture {
    return require('./images/all/more_community.svg');
  },
  get 'more_event'(): Picture {
    return require('./images/all/more_event.svg');
  },
  get 'more_food_report'(): Picture {
    return require('./images/all/more_food_report.svg');
  },
  get 'more_info'(): Picture {
    return require('./images/all/more_info.svg');
  },
  get 'more_lucide_baby'(): Picture {
    return require('./images/all/more_lucide_baby.svg');
  },
  get 'more_menu'(): Picture {
    return require('./images/all/more_menu.svg');
  },
  get 'more_music'(): Picture {
    return require('./images/all/more_music.svg');
  },
  get 'more_stethoscope'(): Picture {
    return require('./images/all/more_stethoscope.svg');
  },
  get 'moredelete'(): Picture {
    return require('./images/all/moredelete.svg');
  },
  get 'moreshare'(): Picture {
    return require('./images/all/moreshare.svg');
  },
  get 'movement-climbs-up-and-down'(): Picture {
    return require('./images/all/movement-climbs-up-and-down.svg');
  },
  get 'movement-crawls'(): Picture {
    return require('./images/all/movement-crawls.svg');
  },
  get 'movement-jumps'(): Picture {
    return require('./images/all/movement-jumps.svg');
  },
  get 'movement-kicks-the-ball'(): Picture {
    return require('./images/all/movement-kicks-the-ball.svg');
  },
  get 'movement-lifts-head'(): Picture {
    return require('./images/all/movement-lifts-head.svg');
  },
  get 'movement-rolls-over'(): Picture {
    return require('./images/all/movement-rolls-over.svg');
  },
  get 'movement-runs'(): Picture {
    return require('./images/all/movement-runs.svg');
  },
  get 'movement-shakes-a-rattle'(): Picture {
    return require('./images/all/movement-shakes-a-rattle.svg');
  },
  get 'movement-sits-up'(): Picture {
    return require('./images/all/movement-sits-up.svg');
  },
  get 'movement-stands-up'(): Picture {
    return require('./images/all/movement-stands-up.svg');
  },
  get 'movement-teeths'(): Picture {
    return require('./images/all/movement-teeths.svg');
  },
  get 'movement-walks'(): Picture {
    return require('./images/all/movement-walks.svg');
  },
  get 'movement-walks-up-and-down-the-stairs'(): Picture {
    return require('./images/all/movement-walks-up-and-down-the-stairs.svg');
  },
  get 'musicIcon'(): Picture {
    return require('./images/all/musicicon.svg');
  },
  get 'nakshatra'(): Picture {
    return require('./images/all/nakshatra.svg');
  },
  get 'nakshatraCalculator'(): Picture {
    return require('./images/all/nakshatracalculator.svg');
  },
  get 'nameFromParent'(): Picture {
    return require('./images/all/namefromparent.svg');
  },
  get 'networkFailedBG'(): Picture {
    return require('./images/all/networkfailedbg.svg');
  },
  get 'newactivity-Cognitive'(): Picture {
    return require('./images/all/newactivity-cognitive.svg');
  },
  get 'newactivity-Communication'(): Picture {
    return require('./images/all/newactivity-communication.svg');
  },
  get 'newactivity-Movement'(): Picture {
    return require('./images/all/newactivity-movement.svg');
  },
  get 'newactivity-Social'(): Picture {
    return require('./images/all/newactivity-social.svg');
  },
  get 'newactivity-diaper'(): Picture {
    return require('./images/all/newactivity-diaper.svg');
  },
  get 'newactivity-diaper-change'(): Picture {
    return require('./images/all/newactivity-diaper-change.svg');
  },
  get 'newactivity-feeding'(): Picture {
    return require('./images/all/newactivity-feeding.svg');
  },
  get 'newactivity-growth'(): Picture {
    return require('./images/all/newactivity-growth.svg');
  },
  get 'newactivity-medicine'(): Picture {
    return require('./images/all/newactivity-medicine.svg');
  },
  get 'newactivity-milestone'(): Picture {
    return require('./images/all/newactivity-milestone.svg');
  },
  get 'newactivity-other'(): Picture {
    return require('./images/all/newactivity-other.svg');
  },
  get 'newactivity-pumping'(): Picture {
    return require('./images/all/newactivity-pumping.svg');
  },
  get 'newactivity-sleep'(): Picture {
    return require('./images/all/newactivity-sleep.svg');
  },
  get 'newactivity-symptoms'(): Picture {
    return require('./images/all/newactivity-symptoms.svg');
  },
  get 'newactivity-teething'(): Picture {
    return require('./images/all/newactivity-teething.svg');
  },
  get 'newactivity-temperature'(): Picture {
    return require('./images/all/newactivity-temperature.svg');
  },
  get 'newactivity-vaccination'(): Picture {
    return require('./images/all/newactivity-vaccination.svg');
  },
  get 'newactivity-white-diaper'(): Picture {
    return require('./images/all/newactivity-white-diaper.svg');
  },
  get 'newactivity-white-diaper-change'(): Picture {
    return require('./images/all/newactivity-white-diaper-change.svg');
  },
  get 'newactivity-white-feeding'(): Picture {
    return require('./images/all/newactivity-white-feeding.svg');
  },
  get 'newactivity-white-growth'(): Picture {
    return require('./images/all/newactivity-white-growth.svg');
  },
  get 'newactivity-white-medicine'(): Picture {
    return require('./images/all/newactivity-white-medicine.svg');
  },
  get 'newactivity-white-milestone'(): Picture {
    return require('./images/all/newactivity-white-milestone.svg');
  },
  get 'newactivity-white-other'(): Picture {
    return require('./images/all/newactivity-white-other.svg');
  },
  get 'newactivity-white-pumping'(): Picture {
    return require('./images/all/newactivity-white-pumping.svg');
  },
  get 'newactivity-white-sleep'(): Picture {
    return require('./images/all/newactivity-white-sleep.svg');
  },
  get 'newactivity-white-symptom'(): Picture {
    return require('./images/all/newactivity-white-symptom.svg');
  },
  get 'newactivity-white-teething'(): Picture {
    return require('./images/all/newactivity-white-teething.svg');
  },
  get 'newactivity-white-temperature'(): Picture {
    return require('./images/all/newactivity-white-temperature.svg');
  },
  get 'newactivity-white-vaccination'(): Picture {
    return require('./images/all/newactivity-white-vaccination.svg');
  },
  get 'next'(): Picture {
    return require('./images/all/next.svg');
  },
  get 'next_intro'(): Picture {
    return require('./images/all/next_intro.svg');
  },
  get 'night'(): Picture {
    return require('./images/all/night.svg');
  },
  get 'no'(): Picture {
    return require('./images/all/no.svg');
  },
  get 'no-appetite'(): Picture {
    return require('./images/all/no-appetite.svg');
  },
  get 'noDataFound'(): Picture {
    return require('./images/all/nodatafound.svg');
  },
  get 'noDocuments'(): Picture {
    return require('./images/all/nodocuments.svg');
  },
  get 'noImage'(): Picture {
    return require('./images/all/noimage.svg');
  },
  get 'noSearchFoundIcon'(): Picture {
    return require('./images/all/nosearchfoundicon.svg');
  },
  get 'no_faq_found'(): Picture {
    return require('./images/all/no_faq_found.svg');
  },
  get 'none'(): Picture {
    return require('./images/all/none.svg');
  },
  get 'not_sure'(): Picture {
    return require('./images/all/not_sure.svg');
  },
  get 'notificationBlack'(): Picture {
    return require('./images/all/notificationblack.svg');
  },
  get 'notificationDefault'(): Picture {
    return require('./images/all/notificationdefault.svg');
  },
  get 'notification_settings'(): Picture {
    return require('./images/all/notification_settings.svg');
  },
  get 'notsure'(): Picture {
    return require('./images/all/notsure.svg');
  },
  get 'notyet'(): Picture {
    return require('./images/all/notyet.svg');
  },
  get 'numerology'(): Picture {
    return require('./images/all/numerology.svg');
  },
  get 'numerologyCalculator'(): Picture {
    return require('./images/all/numerologycalculator.svg');
  },
  get 'nursing_timer_bg'(): Picture {
    return require('./images/all/nursing_timer_bg.svg');
  },
  get 'obstetrics-gynecology'(): Picture {
    return require('./images/all/obstetrics-gynecology.svg');
  },
  get 'ophthalmologists'(): Picture {
    return require('./images/all/ophthalmologists.svg');
  },
  get 'optionsBlack'(): Picture {
    return require('./images/all/optionsblack.svg');
  },
  get 'origin'(): Picture {
    return require('./images/all/origin.svg');
  },
  get 'other'(): Picture {
    return require('./images/all/other.svg');
  },
  get 'other_act_timer_bg'(): Picture {
    return require('./images/all/other_act_timer_bg.svg');
  },
  get 'other_document_icon'(): Picture {
    return require('./images/all/other_document_icon.svg');
  },
  get 'others'(): Picture {
    return require('./images/all/others.svg');
  },
  get 'otorhinolaryngologist-ent'(): Picture {
    return require('./images/all/otorhinolaryngologist-ent.svg');
  },
  get 'overweight'(): Picture {
    return require('./images/all/overweight.svg');
  },
  get 'parentReaction1'(): Picture {
    return require('./images/all/parentreaction1.svg');
  },
  get 'parentReaction2'(): Picture {
    return require('./images/all/parentreaction2.svg');
  },
  get 'parentReaction3'(): Picture {
    return require('./images/all/parentreaction3.svg');
  },
  get 'parentReaction4'(): Picture {
    return require('./images/all/parentreaction4.svg');
  },
  get 'parenting'(): Picture {
    return require('./images/all/parenting.svg');
  },
  get 'pause_circle'(): Picture {
    return require('./images/all/pause_circle.svg');
  },
  get 'pause_white'(): Picture {
    return require('./images/all/pause_white.svg');
  },
  get 'payment_completed'(): Picture {
    return require('./images/all/payment_completed.svg');
  },
  get 'payment_error'(): Picture {
    return require('./images/all/payment_error.svg');
  },
  get 'pediatrician'(): Picture {
    return require('./images/all/pediatrician.svg');
  },
  get 'percentSquare'(): Picture {
    return require('./images/all/percentsquare.svg');
  },
  get 'phone'(): Picture {
    return require('./images/all/phone.svg');
  },
  get 'play_white'(): Picture {
    return require('./images/all/play_white.svg');
  },
  get 'plusBlue'(): Picture {
    return require('./images/all/plusblue.svg');
  },
  get 'plusBlue2'(): Picture {
    return require('./images/all/plusblue2.svg');
  },
  get 'plusGrey'(): Picture {
    return require('./images/all/plusgrey.svg');
  },
  get 'plusIcon'(): Picture {
    return require('./images/all/plusicon.svg');
  },
  get 'plusSquare'(): Picture {
    return require('./images/all/plussquare.svg');
  },
  get 'plusWhite'(): Picture {
    return require('./images/all/pluswhite.svg');
  },
  get 'plus_Icons'(): Picture {
    return require('./images/all/plus_icons.svg');
  },
  get 'plus_black'(): Picture {
    return require('./images/all/plus_black.svg');
  },
  get 'popularIcon'(): Picture {
    return require('./images/all/popularicon.svg');
  },
  get 'pregnancy'(): Picture {
    return require('./images/all/pregnancy.svg');
  },
  get 'pregnancy-12-weeks-pregnant'(): Picture {
    return require('./images/all/pregnancy-12-weeks-pregnant.svg');
  },
  get 'pregnancy-16-weeks-pregnant'(): Picture {
    return require('./images/all/pregnancy-16-weeks-pregnant.svg');
  },
  get 'pregnancy-20-weeks-pregnant'(): Picture {
    return require('./images/all/pregnancy-20-weeks-pregnant.svg');
  },
  get 'pregnancy-24-weeks-pregnant'(): Picture {
    return require('./images/all/pregnancy-24-weeks-pregnant.svg');
  },
  get 'pregnancy-28-weeks-pregnant'(): Picture {
    return require('./images/all/pregnancy-28-weeks-pregnant.svg');
  },
  get 'pregnancy-32-weeks-pregnant'(): Picture {
    return require('./images/all/pregnancy-32-weeks-pregnant.svg');
  },
  get 'pregnancy-36-weeks-pregnant'(): Picture {
    return require('./images/all/pregnancy-36-weeks-pregnant.svg');
  },
  get 'pregnancy-4-week-pregnant'(): Picture {
    return require('./images/all/pregnancy-4-week-pregnant.svg');
  },
  get 'pregnancy-40-weeks-pregnant'(): Picture {
    return require('./images/all/pregnancy-40-weeks-pregnant.svg');
  },
  get 'pregnancy-8-weeks-pregnant'(): Picture {
    return require('./images/all/pregnancy-8-weeks-pregnant.svg');
  },
  get 'pregnancy-avoiding-food'(): Picture {
    return require('./images/all/pregnancy-avoiding-food.svg');
  },
  get 'pregnancy-baby-shower'(): Picture {
    return require('./images/all/pregnancy-baby-shower.svg');
  },
  get 'pregnancy-big-announcement'(): Picture {
    return require('./images/all/pregnancy-big-announcement.svg');
  },
  get 'pregnancy-birth-story'(): Picture {
    return require('./images/all/pregnancy-birth-story.svg');
  },
  get 'pregnancy-buying-a-first-baby-item'(): Picture {
    return require('./images/all/pregnancy-buying-a-first-baby-item.svg');
  },
  get 'pregnancy-choosing-a-name'(): Picture {
    return require('./images/all/pregnancy-choosing-a-name.svg');
  },
  get 'pregnancy-craving-food'(): Picture {
    return require('./images/all/pregnancy-craving-food.svg');
  },
  get 'pregnancy-due-date'(): Picture {
    return require('./images/all/pregnancy-due-date.svg');
  },
  get 'pregnancy-end-of-first-trimester'(): Picture {
    return require('./images/all/pregnancy-end-of-first-trimester.svg');
  },
  get 'pregnancy-end-of-second-trimester'(): Picture {
    return require('./images/all/pregnancy-end-of-second-trimester.svg');
  },
  get 'pregnancy-end-of-third-trimester'(): Picture {
    return require('./images/all/pregnancy-end-of-third-trimester.svg');
  },
  get 'pregnancy-feeling-baby-move'(): Picture {
    return require('./images/all/pregnancy-feeling-baby-move.svg');
  },
  get 'pregnancy-feeling-labor-begins'(): Picture {
    return require('./images/all/pregnancy-feeling-labor-begins.svg');
  },
  get 'pregnancy-finding-out-the-babys-gender'(): Picture {
    return require('./images/all/pregnancy-finding-out-the-babys-gender.svg');
  },
  get 'pregnancy-first-heartbeat'(): Picture {
    return require('./images/all/pregnancy-first-heartbeat.svg');
  },
  get 'pregnancy-first-kick'(): Picture {
    return require('./images/all/pregnancy-first-kick.svg');
  },
  get 'pregnancy-first-time-hearing-heartbeat'(): Picture {
    return require('./images/all/pregnancy-first-time-hearing-heartbeat.svg');
  },
  get 'pregnancy-first-ultrasound-picture'(): Picture {
    return require('./images/all/pregnancy-first-ultrasound-picture.svg');
  },
  get 'pregnancy-gender-reveal-party'(): Picture {
    return require('./images/all/pregnancy-gender-reveal-party.svg');
  },
  get 'pregnancy-gender-test'(): Picture {
    return require('./images/all/pregnancy-gender-test.svg');
  },
  get 'pregnancy-morning-sickness'(): Picture {
    return require('./images/all/pregnancy-morning-sickness.svg');
  },
  get 'pregnancy-nursery'(): Picture {
    return require('./images/all/pregnancy-nursery.svg');
  },
  get 'pregnancy-packing-bag-to-the-hospital'(): Picture {
    return require('./images/all/pregnancy-packing-bag-to-the-hospital.svg');
  },
  get 'pregnancy-positive-pregnancy-test'(): Picture {
    return require('./images/all/pregnancy-positive-pregnancy-test.svg');
  },
  get 'pregnancy-someone-else-feels-the-baby-move'(): Picture {
    return require('./images/all/pregnancy-someone-else-feels-the-baby-move.svg');
  },
  get 'pregnancy-ultrasound'(): Picture {
    return require('./images/all/pregnancy-ultrasound.svg');
  },
  get 'pregnancy-visiting-a-doctor'(): Picture {
    return require('./images/all/pregnancy-visiting-a-doctor.svg');
  },
  get 'pregnancy-wearing-maternity-clothes'(): Picture {
    return require('./images/all/pregnancy-wearing-maternity-clothes.svg');
  },
  get 'prescriptionAdd'(): Picture {
    return require('./images/all/prescriptionadd.svg');
  },
  get 'prescription_icon'(): Picture {
    return require('./images/all/prescription_icon.svg');
  },
  get 'prescription_rect'(): Picture {
    return require('./images/all/prescription_rect.svg');
  },
  get 'prescriptions'(): Picture {
    return require('./images/all/prescriptions.svg');
  },
  get 'prev'(): Picture {
    return require('./images/all/prev.svg');
  },
  get 'primary_check'(): Picture {
    return require('./images/all/primary_check.svg');
  },
  get 'primary_tick'(): Picture {
    return require('./images/all/primary_tick.svg');
  },
  get 'processIcon'(): Picture {
    return require('./images/all/processicon.svg');
  },
  get 'profile_avatar'(): Picture {
    return require('./images/all/profile_avatar.svg');
  },
  get 'profile_camera'(): Picture {
    return require('./images/all/profile_camera.svg');
  },
  get 'profile_gallery'(): Picture {
    return require('./images/all/profile_gallery.svg');
  },
  get 'profile_search_Icons'(): Picture {
    return require('./images/all/profile_search_icons.svg');
  },
  get 'pumping_timer_bg'(): Picture {
    return require('./images/all/pumping_timer_bg.svg');
  },
  get 'pushNotification'(): Picture {
    return require('./images/all/pushnotification.svg');
  },
  get 'radio_nonselected'(): Picture {
    return require('./images/all/radio_nonselected.svg');
  },
  get 'radio_primary_selected'(): Picture {
    return require('./images/all/radio_primary_selected.svg');
  },
  get 'radio_primary_unselected'(): Picture {
    return require('./images/all/radio_primary_unselected.svg');
  },
  get 'radio_selected'(): Picture {
    return require('./images/all/radio_selected.svg');
  },
  get 'radio_unselected'(): Picture {
    return require('./images/all/radio_unselected.svg');
  },
  get 'raise_request'(): Picture {
    return require('./images/all/raise_request.svg');
  },
  get 'random'(): Picture {
    return require('./images/all/random.svg');
  },
  get 'rash'(): Picture {
    return require('./images/all/rash.svg');
  },
  get 'rasi'(): Picture {
    return require('./images/all/rasi.svg');
  },
  get 'rasiCalculator'(): Picture {
    return require('./images/all/rasicalculator.svg');
  },
  get 'ratingLeftIcon'(): Picture {
    return require('./images/all/ratinglefticon.svg');
  },
  get 'ratingRightIcon'(): Picture {
    return require('./images/all/ratingrighticon.svg');
  },
  get 'recent_surgery'(): Picture {
    return require('./images/all/recent_surgery.svg');
  },
  get 'red_alert'(): Picture {
    return require('./images/all/red_alert.svg');
  },
  get 'referAFriend'(): Picture {
    return require('./images/all/referafriend.svg');
  },
  get 'refresh_icon'(): Picture {
    return require('./images/all/refresh_icon.svg');
  },
  get 'religion'(): Picture {
    return require('./images/all/religion.svg');
  },
  get 'reminderPlaceholder'(): Picture {
    return require('./images/all/reminderplaceholder.svg');
  },
  get 'reorder_alt'(): Picture {
    return require('./images/all/reorder_alt.svg');
  },
  get 'reorder_info'(): Picture {
    return require('./images/all/reorder_info.svg');
  },
  get 'report'(): Picture {
    return require('./images/all/report.svg');
  },
  get 'reviewModalBg'(): Picture {
    return require('./images/all/reviewmodalbg.svg');
  },
  get 'right'(): Picture {
    return require('./images/all/right.svg');
  },
  get 'right_arrow_circle'(): Picture {
    return require('./images/all/right_arrow_circle.svg');
  },
  get 'right_blue_circle'(): Picture {
    return require('./images/all/right_blue_circle.svg');
  },
  get 'routine_timer'(): Picture {
    return require('./images/all/routine_timer.svg');
  },
  get 'routines-attends-class'(): Picture {
    return require('./images/all/routines-attends-class.svg');
  },
  get 'routines-begins-to-sort-shapes-and-colors'(): Picture {
    return require('./images/all/routines-begins-to-sort-shapes-and-colors.svg');
  },
  get 'routines-brushes-teeth'(): Picture {
    return require('./images/all/routines-brushes-teeth.svg');
  },
  get 'routines-build-blocks'(): Picture {
    return require('./images/all/routines-build-blocks.svg');
  },
  get 'routines-cleans'(): Picture {
    return require('./images/all/routines-cleans.svg');
  },
  get 'routines-counts-numbers'(): Picture {
    return require('./images/all/routines-counts-numbers.svg');
  },
  get 'routines-dances'(): Picture {
    return require('./images/all/routines-dances.svg');
  },
  get 'routines-drinks-from-a-cup'(): Picture {
    return require('./images/all/routines-drinks-from-a-cup.svg');
  },
  get 'routines-drinks-milk'(): Picture {
    return require('./images/all/routines-drinks-milk.svg');
  },
  get 'routines-eats-on-his-her-own'(): Picture {
    return require('./images/all/routines-eats-on-his-her-own.svg');
  },
  get 'routines-gets-haircut'(): Picture {
    return require('./images/all/routines-gets-haircut.svg');
  },
  get 'routines-plays-puzzles'(): Picture {
    return require('./images/all/routines-plays-puzzles.svg');
  },
  get 'routines-puts-on-clothes'(): Picture {
    return require('./images/all/routines-puts-on-clothes.svg');
  },
  get 'routines-reads-a-book'(): Picture {
    return require('./images/all/routines-reads-a-book.svg');
  },
  get 'routines-scribbles'(): Picture {
    return require('./images/all/routines-scribbles.svg');
  },
  get 'routines-sings'(): Picture {
    return require('./images/all/routines-sings.svg');
  },
  get 'routines-takes-a-bath'(): Picture {
    return require('./images/all/routines-takes-a-bath.svg');
  },
  get 'routines-takes-a-new-photo'(): Picture {
    return require('./images/all/routines-takes-a-new-photo.svg');
  },
  get 'routines-trims-nails'(): Picture {
    return require('./images/all/routines-trims-nails.svg');
  },
  get 'rubbing-the-ears-or-cheeks'(): Picture {
    return require('./images/all/rubbing-the-ears-or-cheeks.svg');
  },
  get 'runny-nose'(): Picture {
    return require('./images/all/runny-nose.svg');
  },
  get 'rxImage'(): Picture {
    return require('./images/all/rximage.svg');
  },
  get 'sad'(): Picture {
    return require('./images/all/sad.svg');
  },
  get 'save_meal'(): Picture {
    return require('./images/all/save_meal.svg');
  },
  get 'schedule'(): Picture {
    return require('./images/all/schedule.svg');
  },
  get 'screen_bg'(): Picture {
    return require('./images/all/screen_bg.svg');
  },
  get 'scrollToTopIcon'(): Picture {
    return require('./images/all/scrolltotopicon.svg');
  },
  get 'search'(): Picture {
    return require('./images/all/search.svg');
  },
  get 'searchNew'(): Picture {
    return require('./images/all/searchnew.svg');
  },
  get 'search_2'(): Picture {
    return require('./images/all/search_2.svg');
  },
  get 'select_gallery_purple'(): Picture {
    return require('./images/all/select_gallery_purple.svg');
  },
  get 'selectgallery'(): Picture {
    return require('./images/all/selectgallery.svg');
  },
  get 'send'(): Picture {
    return require('./images/all/send.svg');
  },
  get 'sendInvite'(): Picture {
    return require('./images/all/sendinvite.svg');
  },
  get 'service_not_found'(): Picture {
    return require('./images/all/service_not_found.svg');
  },
  get 'share'(): Picture {
    return require('./images/all/share.svg');
  },
  get 'shareAsPdf'(): Picture {
    return require('./images/all/shareaspdf.svg');
  },
  get 'shareAsVideo'(): Picture {
    return require('./images/all/shareasvideo.svg');
  },
  get 'shareGroup'(): Picture {
    return require('./images/all/sharegroup.svg');
  },
  get 'shareLink'(): Picture {
    return require('./images/all/sharelink.svg');
  },
  get 'share_baby_default'(): Picture {
    return require('./images/all/share_baby_default.svg');
  },
  get 'share_black'(): Picture {
    return require('./images/all/share_black.svg');
  },
  get 'share_black_2'(): Picture {
    return require('./images/all/share_black_2.svg');
  },
  get 'share_daybg'(): Picture {
    return require('./images/all/share_daybg.svg');
  },
  get 'share_year_bg'(): Picture {
    return require('./images/all/share_year_bg.svg');
  },
  get 'shopping_bag'(): Picture {
    return require('./images/all/shopping_bag.svg');
  },
  get 'shuffle'(): Picture {
    return require('./images/all/shuffle.svg');
  },
  get 'siblingIcon'(): Picture {
    return require('./images/all/siblingicon.svg');
  },
  get 'sleep_timer_bg'(): Picture {
    return require('./images/all/sleep_timer_bg.svg');
  },
  get 'smili'(): Picture {
    return require('./images/all/smili.svg');
  },
  get 'smoking'(): Picture {
    return require('./images/all/smoking.svg');
  },
  get 'solardocumentslinear'(): Picture {
    return require('./images/all/solardocumentslinear.svg');
  },
  get 'sore-throat'(): Picture {
    return require('./images/all/sore-throat.svg');
  },
  get 'spit-up'(): Picture {
    return require('./images/all/spit-up.svg');
  },
  get 'splash_footer'(): Picture {
    return require('./images/all/splash_footer.svg');
  },
  get 'squareLogo'(): Picture {
    return require('./images/all/squarelogo.svg');
  },
  get 'stashed'(): Picture {
    return require('./images/all/stashed.svg');
  },
  get 'stop_white'(): Picture {
    return require('./images/all/stop_white.svg');
  },
  get 'swollen-or-tender-gums'(): Picture {
    return require('./images/all/swollen-or-tender-gums.svg');
  },
  get 'takePhoto'(): Picture {
    return require('./images/all/takephoto.svg');
  },
  get 'teeth_alert'(): Picture {
    return require('./images/all/teeth_alert.svg');
  },
  get 'teeth_chart'(): Picture {
    return require('./images/all/teeth_chart.svg');
  },
  get 'tempBabyBoy'(): Picture {
    return require('./images/all/tempbabyboy.svg');
  },
  get 'tempImg1'(): Picture {
    return require('./images/all/tempimg1.svg');
  },
  get 'tempImg2'(): Picture {
    return require('./images/all/tempimg2.svg');
  },
  get 'tempImg3'(): Picture {
    return require('./images/all/tempimg3.svg');
  },
  get 'tempImg4'(): Picture {
    return require('./images/all/tempimg4.svg');
  },
  get 'tempMap'(): Picture {
    return require('./images/all/tempmap.svg');
  },
  get 'tempMilk'(): Picture {
    return require('./images/all/tempmilk.svg');
  },
  get 'tempProfileImage'(): Picture {
    return require('./images/all/tempprofileimage.svg');
  },
  get 'temp_bg'(): Picture {
    return require('./images/all/temp_bg.svg');
  },
  get 'temp_chart'(): Picture {
    return require('./images/all/temp_chart.svg');
  },
  get 'temprature_appointment'(): Picture {
    return require('./images/all/temprature_appointment.svg');
  },
  get 'tickSelected'(): Picture {
    return require('./images/all/tickselected.svg');
  },
  get 'tick_circle'(): Picture {
    return require('./images/all/tick_circle.svg');
  },
  get 'tick_grey'(): Picture {
    return require('./images/all/tick_grey.svg');
  },
  get 'tick_primary_sharp'(): Picture {
    return require('./images/all/tick_primary_sharp.svg');
  },
  get 'tick_star'(): Picture {
    return require('./images/all/tick_star.svg');
  },
  get 'timeZoneClock'(): Picture {
    return require('./images/all/timezoneclock.svg');
  },
  get 'timer'(): Picture {
    return require('./images/all/timer.svg');
  },
  get 'tooth-ache'(): Picture {
    return require('./images/all/tooth-ache.svg');
  },
  get 'tooth_outline'(): Picture {
    return require('./images/all/tooth_outline.svg');
  },
  get 'trouble-sleeping'(): Picture {
    return require('./images/all/trouble-sleeping.svg');
  },
  get 'un_check'(): Picture {
    return require('./images/all/un_check.svg');
  },
  get 'underMaintenance'(): Picture {
    return require('./images/all/undermaintenance.svg');
  },
  get 'unisexGenderIcon'(): Picture {
    return require('./images/all/unisexgendericon.svg');
  },
  get 'unitBlack'(): Picture {
    return require('./images/all/unitblack.svg');
  },
  get 'unlock'(): Picture {
    return require('./images/all/unlock.svg');
  },
  get 'up_arrow'(): Picture {
    return require('./images/all/up_arrow.svg');
  },
  get 'up_down_icon'(): Picture {
    return require('./images/all/up_down_icon.svg');
  },
  get 'updated_badge_number'(): Picture {
    return require('./images/all/updated_badge_number.svg');
  },
  get 'upload'(): Picture {
    return require('./images/all/upload.svg');
  },
  get 'user'(): Picture {
    return require('./images/all/user.svg');
  },
  get 'userDefaultIcon'(): Picture {
    return require('./images/all/userdefaulticon.svg');
  },
  get 'userSelected'(): Picture {
    return require('./images/all/userselected.svg');
  },
  get 'user_Icon'(): Picture {
    return require('./images/all/user_icon.svg');
  },
  get 'users'(): Picture {
    return require('./images/all/users.svg');
  },
  get 'utensil'(): Picture {
    return require('./images/all/utensil.svg');
  },
  get 'vaccination_empty_screen'(): Picture {
    return require('./images/all/vaccination_empty_screen.svg');
  },
  get 'vaccinationsch'(): Picture {
    return require('./images/all/vaccinationsch.svg');
  },
  get 'vaccine'(): Picture {
    return require('./images/all/vaccine.svg');
  },
  get 'vaccineSelected'(): Picture {
    return require('./images/all/vaccineselected.svg');
  },
  get 'verifiedCheck'(): Picture {
    return require('./images/all/verifiedcheck.svg');
  },
  get 'videoIcon'(): Picture {
    return require('./images/all/videoicon.svg');
  },
  get 'videoIcon2'(): Picture {
    return require('./images/all/videoicon2.svg');
  },
  get 'video_storage'(): Picture {
    return require('./images/all/video_storage.svg');
  },
  get 'volumeIcon'(): Picture {
    return require('./images/all/volumeicon.svg');
  },
  get 'vomiting'(): Picture {
    return require('./images/all/vomiting.svg');
  },
  get 'water_notification'(): Picture {
    return require('./images/all/water_notification.svg');
  },
  get 'watery-eyes'(): Picture {
    return require('./images/all/watery-eyes.svg');
  },
  get 'weight'(): Picture {
    return require('./images/all/weight.svg');
  },
  get 'weightMeter'(): Picture {
    return require('./images/all/weightmeter.svg');
  },
  get 'welcome_img_new'(): Picture {
    return require('./images/all/welcome_img_new.svg');
  },
  get 'wet'(): Picture {
    return require('./images/all/wet.svg');
  },
  get 'whiteArrowLeft'(): Picture {
    return require('./images/all/whitearrowleft.svg');
  },
  get 'whiteCross'(): Picture {
    return require('./images/all/whitecross.svg');
  },
  get 'whiteShare'(): Picture {
    return require('./images/all/whiteshare.svg');
  },
  get 'wow'(): Picture {
    return require('./images/all/wow.svg');
  },
  get 'xCircleRed'(): Picture {
    return require('./images/all/xcirclered.svg');
  },
  get 'year_img'(): Picture {
    return require('./images/all/year_img.svg');
  },
  get 'yellow_buld'(): Picture {
    return require('./images/all/yellow_buld.svg');
  },
  get 'yes'(): Picture {
    return require('./images/all/yes.svg');
  },
};

export type PictureKey = keyof typeof pictures;
export type ImageKey = PictureKey | keyof Animations;
export type Images = Readonly<Record<PictureKey, Picture>> & Animations & { readonly [key: string]: Picture | undefined };

/** Every picture and animation by its key; a key that has none gives nothing. */
export const images = Object.defineProperties(
  { ...animations },
  Object.getOwnPropertyDescriptors(pictures),
) as unknown as Images;
