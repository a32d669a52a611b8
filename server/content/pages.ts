import {
  BABY_SCREEN,
  CMS_PAGE,
  CMS_SECTION,
  type INTRO_SCREENS,
  INTRO_SCREENS_PREFIX,
  PUSH_MODULE,
} from '@contract/codes';
import type { CmsListItem, CmsPage } from '@contract/types';
import { storedPicture } from '../pictures';
import { MEALS, opens } from './banners';

type Intro = { ink: string; slides: [title: string, subTitle: string][] };

/** The slides that introduce an area before its first record. */
const INTROS: Record<(typeof INTRO_SCREENS)[number], Intro> = {
  feeding: {
    ink: '#1F6B54',
    slides: [
      ['Every feed, noted in seconds', 'Breast, bottle or solids: one hand is enough.'],
      ['The clock runs for you', 'It remembers the side and goes on while the app is closed.'],
      ['Was it enough?', 'A calm look at the week answers the question of every night.'],
    ],
  },
  sleep: {
    ink: '#504F8B',
    slides: [
      ['Start when the eyes close', 'One tap, and you may close yours too.'],
      ['Find the rhythm', 'See how naps and nights come together.'],
      ['Learn what helps', 'Note where your baby fell asleep and repeat what worked.'],
    ],
  },
  diaper: {
    ink: '#80540A',
    slides: [
      ['Two taps a change', 'Wet, dirty, mixed or dry, and you are done.'],
      ['Know what is usual', 'Colour and texture tell how your baby is doing.'],
    ],
  },
  pumping: {
    ink: '#3F5EA8',
    slides: [
      ['Sit back, we keep time', 'Each side has its own clock and its own amount.'],
      ['Always know your stash', 'Label a bottle and say where it is kept.'],
    ],
  },
  growth: {
    ink: '#3A55B4',
    slides: [
      ['Look how much you have grown', 'Weight, height and head in one place.'],
      ["A line of one's own", 'Compare with the growth standards and see that all is well.'],
    ],
  },
  medicine: {
    ink: '#17706F',
    slides: [
      ['The right dose at the right time', 'We remind you five minutes before.'],
      ['Nobody gives it twice', 'Everyone who cares sees what was given, and when.'],
    ],
  },
  milestone: {
    ink: '#A4502A',
    slides: [
      ['Small steps, big moments', 'See what babies of this age are learning.'],
      ['Every child has its own pace', 'Note it when it happens, with a photo to keep.'],
    ],
  },
  other: {
    ink: '#7D5A12',
    slides: [
      ['The good times count too', 'Baths, stories and play make up the best part of the day.'],
      ['Make it yours', 'Add whatever your family loves to do.'],
    ],
  },
  symptoms: {
    ink: '#25687F',
    slides: [
      ['Something is not right?', 'Tap what you notice while it is fresh.'],
      ['Ready for the doctor', 'Your notes answer the first questions.'],
    ],
  },
  teething: {
    ink: '#176D74',
    slides: [
      ['Here comes a tooth', 'Touch it on the chart to remember its day.'],
      ['Is it the teeth?', 'Note the signs and see what belongs together.'],
    ],
  },
  temperature: {
    ink: '#B03A3A',
    slides: [
      ['Is it a fever?', 'See at a glance whether it rises or falls.'],
      ['Rest until the next look', 'We tell you when it is time to measure again.'],
    ],
  },
  vaccination: {
    ink: '#7A44AD',
    slides: [
      ['The schedule of your country', 'Every vaccine, with the month when it is due.'],
      ['No date slips by', 'Tick off what was given and plan the next visit.'],
    ],
  },
  routine: {
    ink: '#80540A',
    slides: [
      ['A day with a rhythm', 'Plan meals, naps and play once, and follow along.'],
      ['It ticks itself off', 'Log what you do, and the plan keeps up.'],
    ],
  },
  'ask-an-expert': {
    ink: '#5A45B0',
    slides: [
      ['Ask a real doctor', 'Write your question and add a photo.'],
      ['Answers that stay', 'Read them again whenever you need them.'],
    ],
  },
};

const intros = Object.entries(INTROS).map(
  ([name, { ink, slides }]): CmsPage => ({
    slug: INTRO_SCREENS_PREFIX + name,
    sections: slides.map(([title, subTitle], index) => ({
      title,
      subTitle,
      image: storedPicture(`slides/${name}-${index + 1}`),
      metadata: {
        ctaText: index === slides.length - 1 ? "Let's start" : 'Next',
        ctaTextColor: '#FFFFFF',
        ctaButtonBackground: ink,
      },
    })),
  }),
);

