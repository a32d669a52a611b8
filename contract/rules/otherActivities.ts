type Kind = { name: [english: string, hindi: string]; tracks: 'duration' | 'amount' };

/** Activities that need no form of their own, in the order in which a baby gets them. Families make up more. */
export const OTHER_ACTIVITIES = {
  'bath-time': { name: ['Bath time', 'नहाना'], tracks: 'duration' },
  'tummy-time': { name: ['Tummy time', 'पेट के बल खेल'], tracks: 'duration' },
  crawling: { name: ['Crawling', 'घुटनों चलना'], tracks: 'duration' },
  'story-time': { name: ['Story time', 'कहानी'], tracks: 'duration' },
  'screen-time': { name: ['Screen time', 'स्क्रीन टाइम'], tracks: 'duration' },
  'play-time': { name: ['Play time', 'खेल'], tracks: 'duration' },
  'indoor-play': { name: ['Indoor play', 'घर में खेलना'], tracks: 'duration' },
  'outdoor-play': { name: ['Outdoor play', 'बाहर खेलना'], tracks: 'duration' },
  'drink-water': { name: ['Drink water', 'पानी पीना'], tracks: 'amount' },
} satisfies Record<string, Kind>;
export type OtherActivity = keyof typeof OTHER_ACTIVITIES;
