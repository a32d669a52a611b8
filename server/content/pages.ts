import { CMS_PAGE, type INTRO_SCREENS, INTRO_SCREENS_PREFIX } from '@contract/codes';
import type { CmsPage } from '@contract/types';
import { picture } from '../pictures';

type Slide = [title: string, subTitle: string, glyph: string];
type Intro = { ink: string; colors: [string, string]; slides: Slide[] };

/** The slides that introduce an area before its first record. */
const INTROS: Record<(typeof INTRO_SCREENS)[number], Intro> = {
  feeding: {
    ink: '#A4452A',
    colors: ['#FFE9DC', '#FFFFFF'],
    slides: [
      ['Every feed, noted in seconds', 'Breast, bottle or solids: one hand is enough.', 'baby-bottle'],
      ['A timer for both sides', 'It runs on while the app is closed.', 'stopwatch'],
      ['See how much was enough', 'Days and weeks in one quiet chart.', 'bar-chart'],
    ],
  },
  sleep: {
    ink: '#4B3FA0',
    colors: ['#E6E2FF', '#FFFFFF'],
    slides: [
      ['Nights become clearer', 'Start the timer when the eyes close.', 'sleeping-face'],
      ['Find the rhythm', 'Naps and nights side by side.', 'crescent-moon'],
    ],
  },
  diaper: {
    ink: '#1F6B54',
    colors: ['#DFF5EC', '#FFFFFF'],
    slides: [
      ['Two taps a change', 'Wet, dirty, mixed or dry.', 'baby'],
      ['Notice changes early', 'Colour and texture tell a lot.', 'magnifying-glass-tilted-left'],
    ],
  },
  pumping: {
    ink: '#97335F',
    colors: ['#FFE4EC', '#FFFFFF'],
    slides: [
      ['Pump and forget the clock', 'The timer keeps both sides apart.', 'stopwatch'],
      ['Know your stash', 'Label each bottle and where it is kept.', 'ice'],
    ],
  },
  growth: {
    ink: '#1F6B54',
    colors: ['#DFF5EC', '#FFFFFF'],
    slides: [
      ['Growing, line by line', 'Weight, height and head in one place.', 'seedling'],
      ['In good company', 'Compare with the growth standards of the WHO.', 'chart-increasing'],
    ],
  },
  medicine: {
    ink: '#1D5F8A',
    colors: ['#E0F0FF', '#FFFFFF'],
    slides: [
      ['The right dose at the right time', 'We remind you five minutes before.', 'pill'],
      ['Everybody knows', 'Who gave what, and when.', 'people-hugging'],
    ],
  },
  milestone: {
    ink: '#8A5A00',
    colors: ['#FFF3D1', '#FFFFFF'],
    slides: [
      ['Small steps, big moments', 'See what comes next at this age.', 'trophy'],
      ['Every child has its own pace', 'Note it when it happens, with a photo.', 'camera'],
    ],
  },
  other: {
    ink: '#4B3FA0',
    colors: ['#E6E2FF', '#FFFFFF'],
    slides: [
      ['Play, bath and stories', 'Keep track of the good times too.', 'teddy-bear'],
      ['Make it yours', 'Add activities of your own.', 'sparkles'],
    ],
  },
  symptoms: {
    ink: '#97335F',
    colors: ['#FFE4EC', '#FFFFFF'],
    slides: [
      ['Not feeling well?', 'Note the symptoms while they are fresh.', 'face-with-thermometer'],
      ['Ready for the doctor', 'Your notes answer the first questions.', 'stethoscope'],
    ],
  },
  teething: {
    ink: '#1D5F8A',
    colors: ['#E0F0FF', '#FFFFFF'],
    slides: [
      ['Here comes a tooth', 'Touch it on the chart to note its day.', 'tooth'],
      ['What helps', 'See which signs belong to teething.', 'light-bulb'],
    ],
  },
  temperature: {
    ink: '#A4452A',
    colors: ['#FFE9DC', '#FFFFFF'],
    slides: [
      ['Is it a fever?', 'Note the temperature and see where it goes.', 'thermometer'],
      ['Measure again', 'We remind you when it is time.', 'alarm-clock'],
    ],
  },
  vaccination: {
    ink: '#1D5F8A',
    colors: ['#E0F0FF', '#FFFFFF'],
    slides: [
      ["Your country's schedule", 'Every dose with its month.', 'syringe'],
      ['Nothing is missed', 'Tick off what was given and plan the next.', 'check-mark-button'],
    ],
  },
  routine: {
    ink: '#8A5A00',
    colors: ['#FFF3D1', '#FFFFFF'],
    slides: [
      ['A day with a rhythm', 'Plan meals, naps and play.', 'sun'],
      ['Ticked off by itself', 'Log the activity and the plan follows.', 'check-mark-button'],
    ],
  },
  'ask-an-expert': {
    ink: '#1F6B54',
    colors: ['#DFF5EC', '#FFFFFF'],
    slides: [
      ['Ask a doctor', 'Write your question, add a photo.', 'health-worker'],
      ['Answers you can keep', 'The conversation stays with you.', 'speech-balloon'],
    ],
  },
};

const intros: CmsPage[] = Object.entries(INTROS).map(([name, { ink, colors, slides }]) => ({
  slug: INTRO_SCREENS_PREFIX + name,
  sections: slides.map(([title, subTitle, glyph], index) => ({
    title,
    subTitle,
    image: picture({ glyph, colors, width: 780, height: 1688 }),
    metadata: {
      ctaText: index === slides.length - 1 ? 'Get started' : 'Next',
      ctaTextColor: '#FFFFFF',
      ctaButtonBackground: ink,
    },
  })),
}));

const highFever: CmsPage = {
  slug: CMS_PAGE.HIGH_FEVER,
  title: 'High fever',
  content: `<h2>What to do now</h2>
<p>A high temperature is how the body fights an infection. How your child behaves matters more than the number.</p>
<h3>Call a doctor at once when your child</h3>
<ul><li>is younger than three months</li><li>is hard to wake, limp or confused</li><li>breathes fast or with effort</li>
<li>has a stiff neck, a seizure, or a rash that doesn't fade when pressed</li><li>drinks nothing or has no wet nappy for eight hours</li>
<li>has had the fever for more than two days</li></ul>
<h3>Until then</h3>
<ul><li>Offer small amounts to drink, often.</li><li>Dress your child lightly and let it rest.</li>
<li>Measure again after an hour.</li><li>Give medicine only in the dose that your doctor named for the weight.</li></ul>
<p>This is general advice and doesn't replace a doctor.</p>`,
  sections: [],
};

/** Pages that the app draws by itself, found by their slug. A new one is a line here. */
export const pages: CmsPage[] = [...intros, highFever];