const highFever: CmsPage = {
  slug: CMS_PAGE.HIGH_FEVER,
  title: 'High fever',
  content: `<h2>What to do now</h2>
<p>A high temperature is how the body fights an infection. How your child behaves matters more than the number.</p>
<h3>Call a doctor at once when your child</h3>
<ul><li>is younger than three months</li><li>is hard to wake, limp or confused</li><li>breathes fast or with effort</li>
<li>has a stiff neck, a seizure, or a rash that doesn't fade when pressed</li><li>drinks nothing or has no wet diaper for eight hours</li>
<li>has had the fever for more than two days</li></ul>
<h3>Until then</h3>
<ul><li>Offer small amounts to drink, often.</li><li>Dress your child lightly and let it rest.</li>
<li>Measure again after an hour.</li><li>Give medicine only in the dose that your doctor named for the weight.</li></ul>
<p>This is general advice and doesn't replace a doctor.</p>`,
  sections: [],
};

type Press = ReturnType<typeof opens>;
const offer = (picture: string, title: string, subTitle: string, cta: string, press: Press): CmsListItem => ({
  image: storedPicture(`pages/${picture}`),
  title,
  subTitle,
  metadata: { cta, ...press },
});
const tile = (picture: string, press: Press): CmsListItem => ({
  image: storedPicture(`pages/${picture}`),
  metadata: press,
});

const EXPERT = opens(PUSH_MODULE.ASK_AN_EXPERT);
const DOCUMENTS = opens(PUSH_MODULE.DOCUMENTS);
const ASSISTANT = opens(PUSH_MODULE.ASSISTANT);

const getMore: CmsPage = {
  slug: CMS_PAGE.DASHBOARD_GET_MORE,
  sections: [
    {
      slug: CMS_SECTION.FIRST,
      title: 'Here when you need us',
      subTitle: 'Three things worth setting up today',
      listItems: [
        offer('more-expert', 'Ask a doctor', 'Write your question and add a photo.', 'Ask now', EXPERT),
        offer(
          'more-emergency',
          'Ready for emergencies',
          'Numbers and allergies on one card, for everyone who cares for your baby.',
          'Fill in the card',
          opens(PUSH_MODULE.EMERGENCY_INFORMATION),
        ),
        offer(
          'more-family',
          'Care together',
          'Invite your partner or grandma. Everybody sees the latest feed.',
          'Invite',
          opens(PUSH_MODULE.BABY, { screen: BABY_SCREEN.FAMILY_CAREGIVER }),
        ),
      ],
    },
    {
      slug: CMS_SECTION.SECOND,
      title: 'There is more to discover',
      // The place in the list decides the size: 0, 3 and 8 fill the width, 1 and 2 share it, 4 to 7 are small.
      listItems: [
        tile('more-guide', opens(PUSH_MODULE.PARENTING_GUIDE)),
        tile('more-names', opens(PUSH_MODULE.BABY_NAMES)),
        tile('more-meals', MEALS),
        tile('more-routine', opens(PUSH_MODULE.ROUTINE)),
        tile('more-allergies', opens(PUSH_MODULE.ALLERGY)),
        tile('more-conditions', opens(PUSH_MODULE.MEDICAL_HISTORY)),
        tile('more-documents', DOCUMENTS),
        tile('more-articles', opens(PUSH_MODULE.ARTICLE)),
        tile('more-kivo', ASSISTANT),
      ],
    },
    { slug: CMS_SECTION.THIRD, image: storedPicture('pages/more-closing') },
  ],
};

const expertGetMore: CmsPage = {
  slug: CMS_PAGE.ASK_AN_EXPERT_GET_MORE,
  sections: [
    {
      slug: CMS_SECTION.FIRST,
      title: 'Good questions, good answers',
      subTitle: 'What helps the doctor to help you',
      listItems: [
        offer(
          'expert-documents',
          'Reports at hand',
          'Keep them here and add them to a question.',
          'Documents',
          DOCUMENTS,
        ),
        {
          image: storedPicture('pages/expert-photo'),
          title: 'A photo says it faster',
          subTitle: 'Take it by daylight, once from near and once from further away.',
        },
        offer('expert-kivo', 'Just a small question?', 'Kivo answers at once, at any hour.', 'Ask Kivo', ASSISTANT),
      ],
    },
  ],
};

/** Pages that the app draws by itself, found by their slug. */
export const pages: CmsPage[] = [...intros, highFever, getMore, expertGetMore];
