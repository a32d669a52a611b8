// Written by `npm run pictures`.
import { type Animations, animations } from './animations';

export type Picture = number | { uri: string };

const pictures = {
  get '1'(): Picture {
    return require('./images/numerals/1.svg');
  },
  get '10'(): Picture {
    return require('./images/numerals/10.svg');
  },
  get '11'(): Picture {
    return require('./images/numerals/11.svg');
  },
  get '12'(): Picture {
    return require('./images/numerals/12.svg');
  },
  get '13'(): Picture {
    return require('./images/numerals/13.svg');
  },
  get '14'(): Picture {
    return require('./images/numerals/14.svg');
  },
  get '15'(): Picture {
    return require('./images/numerals/15.svg');
  },
  get '16'(): Picture {
    return require('./images/numerals/16.svg');
  },
  get '2'(): Picture {
    return require('./images/numerals/2.svg');
  },
  get '3'(): Picture {
    return require('./images/numerals/3.svg');
  },
  get '4'(): Picture {
    return require('./images/numerals/4.svg');
  },
  get '5'(): Picture {
    return require('./images/numerals/5.svg');
  },
  get '6'(): Picture {
    return require('./images/numerals/6.svg');
  },
  get '7'(): Picture {
    return require('./images/numerals/7.svg');
  },
  get '8'(): Picture {
    return require('./images/numerals/8.svg');
  },
  get '9'(): Picture {
    return require('./images/numerals/9.svg');
  },
  get 'ArrowRight'(): Picture {
    return require('./images/controls/chevron_right.svg');
  },
  get 'Back'(): Picture {
    return require('./images/controls/back.svg');
  },
  get 'Ids'(): Picture {
    return require('./images/papers/ids.svg');
  },
  get 'PDF'(): Picture {
    return require('./images/papers/pdf.svg');
  },
  get 'abnormal-breathing'(): Picture {
    return require('./images/symptoms/abnormal-breathing.svg');
  },
  get 'active_female'(): Picture {
    return require('./images/names/active_female.svg');
  },
  get 'active_male'(): Picture {
    return require('./images/names/active_male.svg');
  },
  get 'activities-flies-on-a-plane'(): Picture {
    return require('./images/milestones/activities-flies-on-a-plane.svg');
  },
  get 'activities-goes-to-the-beach'(): Picture {
    return require('./images/milestones/activities-goes-to-the-beach.svg');
  },
  get 'activities-goes-to-the-park'(): Picture {
    return require('./images/milestones/activities-goes-to-the-park.svg');
  },
  get 'activities-goes-to-the-supermarket'(): Picture {
    return require('./images/milestones/activities-goes-to-the-supermarket.svg');
  },
  get 'activities-goes-to-the-trip'(): Picture {
    return require('./images/milestones/activities-goes-to-the-trip.svg');
  },
  get 'activities-goes-to-the-zoo'(): Picture {
    return require('./images/milestones/activities-goes-to-the-zoo.svg');
  },
  get 'activities-plays-in-a-sandpit'(): Picture {
    return require('./images/milestones/activities-plays-in-a-sandpit.svg');
  },
  get 'activities-plays-on-the-seesaw'(): Picture {
    return require('./images/milestones/activities-plays-on-the-seesaw.svg');
  },
  get 'activities-plays-on-the-slide'(): Picture {
    return require('./images/milestones/activities-plays-on-the-slide.svg');
  },
  get 'activities-rides-a-car'(): Picture {
    return require('./images/milestones/activities-rides-a-car.svg');
  },
  get 'activities-rides-on-a-train'(): Picture {
    return require('./images/milestones/activities-rides-on-a-train.svg');
  },
  get 'activities-sails-on-a-boat'(): Picture {
    return require('./images/milestones/activities-sails-on-a-boat.svg');
  },
  get 'activities-says-a-word'(): Picture {
    return require('./images/milestones/activities-says-a-word.svg');
  },
  get 'activities-says-goodbye'(): Picture {
    return require('./images/milestones/activities-says-goodbye.svg');
  },
  get 'activities-says-mama-dada'(): Picture {
    return require('./images/milestones/activities-says-mama-dada.svg');
  },
  get 'activities-says-no'(): Picture {
    return require('./images/milestones/activities-says-no.svg');
  },
  get 'activities-swings'(): Picture {
    return require('./images/milestones/activities-swings.svg');
  },
  get 'activities-takes-the-metro'(): Picture {
    return require('./images/milestones/activities-takes-the-metro.svg');
  },
  get 'activity'(): Picture {
    return require('./images/tabs/activity.svg');
  },
  get 'activity-appointment'(): Picture {
    return require('./images/activities/activity-appointment.svg');
  },
  get 'activity-baby-born'(): Picture {
    return require('./images/activities/activity-baby-born.svg');
  },
  get 'activity-bath-time'(): Picture {
    return require('./images/activities/activity-bath-time.svg');
  },
  get 'activity-bath-time-inactive'(): Picture {
    return require('./images/activities/activity-bath-time-inactive.svg');
  },
  get 'activity-bath-time-white'(): Picture {
    return require('./images/activity-white/activity-bath-time-white.svg');
  },
  get 'activity-bottle_active'(): Picture {
    return require('./images/activities/activity-bottle_active.svg');
  },
  get 'activity-crawling'(): Picture {
    return require('./images/activities/activity-crawling.svg');
  },
  get 'activity-crawling-inactive'(): Picture {
    return require('./images/activities/activity-crawling-inactive.svg');
  },
  get 'activity-crawling_white_new'(): Picture {
    return require('./images/activity-white/activity-crawling_white_new.svg');
  },
  get 'activity-diaper'(): Picture {
    return require('./images/activities/activity-diaper.svg');
  },
  get 'activity-diaper-change'(): Picture {
    return require('./images/activities/activity-diaper.svg');
  },
  get 'activity-diaper-change-white'(): Picture {
    return require('./images/activity-white/activity-diaper-white.svg');
  },
  get 'activity-diaper-dirty'(): Picture {
    return require('./images/activities/activity-diaper-dirty.svg');
  },
  get 'activity-diaper-dry'(): Picture {
    return require('./images/activities/activity-diaper-dry.svg');
  },
  get 'activity-diaper-mixed'(): Picture {
    return require('./images/activities/activity-diaper-mixed.svg');
  },
  get 'activity-diaper-wet'(): Picture {
    return require('./images/activities/activity-diaper-wet.svg');
  },
  get 'activity-diaper-white'(): Picture {
    return require('./images/activity-white/activity-diaper-white.svg');
  },
  get 'activity-drink-water'(): Picture {
    return require('./images/food/glass_filled.svg');
  },
  get 'activity-event'(): Picture {
    return require('./images/activities/activity-event.svg');
  },
  get 'activity-feeding'(): Picture {
    return require('./images/activities/activity-feeding.svg');
  },
  get 'activity-feeding-bottle'(): Picture {
    return require('./images/activities/activity-feeding-bottle.svg');
  },
  get 'activity-feeding-nursing'(): Picture {
    return require('./images/activities/activity-feeding-nursing.svg');
  },
  get 'activity-feeding-solids'(): Picture {
    return require('./images/activities/activity-feeding-solids.svg');
  },
  get 'activity-feeding-white'(): Picture {
    return require('./images/activity-white/activity-feeding-white.svg');
  },
  get 'activity-growth'(): Picture {
    return require('./images/activities/activity-growth.svg');
  },
  get 'activity-growth-head'(): Picture {
    return require('./images/activities/activity-growth-head.svg');
  },
  get 'activity-growth-height'(): Picture {
    return require('./images/activities/activity-growth-height.svg');
  },
  get 'activity-growth-weight'(): Picture {
    return require('./images/activities/activity-growth-weight.svg');
  },
  get 'activity-growth-white'(): Picture {
    return require('./images/activity-white/activity-growth-white.svg');
  },
  get 'activity-indoor-play'(): Picture {
    return require('./images/activities/activity-indoor-play.svg');
  },
  get 'activity-indoor-play-inactive'(): Picture {
    return require('./images/activities/activity-indoor-play-inactive.svg');
  },
  get 'activity-indoor_play_white'(): Picture {
    return require('./images/activity-white/activity-indoor_play_white.svg');
  },
  get 'activity-medicine'(): Picture {
    return require('./images/activities/activity-medicine.svg');
  },
  get 'activity-medicine-white'(): Picture {
    return require('./images/activity-white/activity-medicine-white.svg');
  },
  get 'activity-memories'(): Picture {
    return require('./images/activities/activity-memories.svg');
  },
  get 'activity-milestone'(): Picture {
    return require('./images/activities/activity-milestone.svg');
  },
  get 'activity-milestone-white'(): Picture {
    return require('./images/activity-white/activity-milestone-white.svg');
  },
  get 'activity-nursing_active'(): Picture {
    return require('./images/activities/activity-nursing_active.svg');
  },
  get 'activity-nursing_white'(): Picture {
    return require('./images/activity-white/activity-nursing_white.svg');
  },
  get 'activity-other'(): Picture {
    return require('./images/activities/activity-other.svg');
  },
  get 'activity-other-white'(): Picture {
    return require('./images/activity-white/activity-other-white.svg');
  },
  get 'activity-outdoor-play'(): Picture {
    return require('./images/activities/activity-outdoor-play.svg');
  },
  get 'activity-outdoor-play-inactive'(): Picture {
    return require('./images/activities/activity-outdoor-play-inactive.svg');
  },
  get 'activity-outdoor_play_white'(): Picture {
    return require('./images/activity-white/activity-outdoor_play_white.svg');
  },
  get 'activity-play-time'(): Picture {
    return require('./images/activities/activity-play-time.svg');
  },
  get 'activity-play-time-inactive'(): Picture {
    return require('./images/activities/activity-play-time-inactive.svg');
  },
  get 'activity-play-time-white'(): Picture {
    return require('./images/activity-white/activity-play-time-white.svg');
  },
  get 'activity-pumping'(): Picture {
    return require('./images/activities/activity-pumping.svg');
  },
  get 'activity-pumping-white'(): Picture {
    return require('./images/activity-white/activity-pumping-white.svg');
  },
  get 'activity-screen-time'(): Picture {
    return require('./images/activities/activity-screen-time.svg');
  },
  get 'activity-screen-time-inactive'(): Picture {
    return require('./images/activities/activity-screen-time-inactive.svg');
  },
  get 'activity-screen-time-white'(): Picture {
    return require('./images/activity-white/activity-screen-time-white.svg');
  },
  get 'activity-sleep'(): Picture {
    return require('./images/activities/activity-sleep.svg');
  },
  get 'activity-sleep-white'(): Picture {
    return require('./images/activity-white/activity-sleep-white.svg');
  },
  get 'activity-solid-white'(): Picture {
    return require('./images/activity-white/activity-solid-white.svg');
  },
  get 'activity-story-time'(): Picture {
    return require('./images/activities/activity-story-time.svg');
  },
  get 'activity-story-time-inactive'(): Picture {
    return require('./images/activities/activity-story-time-inactive.svg');
  },
  get 'activity-story-time-white'(): Picture {
    return require('./images/activity-white/activity-story-time-white.svg');
  },
  get 'activity-symptoms'(): Picture {
    return require('./images/activities/activity-symptoms.svg');
  },
  get 'activity-teething'(): Picture {
    return require('./images/activities/activity-teething.svg');
  },
  get 'activity-teething-white'(): Picture {
    return require('./images/activity-white/activity-teething-white.svg');
  },
  get 'activity-temperature'(): Picture {
    return require('./images/activities/activity-temperature.svg');
  },
  get 'activity-temperature-white'(): Picture {
    return require('./images/activity-white/activity-temperature-white.svg');
  },
  get 'activity-tummy-time'(): Picture {
    return require('./images/activities/activity-tummy-time.svg');
  },
  get 'activity-tummy-time-inactive'(): Picture {
    return require('./images/activities/activity-tummy-time-inactive.svg');
  },
  get 'activity-tummy_time_white'(): Picture {
    return require('./images/activity-white/activity-tummy_time_white.svg');
  },
  get 'activity-vaccination'(): Picture {
    return require('./images/activities/activity-vaccination.svg');
  },
  get 'activity-vaccination-white'(): Picture {
    return require('./images/activity-white/activity-vaccination-white.svg');
  },
  get 'add'(): Picture {
    return require('./images/controls/add.svg');
  },
  get 'add_new_baby_illustration'(): Picture {
    return require('./images/scenes/add_new_baby_illustration.svg');
  },
  get 'alcohol'(): Picture {
    return require('./images/moments/alcohol.svg');
  },
  get 'allergies'(): Picture {
    return require('./images/options/allergies.svg');
  },
  get 'allergies_bg'(): Picture {
    return require('./images/scenes/allergies_bg.svg');
  },
  get 'angry'(): Picture {
    return require('./images/reactions/angry.svg');
  },
  get 'apple'(): Picture {
    return require('./images/moments/apple.svg');
  },
  get 'askWfd'(): Picture {
    return require('./images/people/askwfd.svg');
  },
  get 'avg'(): Picture {
    return require('./images/statistics/avg.svg');
  },
  get 'avgDuration'(): Picture {
    return require('./images/statistics/avgduration.svg');
  },
  get 'avgInterval'(): Picture {
    return require('./images/statistics/avginterval.svg');
  },
  get 'avgTemp'(): Picture {
    return require('./images/statistics/avgtemp.svg');
  },
  get 'baby'(): Picture {
    return require('./images/experts/baby.svg');
  },
  get 'babyDefaultIcon'(): Picture {
    return require('./images/people/babydefaulticon.svg');
  },
  get 'baby_card_bg'(): Picture {
    return require('./images/scenes/baby_card_bg.svg');
  },
  get 'backbaby_card_bg'(): Picture {
    return require('./images/scenes/backbaby_card_bg.svg');
  },
  get 'basket'(): Picture {
    return require('./images/options/basket.svg');
  },
  get 'bg_list_empty'(): Picture {
    return require('./images/scenes/bg_list_empty.svg');
  },
  get 'blurry-eyes'(): Picture {
    return require('./images/experts/blurry-eyes.svg');
  },
  get 'both'(): Picture {
    return require('./images/statistics/both.svg');
  },
  get 'bottle_session'(): Picture {
    return require('./images/statistics/bottle_session.svg');
  },
  get 'boyName'(): Picture {
    return require('./images/names/boyname.svg');
  },
  get 'breakfast'(): Picture {
    return require('./images/food/breakfast.svg');
  },
  get 'breastfeeding'(): Picture {
    return require('./images/moments/breastfeeding.svg');
  },
  get 'calendar'(): Picture {
    return require('./images/options/calendar.svg');
  },
  get 'calendar_remin'(): Picture {
    return require('./images/moments/calendar_remin.svg');
  },
  get 'call'(): Picture {
    return require('./images/options/phone.svg');
  },
  get 'calories_budget'(): Picture {
    return require('./images/food/calories_budget.svg');
  },
  get 'camera'(): Picture {
    return require('./images/options/camera.svg');
  },
  get 'cap'(): Picture {
    return require('./images/moments/cap.svg');
  },
  get 'changes-in-bowel-movements'(): Picture {
    return require('./images/activities/activity-diaper-dirty.svg');
  },
  get 'chat_bg'(): Picture {
    return require('./images/scenes/chat_bg.svg');
  },
  get 'check'(): Picture {
    return require('./images/controls/check.svg');
  },
  get 'chefHat'(): Picture {
    return require('./images/options/chefhat.svg');
  },
  get 'chevron_right'(): Picture {
    return require('./images/controls/chevron_right.svg');
  },
  get 'chewing-on-objects'(): Picture {
    return require('./images/teething-symptoms/chewing-on-objects.svg');
  },
  get 'child-psychologist'(): Picture {
    return require('./images/experts/child-psychologist.svg');
  },
  get 'childDevelopment'(): Picture {
    return require('./images/moments/childdevelopment.svg');
  },
  get 'child_idcard_bg'(): Picture {
    return require('./images/scenes/child_idcard_bg.svg');
  },
  get 'clip'(): Picture {
    return require('./images/moments/clip.svg');
  },
  get 'clock'(): Picture {
    return require('./images/options/clock.svg');
  },
  get 'close'(): Picture {
    return require('./images/controls/cross_icon.svg');
  },
  get 'completed'(): Picture {
    return require('./images/experts/completed.svg');
  },
  get 'contactFeedback'(): Picture {
    return require('./images/options/contactfeedback.svg');
  },
  get 'cough'(): Picture {
    return require('./images/symptoms/cough.svg');
  },
  get 'countTemp'(): Picture {
    return require('./images/statistics/counttemp.svg');
  },
  get 'crossStar'(): Picture {
    return require('./images/controls/crossstar.svg');
  },
  get 'cross_icon'(): Picture {
    return require('./images/controls/cross_icon.svg');
  },
  get 'cup'(): Picture {
    return require('./images/food/cup.svg');
  },
  get 'custom'(): Picture {
    return require('./images/moments/custom.svg');
  },
  get 'custom_calender'(): Picture {
    return require('./images/options/custom_calender.svg');
  },
  get 'dates-specific-date'(): Picture {
    return require('./images/milestones/dates-specific-date.svg');
  },
  get 'day'(): Picture {
    return require('./images/statistics/day.svg');
  },
  get 'days-1-day'(): Picture {
    return require('./images/milestones/days-1-day.svg');
  },
  get 'days-10-days'(): Picture {
    return require('./images/milestones/days-10-days.svg');
  },
  get 'days-11-days'(): Picture {
    return require('./images/milestones/days-11-days.svg');
  },
  get 'days-12-days'(): Picture {
    return require('./images/milestones/days-12-days.svg');
  },
  get 'days-13-days'(): Picture {
    return require('./images/milestones/days-13-days.svg');
  },
  get 'days-14-days'(): Picture {
    return require('./images/milestones/days-14-days.svg');
  },
  get 'days-15-days'(): Picture {
    return require('./images/milestones/days-15-days.svg');
  },
  get 'days-16-days'(): Picture {
    return require('./images/milestones/days-16-days.svg');
  },
  get 'days-17-days'(): Picture {
    return require('./images/milestones/days-17-days.svg');
  },
  get 'days-18-days'(): Picture {
    return require('./images/milestones/days-18-days.svg');
  },
  get 'days-19-days'(): Picture {
    return require('./images/milestones/days-19-days.svg');
  },
  get 'days-2-days'(): Picture {
    return require('./images/milestones/days-2-days.svg');
  },
  get 'days-20-days'(): Picture {
    return require('./images/milestones/days-20-days.svg');
  },
  get 'days-21-days'(): Picture {
    return require('./images/milestones/days-21-days.svg');
  },
  get 'days-22-days'(): Picture {
    return require('./images/milestones/days-22-days.svg');
  },
  get 'days-23-days'(): Picture {
    return require('./images/milestones/days-23-days.svg');
  },
  get 'days-24-days'(): Picture {
    return require('./images/milestones/days-24-days.svg');
  },
  get 'days-25-days'(): Picture {
    return require('./images/milestones/days-25-days.svg');
  },
  get 'days-26-days'(): Picture {
    return require('./images/milestones/days-26-days.svg');
  },
  get 'days-27-days'(): Picture {
    return require('./images/milestones/days-27-days.svg');
  },
  get 'days-28-days'(): Picture {
    return require('./images/milestones/days-28-days.svg');
  },
  get 'days-29-days'(): Picture {
    return require('./images/milestones/days-29-days.svg');
  },
  get 'days-3-days'(): Picture {
    return require('./images/milestones/days-3-days.svg');
  },
  get 'days-30-days'(): Picture {
    return require('./images/milestones/days-30-days.svg');
  },
  get 'days-31-days'(): Picture {
    return require('./images/milestones/days-31-days.svg');
  },
  get 'days-32-days'(): Picture {
    return require('./images/milestones/days-32-days.svg');
  },
  get 'days-33-days'(): Picture {
    return require('./images/milestones/days-33-days.svg');
  },
  get 'days-34-days'(): Picture {
    return require('./images/milestones/days-34-days.svg');
  },
  get 'days-35-days'(): Picture {
    return require('./images/milestones/days-35-days.svg');
  },
  get 'days-36-days'(): Picture {
    return require('./images/milestones/days-36-days.svg');
  },
  get 'days-37-days'(): Picture {
    return require('./images/milestones/days-37-days.svg');
  },
  get 'days-38-days'(): Picture {
    return require('./images/milestones/days-38-days.svg');
  },
  get 'days-39-days'(): Picture {
    return require('./images/milestones/days-39-days.svg');
  },
  get 'days-4-days'(): Picture {
    return require('./images/milestones/days-4-days.svg');
  },
  get 'days-40-days'(): Picture {
    return require('./images/milestones/days-40-days.svg');
  },
  get 'days-41-days'(): Picture {
    return require('./images/milestones/days-41-days.svg');
  },
  get 'days-42-days'(): Picture {
    return require('./images/milestones/days-42-days.svg');
  },
  get 'days-43-days'(): Picture {
    return require('./images/milestones/days-43-days.svg');
  },
  get 'days-44-days'(): Picture {
    return require('./images/milestones/days-44-days.svg');
  },
  get 'days-45-days'(): Picture {
    return require('./images/milestones/days-45-days.svg');
  },
  get 'days-46-days'(): Picture {
    return require('./images/milestones/days-46-days.svg');
  },
  get 'days-47-days'(): Picture {
    return require('./images/milestones/days-47-days.svg');
  },
  get 'days-48-days'(): Picture {
    return require('./images/milestones/days-48-days.svg');
  },
  get 'days-49-days'(): Picture {
    return require('./images/milestones/days-49-days.svg');
  },
  get 'days-5-days'(): Picture {
    return require('./images/milestones/days-5-days.svg');
  },
  get 'days-50-days'(): Picture {
    return require('./images/milestones/days-50-days.svg');
  },
  get 'days-51-days'(): Picture {
    return require('./images/milestones/days-51-days.svg');
  },
  get 'days-52-days'(): Picture {
    return require('./images/milestones/days-52-days.svg');
  },
  get 'days-53-days'(): Picture {
    return require('./images/milestones/days-53-days.svg');
  },
  get 'days-54-days'(): Picture {
    return require('./images/milestones/days-54-days.svg');
  },
  get 'days-55-days'(): Picture {
    return require('./images/milestones/days-55-days.svg');
  },
  get 'days-56-days'(): Picture {
    return require('./images/milestones/days-56-days.svg');
  },
  get 'days-57-days'(): Picture {
    return require('./images/milestones/days-57-days.svg');
  },
  get 'days-58-days'(): Picture {
    return require('./images/milestones/days-58-days.svg');
  },
  get 'days-59-days'(): Picture {
    return require('./images/milestones/days-59-days.svg');
  },
  get 'days-6-days'(): Picture {
    return require('./images/milestones/days-6-days.svg');
  },
  get 'days-60-days'(): Picture {
    return require('./images/milestones/days-60-days.svg');
  },
  get 'days-61-days'(): Picture {
    return require('./images/milestones/days-61-days.svg');
  },
  get 'days-62-days'(): Picture {
    return require('./images/milestones/days-62-days.svg');
  },
  get 'days-63-days'(): Picture {
    return require('./images/milestones/days-63-days.svg');
  },
  get 'days-64-days'(): Picture {
    return require('./images/milestones/days-64-days.svg');
  },
  get 'days-65-days'(): Picture {
    return require('./images/milestones/days-65-days.svg');
  },
  get 'days-66-days'(): Picture {
    return require('./images/milestones/days-66-days.svg');
  },
  get 'days-67-days'(): Picture {
    return require('./images/milestones/days-67-days.svg');
  },
  get 'days-68-days'(): Picture {
    return require('./images/milestones/days-68-days.svg');
  },
  get 'days-69-days'(): Picture {
    return require('./images/milestones/days-69-days.svg');
  },
  get 'days-7-days'(): Picture {
    return require('./images/milestones/days-7-days.svg');
  },
  get 'days-70-days'(): Picture {
    return require('./images/milestones/days-70-days.svg');
  },
  get 'days-71-days'(): Picture {
    return require('./images/milestones/days-71-days.svg');
  },
  get 'days-72-days'(): Picture {
    return require('./images/milestones/days-72-days.svg');
  },
  get 'days-73-days'(): Picture {
    return require('./images/milestones/days-73-days.svg');
  },
  get 'days-74-days'(): Picture {
    return require('./images/milestones/days-74-days.svg');
  },
  get 'days-75-days'(): Picture {
    return require('./images/milestones/days-75-days.svg');
  },
  get 'days-76-days'(): Picture {
    return require('./images/milestones/days-76-days.svg');
  },
  get 'days-77-days'(): Picture {
    return require('./images/milestones/days-77-days.svg');
  },
  get 'days-78-days'(): Picture {
    return require('./images/milestones/days-78-days.svg');
  },
  get 'days-79-days'(): Picture {
    return require('./images/milestones/days-79-days.svg');
  },
  get 'days-8-days'(): Picture {
    return require('./images/milestones/days-8-days.svg');
  },
  get 'days-80-days'(): Picture {
    return require('./images/milestones/days-80-days.svg');
  },
  get 'days-81-days'(): Picture {
    return require('./images/milestones/days-81-days.svg');
  },
  get 'days-82-days'(): Picture {
    return require('./images/milestones/days-82-days.svg');
  },
  get 'days-83-days'(): Picture {
    return require('./images/milestones/days-83-days.svg');
  },
  get 'days-84-days'(): Picture {
    return require('./images/milestones/days-84-days.svg');
  },
  get 'days-85-days'(): Picture {
    return require('./images/milestones/days-85-days.svg');
  },
  get 'days-86-days'(): Picture {
    return require('./images/milestones/days-86-days.svg');
  },
  get 'days-87-days'(): Picture {
    return require('./images/milestones/days-87-days.svg');
  },
  get 'days-88-days'(): Picture {
    return require('./images/milestones/days-88-days.svg');
  },
  get 'days-89-days'(): Picture {
    return require('./images/milestones/days-89-days.svg');
  },
  get 'days-9-days'(): Picture {
    return require('./images/milestones/days-9-days.svg');
  },
  get 'days-90-days'(): Picture {
    return require('./images/milestones/days-90-days.svg');
  },
  get 'defaultProfile'(): Picture {
    return require('./images/people/babydefaulticon.svg');
  },
  get 'defaultUser'(): Picture {
    return require('./images/people/defaultuser.svg');
  },
  get 'delete'(): Picture {
    return require('./images/controls/delete.svg');
  },
  get 'dentist'(): Picture {
    return require('./images/experts/dentist.svg');
  },
  get 'diabetes'(): Picture {
    return require('./images/experts/diabetes.svg');
  },
  get 'diaper'(): Picture {
    return require('./images/moments/diaper.svg');
  },
  get 'diet'(): Picture {
    return require('./images/tabs/diet.svg');
  },
  get 'dietSelected'(): Picture {
    return require('./images/tabs/dietselected.svg');
  },
  get 'dietitian-nutritionist'(): Picture {
    return require('./images/experts/dietitian-nutritionist.svg');
  },
  get 'dirty'(): Picture {
    return require('./images/diapers/dirty.svg');
  },
  get 'documents'(): Picture {
    return require('./images/options/documents.svg');
  },
  get 'dots'(): Picture {
    return require('./images/controls/dots.svg');
  },
  get 'driving'(): Picture {
    return require('./images/moments/driving.svg');
  },
  get 'dry'(): Picture {
    return require('./images/diapers/dry.svg');
  },
  get 'dummyMemory'(): Picture {
    return require('./images/scenes/dummymemory.svg');
  },
  get 'ear-pain'(): Picture {
    return require('./images/experts/ear-pain.svg');
  },
  get 'easy'(): Picture {
    return require('./images/options/easy.svg');
  },
  get 'edit'(): Picture {
    return require('./images/controls/editicon.svg');
  },
  get 'editIcon'(): Picture {
    return require('./images/controls/editicon.svg');
  },
  get 'email'(): Picture {
    return require('./images/options/mail.svg');
  },
  get 'emergencyContact'(): Picture {
    return require('./images/options/emergencycontact.svg');
  },
  get 'empty_image'(): Picture {
    return require('./images/scenes/empty_image.svg');
  },
  get 'empty_log'(): Picture {
    return require('./images/scenes/empty_log.svg');
  },
  get 'empty_user'(): Picture {
    return require('./images/scenes/empty_user.svg');
  },
  get 'errorScreen'(): Picture {
    return require('./images/scenes/errorscreen.svg');
  },
  get 'escalationStar'(): Picture {
    return require('./images/controls/escalationstar.svg');
  },
  get 'family_history_bg'(): Picture {
    return require('./images/scenes/family_history_bg.svg');
  },
  get 'femaleGenderIcon'(): Picture {
    return require('./images/names/femalegendericon.svg');
  },
  get 'fever'(): Picture {
    return require('./images/symptoms/fever.svg');
  },
  get 'file'(): Picture {
    return require('./images/options/file.svg');
  },
  get 'filter'(): Picture {
    return require('./images/controls/filter.svg');
  },
  get 'first-moments-baptism'(): Picture {
    return require('./images/milestones/first-moments-baptism.svg');
  },
  get 'first-moments-christening'(): Picture {
    return require('./images/milestones/first-moments-christening.svg');
  },
  get 'first-moments-first-bath'(): Picture {
    return require('./images/milestones/first-moments-first-bath.svg');
  },
  get 'first-moments-first-big-kid-potty'(): Picture {
    return require('./images/milestones/first-moments-first-big-kid-potty.svg');
  },
  get 'first-moments-first-birthday'(): Picture {
    return require('./images/milestones/first-moments-first-birthday.svg');
  },
  get 'first-moments-first-crawl'(): Picture {
    return require('./images/milestones/first-moments-first-crawl.svg');
  },
  get 'first-moments-first-day-at-daycare'(): Picture {
    return require('./images/milestones/first-moments-first-day-at-daycare.svg');
  },
  get 'first-moments-first-day-at-kindergarten'(): Picture {
    return require('./images/milestones/first-moments-first-day-at-kindergarten.svg');
  },
  get 'first-moments-first-day-at-the-beach'(): Picture {
    return require('./images/milestones/first-moments-first-day-at-the-beach.svg');
  },
  get 'first-moments-first-day-home'(): Picture {
    return require('./images/milestones/first-moments-first-day-home.svg');
  },
  get 'first-moments-first-day-of-school'(): Picture {
    return require('./images/milestones/first-moments-first-day-of-school.svg');
  },
  get 'first-moments-first-dentist-visit'(): Picture {
    return require('./images/milestones/first-moments-first-dentist-visit.svg');
  },
  get 'first-moments-first-doctor-visit'(): Picture {
    return require('./images/milestones/first-moments-first-doctor-visit.svg');
  },
  get 'first-moments-first-family-photo'(): Picture {
    return require('./images/milestones/first-moments-first-family-photo.svg');
  },
  get 'first-moments-first-haircut'(): Picture {
    return require('./images/milestones/first-moments-first-haircut.svg');
  },
  get 'first-moments-first-heads-up'(): Picture {
    return require('./images/milestones/first-moments-first-heads-up.svg');
  },
  get 'first-moments-first-laughgiggling'(): Picture {
    return require('./images/milestones/first-moments-first-laughgiggling.svg');
  },
  get 'first-moments-first-mimic-sounds'(): Picture {
    return require('./images/milestones/first-moments-first-mimic-sounds.svg');
  },
  get 'first-moments-first-night-home'(): Picture {
    return require('./images/milestones/first-moments-first-night-home.svg');
  },
  get 'first-moments-first-night-in-bid-kid-bed'(): Picture {
    return require('./images/milestones/first-moments-first-night-in-bid-kid-bed.svg');
  },
  get 'first-moments-first-open-and-closes-hands'(): Picture {
    return require('./images/milestones/first-moments-first-open-and-closes-hands.svg');
  },
  get 'first-moments-first-photoshoot'(): Picture {
    return require('./images/milestones/first-moments-first-photoshoot.svg');
  },
  get 'first-moments-first-playdate'(): Picture {
    return require('./images/milestones/first-moments-first-playdate.svg');
  },
  get 'first-moments-first-pulls-up-onto-furniture'(): Picture {
    return require('./images/milestones/first-moments-first-pulls-up-onto-furniture.svg');
  },
  get 'first-moments-first-rolling-over'(): Picture {
    return require('./images/milestones/first-moments-first-rolling-over.svg');
  },
  get 'first-moments-first-self-feeding'(): Picture {
    return require('./images/milestones/first-moments-first-self-feeding.svg');
  },
  get 'first-moments-first-slept-through-the-night'(): Picture {
    return require('./images/milestones/first-moments-first-slept-through-the-night.svg');
  },
  get 'first-moments-first-smile'(): Picture {
    return require('./images/milestones/first-moments-first-smile.svg');
  },
  get 'first-moments-first-steps'(): Picture {
    return require('./images/milestones/first-moments-first-steps.svg');
  },
  get 'first-moments-first-time-drinks-from-a-cup'(): Picture {
    return require('./images/milestones/first-moments-first-time-drinks-from-a-cup.svg');
  },
  get 'first-moments-first-time-playing-their-feet'(): Picture {
    return require('./images/milestones/first-moments-first-time-playing-their-feet.svg');
  },
  get 'first-moments-first-time-saying-dada'(): Picture {
    return require('./images/milestones/first-moments-first-time-saying-dada.svg');
  },
  get 'first-moments-first-time-saying-mama'(): Picture {
    return require('./images/milestones/first-moments-first-time-saying-mama.svg');
  },
  get 'first-moments-first-time-sitting-up'(): Picture {
    return require('./images/milestones/first-moments-first-time-sitting-up.svg');
  },
  get 'first-moments-first-time-standing-up'(): Picture {
    return require('./images/milestones/first-moments-first-time-standing-up.svg');
  },
  get 'first-moments-first-time-swimming'(): Picture {
    return require('./images/milestones/first-moments-first-time-swimming.svg');
  },
  get 'first-moments-first-time-trying-solid-food'(): Picture {
    return require('./images/milestones/first-moments-first-time-trying-solid-food.svg');
  },
  get 'first-moments-first-tooth'(): Picture {
    return require('./images/milestones/first-moments-first-tooth.svg');
  },
  get 'first-moments-first-tooth-shedding'(): Picture {
    return require('./images/milestones/first-moments-first-tooth-shedding.svg');
  },
  get 'first-moments-first-toy'(): Picture {
    return require('./images/milestones/first-moments-first-toy.svg');
  },
  get 'first-moments-first-vacation'(): Picture {
    return require('./images/milestones/first-moments-first-vacation.svg');
  },
  get 'first-moments-first-word'(): Picture {
    return require('./images/milestones/first-moments-first-word.svg');
  },
  get 'first-moments-is-born'(): Picture {
    return require('./images/milestones/first-moments-is-born.svg');
  },
  get 'first-moments-kuan-pujan'(): Picture {
    return require('./images/milestones/first-moments-kuan-pujan.svg');
  },
  get 'first-moments-naming-ceremony'(): Picture {
    return require('./images/milestones/first-moments-naming-ceremony.svg');
  },
  get 'foodRecipes'(): Picture {
    return require('./images/moments/foodrecipes.svg');
  },
  get 'foodTrack'(): Picture {
    return require('./images/food/foodtrack.svg');
  },
  get 'forceUpdate'(): Picture {
    return require('./images/scenes/forceupdate.svg');
  },
  get 'general-fussiness'(): Picture {
    return require('./images/symptoms/general-fussiness.svg');
  },
  get 'generic-symptoms'(): Picture {
    return require('./images/symptoms/generic-symptoms.svg');
  },
  get 'girlName'(): Picture {
    return require('./images/names/girlname.svg');
  },
  get 'glass'(): Picture {
    return require('./images/food/glass.svg');
  },
  get 'glass_filled'(): Picture {
    return require('./images/food/glass_filled.svg');
  },
  get 'google'(): Picture {
    return require('./images/moments/google.svg');
  },
  get 'growth_alert'(): Picture {
    return require('./images/moments/growth_alert.svg');
  },
  get 'haha'(): Picture {
    return require('./images/reactions/haha.svg');
  },
  get 'happy_birthday'(): Picture {
    return require('./images/scenes/happy_birthday.svg');
  },
  get 'hard'(): Picture {
    return require('./images/options/hard.svg');
  },
  get 'headache'(): Picture {
    return require('./images/experts/headache.svg');
  },
  get 'healthNutrition'(): Picture {
    return require('./images/moments/healthnutrition.svg');
  },
  get 'health_insurance'(): Picture {
    return require('./images/papers/health_insurance.svg');
  },
  get 'heart-burn'(): Picture {
    return require('./images/experts/headache.svg');
  },
  get 'heartWithRedBg'(): Picture {
    return require('./images/controls/heartwithredbg.svg');
  },
  get 'height'(): Picture {
    return require('./images/options/height.svg');
  },
  get 'high_bp'(): Picture {
    return require('./images/experts/high_bp.svg');
  },
  get 'high_cholesterol'(): Picture {
    return require('./images/experts/high_cholesterol.svg');
  },
  get 'holidays-baisakhi'(): Picture {
    return require('./images/milestones/holidays-baisakhi.svg');
  },
  get 'holidays-basant-panchami'(): Picture {
    return require('./images/milestones/holidays-basant-panchami.svg');
  },
  get 'holidays-christmas'(): Picture {
    return require('./images/milestones/holidays-christmas.svg');
  },
  get 'holidays-diwali'(): Picture {
    return require('./images/milestones/holidays-diwali.svg');
  },
  get 'holidays-easter'(): Picture {
    return require('./images/milestones/holidays-easter.svg');
  },
  get 'holidays-eid-al-adha'(): Picture {
    return require('./images/milestones/holidays-eid-al-adha.svg');
  },
  get 'holidays-eid-al-fitr'(): Picture {
    return require('./images/milestones/holidays-eid-al-fitr.svg');
  },
  get 'holidays-fathers-day'(): Picture {
    return require('./images/milestones/holidays-fathers-day.svg');
  },
  get 'holidays-grandparents-day'(): Picture {
    return require('./images/milestones/holidays-grandparents-day.svg');
  },
  get 'holidays-halloween'(): Picture {
    return require('./images/milestones/holidays-halloween.svg');
  },
  get 'holidays-hanukkah'(): Picture {
    return require('./images/milestones/holidays-hanukkah.svg');
  },
  get 'holidays-holi'(): Picture {
    return require('./images/milestones/holidays-holi.svg');
  },
  get 'holidays-independence-day'(): Picture {
    return require('./images/milestones/holidays-independence-day.svg');
  },
  get 'holidays-kwanzaa'(): Picture {
    return require('./images/milestones/holidays-kwanzaa.svg');
  },
  get 'holidays-lohri'(): Picture {
    return require('./images/milestones/holidays-lohri.svg');
  },
  get 'holidays-makar-sankranti'(): Picture {
    return require('./images/milestones/holidays-makar-sankranti.svg');
  },
  get 'holidays-mothers-day'(): Picture {
    return require('./images/milestones/holidays-mothers-day.svg');
  },
  get 'holidays-navratri'(): Picture {
    return require('./images/milestones/holidays-navratri.svg');
  },
  get 'holidays-new-year'(): Picture {
    return require('./images/milestones/holidays-new-year.svg');
  },
  get 'holidays-onam'(): Picture {
    return require('./images/milestones/holidays-onam.svg');
  },
  get 'holidays-pongal'(): Picture {
    return require('./images/milestones/holidays-pongal.svg');
  },
  get 'holidays-rakhi'(): Picture {
    return require('./images/milestones/holidays-rakhi.svg');
  },
  get 'holidays-st-patricks-day'(): Picture {
    return require('./images/milestones/holidays-st-patricks-day.svg');
  },
  get 'holidays-thanksgiving'(): Picture {
    return require('./images/milestones/holidays-thanksgiving.svg');
  },
  get 'holidays-valentines-day'(): Picture {
    return require('./images/milestones/holidays-valentines-day.svg');
  },
  get 'home'(): Picture {
    return require('./images/tabs/home.svg');
  },
  get 'homeSelected'(): Picture {
    return require('./images/tabs/homeselected.svg');
  },
  get 'ic_bulb'(): Picture {
    return require('./images/options/ic_bulb.svg');
  },
  get 'ic_cycling'(): Picture {
    return require('./images/food/ic_cycling.svg');
  },
  get 'ic_dinner'(): Picture {
    return require('./images/food/ic_dinner.svg');
  },
  get 'ic_foodDietPlan'(): Picture {
    return require('./images/food/ic_fooddietplan.svg');
  },
  get 'ic_lunch'(): Picture {
    return require('./images/food/ic_lunch.svg');
  },
  get 'ic_morning_snacks'(): Picture {
    return require('./images/food/ic_morning_snacks.svg');
  },
  get 'ic_music_bg'(): Picture {
    return require('./images/scenes/ic_music_bg.svg');
  },
  get 'ic_running'(): Picture {
    return require('./images/food/ic_running.svg');
  },
  get 'ic_walk'(): Picture {
    return require('./images/food/ic_walk.svg');
  },
  get 'iconInsight'(): Picture {
    return require('./images/options/iconinsight.svg');
  },
  get 'icon_calories'(): Picture {
    return require('./images/food/icon_calories.svg');
  },
  get 'icon_foodItem'(): Picture {
    return require('./images/food/icon_fooditem.svg');
  },
  get 'icon_macronutrients'(): Picture {
    return require('./images/food/icon_macronutrients.svg');
  },
  get 'icon_micronutrients'(): Picture {
    return require('./images/food/icon_micronutrients.svg');
  },
  get 'icon_music'(): Picture {
    return require('./images/scenes/icon_music.svg');
  },
  get 'icon_water'(): Picture {
    return require('./images/food/icon_water.svg');
  },
  get 'imageDoc'(): Picture {
    return require('./images/papers/imagedoc.svg');
  },
  get 'increased-drooling'(): Picture {
    return require('./images/teething-symptoms/increased-drooling.svg');
  },
  get 'info_alert'(): Picture {
    return require('./images/moments/info_alert.svg');
  },
  get 'introActivities'(): Picture {
    return require('./images/scenes/introactivities.svg');
  },
  get 'introCaregiver'(): Picture {
    return require('./images/scenes/introcaregiver.svg');
  },
  get 'introFeeding'(): Picture {
    return require('./images/scenes/introfeeding.svg');
  },
  get 'introGrowth'(): Picture {
    return require('./images/scenes/introgrowth.svg');
  },
  get 'introHealth'(): Picture {
    return require('./images/scenes/introhealth.svg');
  },
  get 'introMemories'(): Picture {
    return require('./images/scenes/intromemories.svg');
  },
  get 'introReminder'(): Picture {
    return require('./images/scenes/introreminder.svg');
  },
  get 'introSleep'(): Picture {
    return require('./images/scenes/introsleep.svg');
  },
  get 'irritability-or-fussiness'(): Picture {
    return require('./images/teething-symptoms/irritability-or-fussiness.svg');
  },
  get 'kidney'(): Picture {
    return require('./images/moments/kidney.svg');
  },
  get 'left'(): Picture {
    return require('./images/statistics/left.svg');
  },
  get 'like'(): Picture {
    return require('./images/reactions/like.svg');
  },
  get 'liver'(): Picture {
    return require('./images/moments/liver.svg');
  },
  get 'location'(): Picture {
    return require('./images/options/location.svg');
  },
  get 'lock'(): Picture {
    return require('./images/controls/lock.svg');
  },
  get 'lockWithSuccessTick'(): Picture {
    return require('./images/moments/lockwithsuccesstick.svg');
  },
  get 'logo-facebook'(): Picture {
    return require('./images/options/logo-facebook.svg');
  },
  get 'logo-instagram'(): Picture {
    return require('./images/options/logo-instagram.svg');
  },
  get 'logo-twitter'(): Picture {
    return require('./images/options/logo-twitter.svg');
  },
  get 'logo-whatsapp'(): Picture {
    return require('./images/options/logo-whatsapp.svg');
  },
  get 'logo_image'(): Picture {
    return require('./images/scenes/logo_image.svg');
  },
  get 'loss-of-appetite'(): Picture {
    return require('./images/teething-symptoms/loss-of-appetite.svg');
  },
  get 'love'(): Picture {
    return require('./images/reactions/love.svg');
  },
  get 'low-energy'(): Picture {
    return require('./images/symptoms/low-energy.svg');
  },
  get 'lung_disease'(): Picture {
    return require('./images/experts/lung_disease.svg');
  },
  get 'mail'(): Picture {
    return require('./images/options/mail.svg');
  },
  get 'maleGenderIcon'(): Picture {
    return require('./images/names/malegendericon.svg');
  },
  get 'max'(): Picture {
    return require('./images/statistics/max.svg');
  },
  get 'maxTemp'(): Picture {
    return require('./images/statistics/maxtemp.svg');
  },
  get 'medical_reports'(): Picture {
    return require('./images/papers/medical_reports.svg');
  },
  get 'medicineform-capsule'(): Picture {
    return require('./images/activities/activity-medicine.svg');
  },
  get 'medicineform-cream'(): Picture {
    return require('./images/medicine-forms/medicineform-cream.svg');
  },
  get 'medicineform-default'(): Picture {
    return require('./images/medicine-forms/medicineform-default.svg');
  },
  get 'medicineform-drops'(): Picture {
    return require('./images/medicine-forms/medicineform-drops.svg');
  },
  get 'medicineform-gel'(): Picture {
    return require('./images/medicine-forms/medicineform-gel.svg');
  },
  get 'medicineform-infusion'(): Picture {
    return require('./images/medicine-forms/medicineform-infusion.svg');
  },
  get 'medicineform-inhaler'(): Picture {
    return require('./images/medicine-forms/medicineform-inhaler.svg');
  },
  get 'medicineform-injection'(): Picture {
    return require('./images/activities/activity-vaccination.svg');
  },
  get 'medicineform-kit'(): Picture {
    return require('./images/medicine-forms/medicineform-kit.svg');
  },
  get 'medicineform-liquid'(): Picture {
    return require('./images/medicine-forms/medicineform-liquid.svg');
  },
  get 'medicineform-lotion'(): Picture {
    return require('./images/medicine-forms/medicineform-lotion.svg');
  },
  get 'medicineform-ointment'(): Picture {
    return require('./images/medicine-forms/medicineform-ointment.svg');
  },
  get 'medicineform-powder'(): Picture {
    return require('./images/medicine-forms/medicineform-powder.svg');
  },
  get 'medicineform-respules'(): Picture {
    return require('./images/medicine-forms/medicineform-respules.svg');
  },
  get 'medicineform-sachet'(): Picture {
    return require('./images/medicine-forms/medicineform-sachet.svg');
  },
  get 'medicineform-soap'(): Picture {
    return require('./images/medicine-forms/medicineform-soap.svg');
  },
  get 'medicineform-solution'(): Picture {
    return require('./images/medicine-forms/medicineform-solution.svg');
  },
  get 'medicineform-spray'(): Picture {
    return require('./images/medicine-forms/medicineform-spray.svg');
  },
  get 'medicineform-strips'(): Picture {
    return require('./images/medicine-forms/medicineform-strips.svg');
  },
  get 'medicineform-suspension'(): Picture {
    return require('./images/medicine-forms/medicineform-suspension.svg');
  },
  get 'medicineform-syrup'(): Picture {
    return require('./images/medicine-forms/medicineform-syrup.svg');
  },
  get 'medicineform-tablet'(): Picture {
    return require('./images/medicine-forms/medicineform-tablet.svg');
  },
  get 'medium'(): Picture {
    return require('./images/options/medium.svg');
  },
  get 'memories'(): Picture {
    return require('./images/tabs/memories.svg');
  },
  get 'memoriesSelected'(): Picture {
    return require('./images/tabs/memoriesselected.svg');
  },
  get 'mild-fever'(): Picture {
    return require('./images/teething-symptoms/mild-fever.svg');
  },
  get 'milestone'(): Picture {
    return require('./images/tabs/milestone.svg');
  },
  get 'milestoneSelected'(): Picture {
    return require('./images/tabs/milestoneselected.svg');
  },
  get 'milestone_alert'(): Picture {
    return require('./images/moments/milestone_alert.svg');
  },
  get 'min'(): Picture {
    return require('./images/statistics/min.svg');
  },
  get 'minTemp'(): Picture {
    return require('./images/statistics/mintemp.svg');
  },
  get 'mixed'(): Picture {
    return require('./images/diapers/mixed.svg');
  },
  get 'months-1-month'(): Picture {
    return require('./images/milestones/months-1-month.svg');
  },
  get 'months-10-months'(): Picture {
    return require('./images/milestones/months-10-months.svg');
  },
  get 'months-11-months'(): Picture {
    return require('./images/milestones/months-11-months.svg');
  },
  get 'months-12-months'(): Picture {
    return require('./images/milestones/months-12-months.svg');
  },
  get 'months-13-months'(): Picture {
    return require('./images/milestones/months-13-months.svg');
  },
  get 'months-14-months'(): Picture {
    return require('./images/milestones/months-14-months.svg');
  },
  get 'months-15-months'(): Picture {
    return require('./images/milestones/months-15-months.svg');
  },
  get 'months-16-months'(): Picture {
    return require('./images/milestones/months-16-months.svg');
  },
  get 'months-17-months'(): Picture {
    return require('./images/milestones/months-17-months.svg');
  },
  get 'months-18-months'(): Picture {
    return require('./images/milestones/months-18-months.svg');
  },
  get 'months-19-months'(): Picture {
    return require('./images/milestones/months-19-months.svg');
  },
  get 'months-2-months'(): Picture {
    return require('./images/milestones/months-2-months.svg');
  },
  get 'months-20-months'(): Picture {
    return require('./images/milestones/months-20-months.svg');
  },
  get 'months-21-months'(): Picture {
    return require('./images/milestones/months-21-months.svg');
  },
  get 'months-22-months'(): Picture {
    return require('./images/milestones/months-22-months.svg');
  },
  get 'months-23-months'(): Picture {
    return require('./images/milestones/months-23-months.svg');
  },
  get 'months-24-months'(): Picture {
    return require('./images/milestones/months-24-months.svg');
  },
  get 'months-25-months'(): Picture {
    return require('./images/milestones/months-25-months.svg');
  },
  get 'months-26-months'(): Picture {
    return require('./images/milestones/months-26-months.svg');
  },
  get 'months-27-months'(): Picture {
    return require('./images/milestones/months-27-months.svg');
  },
  get 'months-28-months'(): Picture {
    return require('./images/milestones/months-28-months.svg');
  },
  get 'months-29-months'(): Picture {
    return require('./images/milestones/months-29-months.svg');
  },
  get 'months-3-months'(): Picture {
    return require('./images/milestones/months-3-months.svg');
  },
  get 'months-30-months'(): Picture {
    return require('./images/milestones/months-30-months.svg');
  },
  get 'months-31-months'(): Picture {
    return require('./images/milestones/months-31-months.svg');
  },
  get 'months-32-months'(): Picture {
    return require('./images/milestones/months-32-months.svg');
  },
  get 'months-33-months'(): Picture {
    return require('./images/milestones/months-33-months.svg');
  },
  get 'months-34-months'(): Picture {
    return require('./images/milestones/months-34-months.svg');
  },
  get 'months-35-months'(): Picture {
    return require('./images/milestones/months-35-months.svg');
  },
  get 'months-36-months'(): Picture {
    return require('./images/milestones/months-36-months.svg');
  },
  get 'months-37-months'(): Picture {
    return require('./images/milestones/months-37-months.svg');
  },
  get 'months-38-months'(): Picture {
    return require('./images/milestones/months-38-months.svg');
  },
  get 'months-39-months'(): Picture {
    return require('./images/milestones/months-39-months.svg');
  },
  get 'months-4-months'(): Picture {
    return require('./images/milestones/months-4-months.svg');
  },
  get 'months-40-months'(): Picture {
    return require('./images/milestones/months-40-months.svg');
  },
  get 'months-41-months'(): Picture {
    return require('./images/milestones/months-41-months.svg');
  },
  get 'months-42-months'(): Picture {
    return require('./images/milestones/months-42-months.svg');
  },
  get 'months-43-months'(): Picture {
    return require('./images/milestones/months-43-months.svg');
  },
  get 'months-44-months'(): Picture {
    return require('./images/milestones/months-44-months.svg');
  },
  get 'months-45-months'(): Picture {
    return require('./images/milestones/months-45-months.svg');
  },
  get 'months-46-months'(): Picture {
    return require('./images/milestones/months-46-months.svg');
  },
  get 'months-47-months'(): Picture {
    return require('./images/milestones/months-47-months.svg');
  },
  get 'months-48-months'(): Picture {
    return require('./images/milestones/months-48-months.svg');
  },
  get 'months-49-months'(): Picture {
    return require('./images/milestones/months-49-months.svg');
  },
  get 'months-5-months'(): Picture {
    return require('./images/milestones/months-5-months.svg');
  },
  get 'months-50-months'(): Picture {
    return require('./images/milestones/months-50-months.svg');
  },
  get 'months-51-months'(): Picture {
    return require('./images/milestones/months-51-months.svg');
  },
  get 'months-52-months'(): Picture {
    return require('./images/milestones/months-52-months.svg');
  },
  get 'months-53-months'(): Picture {
    return require('./images/milestones/months-53-months.svg');
  },
  get 'months-54-months'(): Picture {
    return require('./images/milestones/months-54-months.svg');
  },
  get 'months-55-months'(): Picture {
    return require('./images/milestones/months-55-months.svg');
  },
  get 'months-56-months'(): Picture {
    return require('./images/milestones/months-56-months.svg');
  },
  get 'months-57-months'(): Picture {
    return require('./images/milestones/months-57-months.svg');
  },
  get 'months-58-months'(): Picture {
    return require('./images/milestones/months-58-months.svg');
  },
  get 'months-59-months'(): Picture {
    return require('./images/milestones/months-59-months.svg');
  },
  get 'months-6-months'(): Picture {
    return require('./images/milestones/months-6-months.svg');
  },
  get 'months-60-months'(): Picture {
    return require('./images/milestones/months-60-months.svg');
  },
  get 'months-7-months'(): Picture {
    return require('./images/milestones/months-7-months.svg');
  },
  get 'months-8-months'(): Picture {
    return require('./images/milestones/months-8-months.svg');
  },
  get 'months-9-months'(): Picture {
    return require('./images/milestones/months-9-months.svg');
  },
  get 'more'(): Picture {
    return require('./images/tabs/more.svg');
  },
  get 'moreSelected'(): Picture {
    return require('./images/tabs/moreselected.svg');
  },
  get 'movement-climbs-up-and-down'(): Picture {
    return require('./images/milestones/movement-climbs-up-and-down.svg');
  },
  get 'movement-crawls'(): Picture {
    return require('./images/milestones/movement-crawls.svg');
  },
  get 'movement-jumps'(): Picture {
    return require('./images/milestones/movement-jumps.svg');
  },
  get 'movement-kicks-the-ball'(): Picture {
    return require('./images/milestones/movement-kicks-the-ball.svg');
  },
  get 'movement-lifts-head'(): Picture {
    return require('./images/milestones/movement-lifts-head.svg');
  },
  get 'movement-rolls-over'(): Picture {
    return require('./images/milestones/movement-rolls-over.svg');
  },
  get 'movement-runs'(): Picture {
    return require('./images/milestones/movement-runs.svg');
  },
  get 'movement-shakes-a-rattle'(): Picture {
    return require('./images/milestones/movement-shakes-a-rattle.svg');
  },
  get 'movement-sits-up'(): Picture {
    return require('./images/milestones/movement-sits-up.svg');
  },
  get 'movement-stands-up'(): Picture {
    return require('./images/milestones/movement-stands-up.svg');
  },
  get 'movement-teeths'(): Picture {
    return require('./images/milestones/movement-teeths.svg');
  },
  get 'movement-walks'(): Picture {
    return require('./images/milestones/movement-walks.svg');
  },
  get 'movement-walks-up-and-down-the-stairs'(): Picture {
    return require('./images/milestones/movement-walks-up-and-down-the-stairs.svg');
  },
  get 'musicIcon'(): Picture {
    return require('./images/scenes/musicicon.svg');
  },
  get 'nakshatra'(): Picture {
    return require('./images/names/nakshatra.svg');
  },
  get 'networkFailedBG'(): Picture {
    return require('./images/scenes/networkfailedbg.svg');
  },
  get 'newactivity-Cognitive'(): Picture {
    return require('./images/activity-tiles/newactivity-cognitive.svg');
  },
  get 'newactivity-Communication'(): Picture {
    return require('./images/activity-tiles/newactivity-communication.svg');
  },
  get 'newactivity-Movement'(): Picture {
    return require('./images/activity-tiles/newactivity-movement.svg');
  },
  get 'newactivity-Social'(): Picture {
    return require('./images/activity-tiles/newactivity-social.svg');
  },
  get 'newactivity-diaper'(): Picture {
    return require('./images/activity-tiles/newactivity-diaper.svg');
  },
  get 'newactivity-diaper-change'(): Picture {
    return require('./images/activity-tiles/newactivity-diaper.svg');
  },
  get 'newactivity-feeding'(): Picture {
    return require('./images/activity-tiles/newactivity-feeding.svg');
  },
  get 'newactivity-growth'(): Picture {
    return require('./images/activity-tiles/newactivity-growth.svg');
  },
  get 'newactivity-medicine'(): Picture {
    return require('./images/activity-tiles/newactivity-medicine.svg');
  },
  get 'newactivity-milestone'(): Picture {
    return require('./images/activity-tiles/newactivity-milestone.svg');
  },
  get 'newactivity-other'(): Picture {
    return require('./images/activity-tiles/newactivity-other.svg');
  },
  get 'newactivity-pumping'(): Picture {
    return require('./images/activity-tiles/newactivity-pumping.svg');
  },
  get 'newactivity-sleep'(): Picture {
    return require('./images/activity-tiles/newactivity-sleep.svg');
  },
  get 'newactivity-symptoms'(): Picture {
    return require('./images/activity-tiles/newactivity-symptoms.svg');
  },
  get 'newactivity-teething'(): Picture {
    return require('./images/activity-tiles/newactivity-teething.svg');
  },
  get 'newactivity-temperature'(): Picture {
    return require('./images/activity-tiles/newactivity-temperature.svg');
  },
  get 'newactivity-vaccination'(): Picture {
    return require('./images/activity-tiles/newactivity-vaccination.svg');
  },
  get 'newactivity-white-diaper'(): Picture {
    return require('./images/activity-white/activity-diaper-white.svg');
  },
  get 'newactivity-white-diaper-change'(): Picture {
    return require('./images/activity-white/activity-diaper-white.svg');
  },
  get 'newactivity-white-feeding'(): Picture {
    return require('./images/activity-white/activity-feeding-white.svg');
  },
  get 'newactivity-white-growth'(): Picture {
    return require('./images/activity-white/activity-growth-white.svg');
  },
  get 'newactivity-white-medicine'(): Picture {
    return require('./images/activity-white/activity-medicine-white.svg');
  },
  get 'newactivity-white-milestone'(): Picture {
    return require('./images/activity-white/activity-milestone-white.svg');
  },
  get 'newactivity-white-other'(): Picture {
    return require('./images/activity-white/activity-other-white.svg');
  },
  get 'newactivity-white-pumping'(): Picture {
    return require('./images/activity-white/activity-pumping-white.svg');
  },
  get 'newactivity-white-sleep'(): Picture {
    return require('./images/activity-white/activity-sleep-white.svg');
  },
  get 'newactivity-white-symptom'(): Picture {
    return require('./images/activity-white/newactivity-white-symptom.svg');
  },
  get 'newactivity-white-teething'(): Picture {
    return require('./images/activity-white/activity-teething-white.svg');
  },
  get 'newactivity-white-temperature'(): Picture {
    return require('./images/activity-white/activity-temperature-white.svg');
  },
  get 'newactivity-white-vaccination'(): Picture {
    return require('./images/activity-white/activity-vaccination-white.svg');
  },
  get 'next'(): Picture {
    return require('./images/controls/next.svg');
  },
  get 'next_intro'(): Picture {
    return require('./images/controls/next_intro.svg');
  },
  get 'night'(): Picture {
    return require('./images/statistics/night.svg');
  },
  get 'no'(): Picture {
    return require('./images/experts/no.svg');
  },
  get 'no-appetite'(): Picture {
    return require('./images/symptoms/no-appetite.svg');
  },
  get 'noDocuments'(): Picture {
    return require('./images/scenes/nodocuments.svg');
  },
  get 'noImage'(): Picture {
    return require('./images/scenes/noimage.svg');
  },
  get 'none'(): Picture {
    return require('./images/experts/none.svg');
  },
  get 'not_sure'(): Picture {
    return require('./images/experts/not_sure.svg');
  },
  get 'numerology'(): Picture {
    return require('./images/names/numerology.svg');
  },
  get 'obstetrics-gynecology'(): Picture {
    return require('./images/experts/obstetrics-gynecology.svg');
  },
  get 'ophthalmologists'(): Picture {
    return require('./images/experts/ophthalmologists.svg');
  },
  get 'origin'(): Picture {
    return require('./images/names/origin.svg');
  },
  get 'other'(): Picture {
    return require('./images/experts/other.svg');
  },
  get 'others'(): Picture {
    return require('./images/papers/others.svg');
  },
  get 'otorhinolaryngologist-ent'(): Picture {
    return require('./images/experts/otorhinolaryngologist-ent.svg');
  },
  get 'overweight'(): Picture {
    return require('./images/activities/activity-growth-weight.svg');
  },
  get 'parentReaction1'(): Picture {
    return require('./images/moments/parentreaction1.svg');
  },
  get 'parentReaction2'(): Picture {
    return require('./images/moments/parentreaction2.svg');
  },
  get 'parentReaction3'(): Picture {
    return require('./images/moments/parentreaction3.svg');
  },
  get 'parentReaction4'(): Picture {
    return require('./images/moments/parentreaction4.svg');
  },
  get 'parenting'(): Picture {
    return require('./images/moments/parenting.svg');
  },
  get 'pediatrician'(): Picture {
    return require('./images/experts/pediatrician.svg');
  },
  get 'phone'(): Picture {
    return require('./images/options/phone.svg');
  },
  get 'pregnancy'(): Picture {
    return require('./images/experts/obstetrics-gynecology.svg');
  },
  get 'pregnancy-12-weeks-pregnant'(): Picture {
    return require('./images/milestones/pregnancy-12-weeks-pregnant.svg');
  },
  get 'pregnancy-16-weeks-pregnant'(): Picture {
    return require('./images/milestones/pregnancy-16-weeks-pregnant.svg');
  },
  get 'pregnancy-20-weeks-pregnant'(): Picture {
    return require('./images/milestones/pregnancy-20-weeks-pregnant.svg');
  },
  get 'pregnancy-24-weeks-pregnant'(): Picture {
    return require('./images/milestones/pregnancy-24-weeks-pregnant.svg');
  },
  get 'pregnancy-28-weeks-pregnant'(): Picture {
    return require('./images/milestones/pregnancy-28-weeks-pregnant.svg');
  },
  get 'pregnancy-32-weeks-pregnant'(): Picture {
    return require('./images/milestones/pregnancy-32-weeks-pregnant.svg');
  },
  get 'pregnancy-36-weeks-pregnant'(): Picture {
    return require('./images/milestones/pregnancy-36-weeks-pregnant.svg');
  },
  get 'pregnancy-4-week-pregnant'(): Picture {
    return require('./images/milestones/pregnancy-4-week-pregnant.svg');
  },
  get 'pregnancy-40-weeks-pregnant'(): Picture {
    return require('./images/milestones/pregnancy-40-weeks-pregnant.svg');
  },
  get 'pregnancy-8-weeks-pregnant'(): Picture {
    return require('./images/milestones/pregnancy-8-weeks-pregnant.svg');
  },
  get 'pregnancy-avoiding-food'(): Picture {
    return require('./images/milestones/pregnancy-avoiding-food.svg');
  },
  get 'pregnancy-baby-shower'(): Picture {
    return require('./images/milestones/pregnancy-baby-shower.svg');
  },
  get 'pregnancy-big-announcement'(): Picture {
    return require('./images/milestones/pregnancy-big-announcement.svg');
  },
  get 'pregnancy-birth-story'(): Picture {
    return require('./images/milestones/pregnancy-birth-story.svg');
  },
  get 'pregnancy-buying-a-first-baby-item'(): Picture {
    return require('./images/milestones/pregnancy-buying-a-first-baby-item.svg');
  },
  get 'pregnancy-choosing-a-name'(): Picture {
    return require('./images/milestones/pregnancy-choosing-a-name.svg');
  },
  get 'pregnancy-craving-food'(): Picture {
    return require('./images/milestones/pregnancy-craving-food.svg');
  },
  get 'pregnancy-due-date'(): Picture {
    return require('./images/milestones/pregnancy-due-date.svg');
  },
  get 'pregnancy-end-of-first-trimester'(): Picture {
    return require('./images/milestones/pregnancy-end-of-first-trimester.svg');
  },
  get 'pregnancy-end-of-second-trimester'(): Picture {
    return require('./images/milestones/pregnancy-end-of-second-trimester.svg');
  },
  get 'pregnancy-end-of-third-trimester'(): Picture {
    return require('./images/milestones/pregnancy-end-of-third-trimester.svg');
  },
  get 'pregnancy-feeling-baby-move'(): Picture {
    return require('./images/milestones/pregnancy-feeling-baby-move.svg');
  },
  get 'pregnancy-feeling-labor-begins'(): Picture {
    return require('./images/milestones/pregnancy-feeling-labor-begins.svg');
  },
  get 'pregnancy-finding-out-the-babys-gender'(): Picture {
    return require('./images/milestones/pregnancy-finding-out-the-babys-gender.svg');
  },
  get 'pregnancy-first-heartbeat'(): Picture {
    return require('./images/milestones/pregnancy-first-heartbeat.svg');
  },
  get 'pregnancy-first-kick'(): Picture {
    return require('./images/milestones/pregnancy-first-kick.svg');
  },
  get 'pregnancy-first-time-hearing-heartbeat'(): Picture {
    return require('./images/milestones/pregnancy-first-time-hearing-heartbeat.svg');
  },
  get 'pregnancy-first-ultrasound-picture'(): Picture {
    return require('./images/milestones/pregnancy-first-ultrasound-picture.svg');
  },
  get 'pregnancy-gender-reveal-party'(): Picture {
    return require('./images/milestones/pregnancy-gender-reveal-party.svg');
  },
  get 'pregnancy-gender-test'(): Picture {
    return require('./images/milestones/pregnancy-gender-test.svg');
  },
  get 'pregnancy-morning-sickness'(): Picture {
    return require('./images/milestones/pregnancy-morning-sickness.svg');
  },
  get 'pregnancy-nursery'(): Picture {
    return require('./images/milestones/pregnancy-nursery.svg');
  },
  get 'pregnancy-packing-bag-to-the-hospital'(): Picture {
    return require('./images/milestones/pregnancy-packing-bag-to-the-hospital.svg');
  },
  get 'pregnancy-positive-pregnancy-test'(): Picture {
    return require('./images/milestones/pregnancy-positive-pregnancy-test.svg');
  },
  get 'pregnancy-someone-else-feels-the-baby-move'(): Picture {
    return require('./images/milestones/pregnancy-someone-else-feels-the-baby-move.svg');
  },
  get 'pregnancy-ultrasound'(): Picture {
    return require('./images/milestones/pregnancy-ultrasound.svg');
  },
  get 'pregnancy-visiting-a-doctor'(): Picture {
    return require('./images/milestones/pregnancy-visiting-a-doctor.svg');
  },
  get 'pregnancy-wearing-maternity-clothes'(): Picture {
    return require('./images/milestones/pregnancy-wearing-maternity-clothes.svg');
  },
  get 'prescriptions'(): Picture {
    return require('./images/papers/prescriptions.svg');
  },
  get 'pushNotification'(): Picture {
    return require('./images/options/pushnotification.svg');
  },
  get 'random'(): Picture {
    return require('./images/controls/random.svg');
  },
  get 'rash'(): Picture {
    return require('./images/symptoms/rash.svg');
  },
  get 'rasi'(): Picture {
    return require('./images/names/rasi.svg');
  },
  get 'recent_surgery'(): Picture {
    return require('./images/experts/recent_surgery.svg');
  },
  get 'referAFriend'(): Picture {
    return require('./images/scenes/referafriend.svg');
  },
  get 'religion'(): Picture {
    return require('./images/names/religion.svg');
  },
  get 'reorder_info'(): Picture {
    return require('./images/scenes/reorder_info.svg');
  },
  get 'report'(): Picture {
    return require('./images/options/report.svg');
  },
  get 'right'(): Picture {
    return require('./images/statistics/right.svg');
  },
  get 'routines-attends-class'(): Picture {
    return require('./images/milestones/routines-attends-class.svg');
  },
  get 'routines-begins-to-sort-shapes-and-colors'(): Picture {
    return require('./images/milestones/routines-begins-to-sort-shapes-and-colors.svg');
  },
  get 'routines-brushes-teeth'(): Picture {
    return require('./images/milestones/routines-brushes-teeth.svg');
  },
  get 'routines-build-blocks'(): Picture {
    return require('./images/milestones/routines-build-blocks.svg');
  },
  get 'routines-cleans'(): Picture {
    return require('./images/milestones/routines-cleans.svg');
  },
  get 'routines-counts-numbers'(): Picture {
    return require('./images/milestones/routines-counts-numbers.svg');
  },
  get 'routines-dances'(): Picture {
    return require('./images/milestones/routines-dances.svg');
  },
  get 'routines-drinks-from-a-cup'(): Picture {
    return require('./images/milestones/routines-drinks-from-a-cup.svg');
  },
  get 'routines-drinks-milk'(): Picture {
    return require('./images/milestones/routines-drinks-milk.svg');
  },
  get 'routines-eats-on-his-her-own'(): Picture {
    return require('./images/milestones/routines-eats-on-his-her-own.svg');
  },
  get 'routines-gets-haircut'(): Picture {
    return require('./images/milestones/routines-gets-haircut.svg');
  },
  get 'routines-plays-puzzles'(): Picture {
    return require('./images/milestones/routines-plays-puzzles.svg');
  },
  get 'routines-puts-on-clothes'(): Picture {
    return require('./images/milestones/routines-puts-on-clothes.svg');
  },
  get 'routines-reads-a-book'(): Picture {
    return require('./images/milestones/routines-reads-a-book.svg');
  },
  get 'routines-scribbles'(): Picture {
    return require('./images/milestones/routines-scribbles.svg');
  },
  get 'routines-sings'(): Picture {
    return require('./images/milestones/routines-sings.svg');
  },
  get 'routines-takes-a-bath'(): Picture {
    return require('./images/milestones/routines-takes-a-bath.svg');
  },
  get 'routines-takes-a-new-photo'(): Picture {
    return require('./images/milestones/routines-takes-a-new-photo.svg');
  },
  get 'routines-trims-nails'(): Picture {
    return require('./images/milestones/routines-trims-nails.svg');
  },
  get 'rubbing-the-ears-or-cheeks'(): Picture {
    return require('./images/teething-symptoms/rubbing-the-ears-or-cheeks.svg');
  },
  get 'runny-nose'(): Picture {
    return require('./images/symptoms/runny-nose.svg');
  },
  get 'sad'(): Picture {
    return require('./images/reactions/sad.svg');
  },
  get 'save_meal'(): Picture {
    return require('./images/options/save_meal.svg');
  },
  get 'schedule'(): Picture {
    return require('./images/experts/schedule.svg');
  },
  get 'screen_bg'(): Picture {
    return require('./images/scenes/screen_bg.svg');
  },
  get 'search'(): Picture {
    return require('./images/controls/search.svg');
  },
  get 'send'(): Picture {
    return require('./images/controls/send.svg');
  },
  get 'sendInvite'(): Picture {
    return require('./images/scenes/sendinvite.svg');
  },
  get 'service_not_found'(): Picture {
    return require('./images/scenes/service_not_found.svg');
  },
  get 'share'(): Picture {
    return require('./images/controls/share.svg');
  },
  get 'shareFeedback'(): Picture {
    return require('./images/options/sharefeedback.svg');
  },
  get 'share_baby_default'(): Picture {
    return require('./images/people/share_baby_default.svg');
  },
  get 'shuffle'(): Picture {
    return require('./images/controls/shuffle.svg');
  },
  get 'smoking'(): Picture {
    return require('./images/experts/smoking.svg');
  },
  get 'sore-throat'(): Picture {
    return require('./images/experts/sore-throat.svg');
  },
  get 'spit-up'(): Picture {
    return require('./images/symptoms/spit-up.svg');
  },
  get 'splash_footer'(): Picture {
    return require('./images/scenes/splash_footer.svg');
  },
  get 'squareLogo'(): Picture {
    return require('./images/scenes/squarelogo.svg');
  },
  get 'suggestFeature'(): Picture {
    return require('./images/options/ic_bulb.svg');
  },
  get 'swollen-or-tender-gums'(): Picture {
    return require('./images/teething-symptoms/swollen-or-tender-gums.svg');
  },
  get 'takePhoto'(): Picture {
    return require('./images/options/camera.svg');
  },
  get 'teeth_alert'(): Picture {
    return require('./images/moments/teeth_alert.svg');
  },
  get 'tempImg1'(): Picture {
    return require('./images/papers/tempimg1.svg');
  },
  get 'tick_star'(): Picture {
    return require('./images/controls/tick_star.svg');
  },
  get 'timeZoneClock'(): Picture {
    return require('./images/moments/timezoneclock.svg');
  },
  get 'timer'(): Picture {
    return require('./images/options/timer.svg');
  },
  get 'tooth-ache'(): Picture {
    return require('./images/experts/tooth-ache.svg');
  },
  get 'trouble-sleeping'(): Picture {
    return require('./images/teething-symptoms/trouble-sleeping.svg');
  },
  get 'underMaintenance'(): Picture {
    return require('./images/scenes/undermaintenance.svg');
  },
  get 'unisexGenderIcon'(): Picture {
    return require('./images/names/unisexgendericon.svg');
  },
  get 'unlock'(): Picture {
    return require('./images/controls/unlock.svg');
  },
  get 'upload'(): Picture {
    return require('./images/controls/upload.svg');
  },
  get 'user'(): Picture {
    return require('./images/tabs/user.svg');
  },
  get 'userDefaultIcon'(): Picture {
    return require('./images/people/userdefaulticon.svg');
  },
  get 'userSelected'(): Picture {
    return require('./images/tabs/userselected.svg');
  },
  get 'users'(): Picture {
    return require('./images/options/users.svg');
  },
  get 'vaccine'(): Picture {
    return require('./images/tabs/vaccine.svg');
  },
  get 'vaccineSelected'(): Picture {
    return require('./images/tabs/vaccineselected.svg');
  },
  get 'vomiting'(): Picture {
    return require('./images/symptoms/vomiting.svg');
  },
  get 'water_notification'(): Picture {
    return require('./images/food/water_notification.svg');
  },
  get 'watery-eyes'(): Picture {
    return require('./images/experts/blurry-eyes.svg');
  },
  get 'weight'(): Picture {
    return require('./images/options/weight.svg');
  },
  get 'welcome_img_new'(): Picture {
    return require('./images/scenes/welcome_img_new.svg');
  },
  get 'wet'(): Picture {
    return require('./images/diapers/wet.svg');
  },
  get 'wow'(): Picture {
    return require('./images/reactions/wow.svg');
  },
  get 'year_img'(): Picture {
    return require('./images/moments/year_img.svg');
  },
  get 'yes'(): Picture {
    return require('./images/experts/yes.svg');
  },
};

export type PictureKey = keyof typeof pictures;
type ImageKey = PictureKey | keyof Animations;
export type Images = Readonly<Record<PictureKey, Picture>> & Animations & { readonly [key: string]: Picture | undefined };

/** Every picture and animation by its key; a key that has none gives nothing. */
export const images = Object.defineProperties(
  { ...animations },
  Object.getOwnPropertyDescriptors(pictures),
) as unknown as Images;
