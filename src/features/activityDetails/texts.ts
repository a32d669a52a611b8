import type { Texts } from '@/foundation/texts';

/** What figures are called, below them. */
const figures = {
  'activity.activityCommon.average': ['Average', 'औसत'],
  'activity.activityCommon.averageSide': ['Average per side', 'हर तरफ़ का औसत'],
  'activity.activityCommon.avgDuration': ['Average length', 'औसत समय'],
  'activity.activityCommon.avgInterval': ['Average gap', 'औसत अंतर'],
  'activity.activityCommon.count': ['Readings', 'कितनी बार'],
  'activity.activityCommon.day': ['Day', 'दिन'],
  'activity.activityCommon.howOften': ['How often', 'कितनी बार'],
  'activity.activityCommon.left': ['Left', 'बायाँ'],
  'activity.activityCommon.leastOfDay': ['Least in a day', 'एक दिन में सबसे कम'],
  'activity.activityCommon.max': ['Most', 'सबसे ज़्यादा'],
  'activity.activityCommon.maxTemp': ['Highest', 'सबसे ज़्यादा'],
  'activity.activityCommon.min': ['Least', 'सबसे कम'],
  'activity.activityCommon.minTemp': ['Lowest', 'सबसे कम'],
  'activity.activityCommon.mostOfDay': ['Most in a day', 'एक दिन में सबसे ज़्यादा'],
  'activity.activityCommon.night': ['Night', 'रात'],
  'activity.activityCommon.right': ['Right', 'दायाँ'],
  'activity.activityCommon.sessions': ['Sessions', 'कितनी बार'],
  'activity.activityCommon.total': ['In all', 'कुल'],
} satisfies Texts;

export type FigureName = keyof typeof figures extends `activity.activityCommon.${infer Name}` ? Name : never;

export const texts: Texts = {
  ...figures,
  'activity.activityCommon.awakeFor': ['awake', 'जागते हुए'],
  'activity.highestAndLowest': ['Highest and lowest', 'सबसे ज़्यादा और सबसे कम'],
  'activity.highestAndLowestMean': ['Highest and lowest average', 'सबसे ज़्यादा और सबसे कम औसत'],
  'activity.activityCommon.percentile': ['percentile', 'पर्सेंटाइल'],
  'activity.activityCommon.times_one': ['{count} time', '{count} बार'],
  'activity.activityCommon.times_other': ['{count} times', '{count} बार'],
  'activity.amountIn': ['Amount in {unit}', 'मात्रा ({unit})'],
  'activity.entries_one': ['{count} entry', '{count} एंट्री'],
  'activity.entries_other': ['{count} entries', '{count} एंट्री'],
  'activity.inAll': ['{amount} in all', 'कुल {amount}'],
  'activity.meanOfDay': ['Average of each day', 'हर दिन का औसत'],
  'activity.nothingThen': ['{date}: no {activityName} logged', '{activityName}: कोई एंट्री नहीं ({date})'],
  'activity.nothingYet': ['No {activityName} logged yet', '{activityName}: अभी कोई एंट्री नहीं'],
  'activity.subtitleAddActivity': [
    "What you log shows here, so that you see {babyName}'s rhythm.",
    'जो भी दर्ज होगा, यहाँ दिखेगा, ताकि {babyName} की दिनचर्या समझ आए।',
  ],
  'activity.timeOfDay': ['Time of day', 'दिन का समय'],
  'activity.titleAddActivity': ['Log {activityName}', '{activityName} दर्ज करें'],
  'activity.totalOfDay': ['Total of each day', 'हर दिन का कुल'],
  'enum.analyticsOptionList.daily': ['Daily', 'दिन'],
  'enum.analyticsOptionList.interval': ['Interval', 'अंतर'],
  'enum.analyticsOptionList.monthly': ['Monthly', 'महीना'],
  'enum.analyticsOptionList.weekly': ['Weekly', 'हफ़्ता'],
  'teething.summary': ['Summary', 'कुल मिलाकर'],
};
