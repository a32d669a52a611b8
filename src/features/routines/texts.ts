import type { Texts } from '@/foundation/texts';

export const texts: Texts = {
  'activity.activityType': ['What', 'क्या'],
  'activity.subActivityType': ['Which one', 'कौन-सा'],
  'babySchedule.EndDateLessThanStartDate': ['The last day comes before the first.', 'आखिरी दिन पहले दिन से पहले का है।'],
  'babySchedule.afternoon': ['Afternoon', 'दोपहर'],
  'babySchedule.countDone': ['{done} of {all} done', '{all} में से {done} हो गए'],
  'babySchedule.createRoutineAllowsYouTo': [
    'Two or three fixed points are enough to begin with, such as the bath and bedtime.',
    'शुरू में दो-तीन तय समय काफ़ी हैं, जैसे नहाना और सोना।',
  ],
  'babySchedule.deleteAllRoutine': ['End after {date}', '{date} के बाद बंद करें'],
  'babySchedule.deleteThisRoutine': ['Delete from all days', 'सभी दिनों से हटाएँ'],
  'babySchedule.done': ['Done', 'हो गया'],
  'babySchedule.dontHaveAnyRoutine': ['No routine for {babyName} on this day', '{babyName} की इस दिन कोई दिनचर्या नहीं'],
  'babySchedule.end': ['End it', 'बंद करें'],
  'babySchedule.evening': ['Evening', 'शाम'],
  'babySchedule.gapBefore': ['{time} free', '{time} खाली'],
  'babySchedule.log': ['Log', 'दर्ज करें'],
  'babySchedule.morning': ['Morning', 'सुबह'],
  'babySchedule.night': ['Night', 'रात'],
  'babySchedule.ofDay': ["{babyName}'s routine, {day}", '{babyName} की दिनचर्या, {day}'],
  'babySchedule.remove': ['Remove {title}', '{title} हटाएँ'],
  'babySchedule.save': ['Add to the routine', 'दिनचर्या में जोड़ें'],
  'babySchedule.whoRemoves': [
    'What somebody else has added can be removed by them or the main parent.',
    'किसी और की जोड़ी हुई चीज़ वही या मुख्य पेरेंट हटा सकते हैं।',
  ],
  'babySchedule.titleAt': ['{title} at {time}', '{time} पर {title}'],
};
