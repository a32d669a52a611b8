/*
 * Draws one banner for each development milestone in the catalogue and hands it out with its slug,
 * colour and English title. The catalogue leads: its milestones are walked in order, the slug
 * picks two recipes from a table, the category picks a colour, and both go into one SVG. A slug or
 * category without an entry stops the run with an error. The caller in main.ts collects the whole
 * sequence before its writing step, which needs the finished list, so such an error comes up
 * before that step has touched a folder.
 */
import { readCatalogues, type Wording } from '../../server/content/catalogue';
import { colors } from '../../src/foundation/palette';
import { baby, things } from '../art';
import type { Recipe } from '../compose';
import { glyph as g, own, tint } from '../recipes';
import { box, circle, picture, subject } from './drawing';

/** What heads a milestone: what the child does, and what belongs to it. The app finds it by the milestone's slug. */

const WIDTH = 342;
/**
 * With the width of 342 this puts the middle of the banner at 171, 76. The corner circles and the
 * dots in banner have fixed positions within this size, so they don't follow when either side
 * changes.
 */
const HEIGHT = 152;
/**
 * The keys have to match the category strings of the catalogue letter for letter, since they are
 * looked up as they stand. Each colour serves twice: it tints the whole banner, and main.ts stores
 * it in the index as the average colour of the picture.
 */
const COLORS: Record<string, string> = {
  Social: colors.social,
  Movement: colors.movement,
  Communication: colors.communication,
  Cognitive: colors.cognitiveColor,
};

/**
 * Makes one recipe of two heads, so that both together fill a single place in a banner. For three
 * heads the table calls things.heads itself.
 */
const pair = (first: string, second: string) => own(things.heads(first, second));
/**
 * Pose and skin take their types from the parameters of baby, so a pose that baby doesn't accept
 * fails the type check here too. The colour is fixed, which gives the children of the table the
 * same one whatever their skin. Just 'rolls-from-tummy' passes a turn, 70; for the others baby
 * gets undefined.
 */
const child = (pose: Parameters<typeof baby>[0], skin: Parameters<typeof baby>[2], turn?: number) =>
  own(baby(pose, '#7a97e0', skin, turn));
/**
 * A bare name for things.heads, not a finished recipe as g returns. Sharing it keeps the same face
 * in the pictures that use it, such as 'looks-at-your-face' and 'takes-turns-with-sounds'.
 */
const MOTHER = 'woman-medium';
/**
 * Appears beside MOTHER in 'knows-familiar-people' and 'special-name-for-parents', and with a baby
 * in 'glad-to-see-you', so a change here shows in all three.
 */
const FATHER = 'man-beard-medium-light';

/**
 * The keys have to equal the slugs of the catalogue; the ages in the comments are for readers
 * only, and the order of entries has no effect on the output. The first recipe is drawn large in
 * the middle, the second small at its upper right, so swapping them changes what the picture is
 * about. For 'lifts-head-for-a-moment' the lying child gets size 96 and the moon 44.
 */
const SUBJECTS: Record<string, [does: Recipe, withIt: Recipe]> = {
  // 1 month
  'calms-in-your-arms': [g('woman-feeding-baby-medium-light'), g('red-heart')],
  'looks-at-your-face': [pair(MOTHER, 'baby-medium'), g('sparkles')],
  'lifts-head-for-a-moment': [child('lies', 'fair'), g('crescent-moon')],
  'moves-both-sides': [child('rolls', 'brown'), g('dashing-away')],
  'startles-at-loud-sounds': [g('baby-medium-light'), g('bell')],
  'cries-to-tell-you': [g('baby-light'), g('speech-balloon')],
  'follows-with-the-eyes': [g('eyes'), g('balloon')],
  'knows-your-smell-and-voice': [g('baby-medium'), g('musical-notes')],
  // 2 months
  'smiles-back': [g('baby-medium-light'), g('smiling-face-with-smiling-eyes')],
  'glad-to-see-you': [pair('baby-light', FATHER), g('red-heart')],
  'holds-head-up-on-tummy': [child('lies', 'warm'), g('teddy-bear')],
  'opens-hands': [g('hand-with-fingers-splayed-medium-light'), g('sparkles')],
  'makes-small-sounds': [g('baby-medium'), g('musical-note')],
  'reacts-to-sounds': [g('ear-medium-light'), g('bell')],
  'watches-you-move': [g('eyes'), g('person-walking-medium')],
  'looks-at-a-toy': [g('baby-medium-dark'), own(things.rattle())],
  // 4 months
  'smiles-for-attention': [g('baby-light'), g('waving-hand-light')],
  chuckles: [g('grinning-squinting-face'), g('sparkles')],
  'steady-head': [child('sits', 'brown'), g('star')],
  'pushes-up-on-elbows': [child('lies', 'brown'), own(things.rattle())],
  'hands-to-mouth': [g('baby-medium-light'), g('raised-fist-medium-light')],
  'coos-back': [own(things.bubble('#5fae3d')), g('baby-medium')],
  'turns-to-your-voice': [g('baby-light'), g('speaking-head')],
  'opens-mouth-for-milk': [g('baby-bottle'), g('baby-medium-light')],
  'studies-own-hands': [g('open-hands-medium-light'), g('eyes')],
  // 6 months
  'knows-familiar-people': [own(things.heads(MOTHER, FATHER, 'baby-medium-light')), g('red-heart')],
  'laughs-out-loud': [g('baby-medium'), g('face-with-tears-of-joy')],
  'likes-the-mirror': [g('mirror'), g('baby-light')],
  'rolls-from-tummy': [child('rolls', 'fair', 70), g('counterclockwise-arrows-button')],
  'sits-leaning-on-hands': [child('sits', 'warm'), g('teddy-bear')],
  'takes-turns-with-sounds': [pair(MOTHER, 'baby-medium-light'), g('speech-balloon')],
  'squeals-and-raspberries': [g('face-with-tongue'), g('sweat-droplets')],
  'explores-with-the-mouth': [g('baby-medium-light'), own(things.blocks())],
  'reaches-for-toys': [child('sits', 'brown'), g('duck')],
  'shows-being-full': [g('bowl-with-spoon'), g('raised-hand-medium-light')],
  // 9 months
  'shy-with-strangers': [g('face-with-peeking-eye'), g('bust-in-silhouette')],
  'looks-when-called': [g('baby-medium'), g('megaphone')],
  'laughs-at-peekaboo': [g('see-no-evil-monkey'), g('grinning-squinting-face')],
  'sits-without-support': [child('sits', 'fair'), g('trophy')],
  'passes-from-hand-to-hand': [g('open-hands-medium'), own(things.blocks())],
  'rakes-up-food': [g('banana'), g('hand-with-fingers-splayed-medium-light')],
  'babbles-in-syllables': [own(things.bubble('#5fae3d')), g('baby-medium-light')],
  'lifts-arms-to-be-picked-up': [child('jumps', 'warm'), g('people-hugging')],
  'looks-for-dropped-things': [g('spoon'), g('eyes')],
  'bangs-things-together': [g('drum'), g('collision')],
  // 12 months
  'plays-clapping-games': [g('clapping-hands-medium-light'), g('musical-notes')],
  'has-favourite-people': [
    own(things.heads('old-woman-medium-light', 'old-man-medium', 'baby-medium')),
    g('red-heart'),
  ],
  'pulls-up-to-stand': [child('stands', 'brown'), g('chair')],
  'walks-along-furniture': [child('walks', 'fair'), g('couch-and-lamp')],
  'picks-up-with-two-fingers': [g('pinched-fingers-medium-light'), g('blueberries')],
  'waves-bye-bye': [g('waving-hand-medium-light'), g('baby-light')],
  'special-name-for-parents': [pair(MOTHER, FATHER), g('speech-balloon')],
  'understands-no': [g('woman-gesturing-no-medium'), g('fire')],
  'puts-things-in': [g('basket'), own(things.blocks())],
  'finds-hidden-things': [g('magnifying-glass-tilted-left'), g('teddy-bear')],
  // 15 months
  'shows-you-things': [g('palm-up-hand-medium-light'), g('spiral-shell')],
  'shows-affection': [g('people-hugging'), g('red-heart')],
  'claps-when-excited': [g('clapping-hands-medium'), g('party-popper')],
  'first-steps-alone': [child('walks', 'warm'), g('footprints')],
  'feeds-with-fingers': [g('strawberry'), g('baby-medium')],
  'first-words': [g('speaking-head'), g('dog-face')],
  'points-to-ask': [g('backhand-index-pointing-left-medium-light'), g('cookie')],
  'follows-word-and-gesture': [g('palm-up-hand-medium'), g('soccer-ball')],
  'uses-things-rightly': [g('telephone-receiver'), g('cup-with-straw')],
  'stacks-two-blocks': [own(things.blocks()), g('thumbs-up-medium-light')],
  // 18 months
  'explores-and-looks-back': [child('walks', 'brown'), g('eyes')],
  'points-to-share': [g('backhand-index-pointing-up-medium-light'), g('airplane')],
  'helps-with-dressing': [g('t-shirt'), g('socks')],
  'walks-alone': [child('walks', 'fair'), g('star')],
  scribbles: [g('crayon'), g('artist-palette')],
  'climbs-on-the-sofa': [g('couch-and-lamp'), child('jumps', 'warm')],
  'says-three-words': [own(things.bubble('#5fae3d')), g('cat-face')],
  'follows-one-step': [g('running-shoe'), g('speech-balloon')],
  'copies-housework': [g('broom'), g('bubbles')],
  'simple-play': [g('automobile'), own(things.blocks())],
  // 2 years
  'notices-feelings': [g('crying-face'), g('heart-hands-medium-light')],
  'reads-your-face': [pair('woman-light', 'boy-light'), g('thinking-face')],
  runs: [child('runs', 'fair'), g('dashing-away')],
  'kicks-a-ball': [g('soccer-ball'), g('leg-medium-light')],
  'eats-with-a-spoon': [g('bowl-with-spoon'), g('girl-medium')],
  'joins-two-words': [g('speech-balloon'), g('glass-of-milk')],
  'points-in-books': [g('open-book'), g('backhand-index-pointing-down-medium-light')],
  'names-body-parts': [g('nose-medium-light'), g('foot-medium-light')],
  'uses-both-hands': [g('open-hands-medium-light'), g('honey-pot')],
  'tries-buttons-and-switches': [g('light-bulb'), g('control-knobs')],
  // 2½ years
  'plays-beside-others': [pair('girl-medium', 'boy-light'), g('bucket')],
  'look-at-me': [g('girl-medium-light'), g('glowing-star')],
  'follows-routines': [g('toothbrush'), g('crescent-moon')],
  'jumps-with-both-feet': [child('jumps', 'brown'), g('cloud')],
  'twists-lids-and-knobs': [g('door'), g('counterclockwise-arrows-button')],
  'says-fifty-words': [g('speech-balloon'), g('elephant')],
  'says-i-and-me': [g('boy-medium'), g('backhand-index-pointing-left-medium')],
  pretends: [g('teapot'), g('teddy-bear')],
  'solves-small-problems': [g('light-bulb'), g('ladder')],
  'follows-two-steps': [g('running-shoe'), g('coat')],
  // 3 years
  'settles-after-goodbye': [g('waving-hand-medium'), g('backpack')],
  'joins-other-children': [own(things.heads('girl-light', 'boy-medium', 'girl-medium-dark')), g('playground-slide')],
  'puts-on-some-clothes': [g('coat'), g('scarf')],
  'strings-large-beads': [g('prayer-beads'), g('thread')],
  'has-conversations': [pair('woman-medium-light', 'girl-medium-light'), g('speech-balloon')],
  'asks-who-what-where-why': [g('red-question-mark'), g('boy-medium-light')],
  'others-understand': [g('ear-medium'), g('speech-balloon')],
  'draws-a-circle': [g('pencil'), g('blue-circle')],
  'heeds-a-warning': [g('fire'), g('raised-hand-medium')],
  // 4 years
  'pretends-to-be-somebody': [g('person-with-crown-medium-light'), g('magic-wand')],
  'comforts-others': [g('people-hugging'), g('adhesive-bandage')],
  'likes-to-help': [g('potted-plant'), g('seedling')],
  'catches-a-ball': [g('basketball'), g('open-hands-medium')],
  'pours-and-serves': [g('teapot'), g('pot-of-food')],
  'holds-crayon-with-fingers': [g('writing-hand-medium-light'), g('crayon')],
  'speaks-in-sentences': [own(things.bubble('#5fae3d')), g('girl-medium')],
  'tells-about-the-day': [g('sun-with-face'), g('speech-balloon')],
  'sings-a-rhyme': [g('microphone'), g('musical-notes')],
  'names-colours': [g('artist-palette'), g('rainbow')],
  'knows-what-comes-next': [g('open-book'), g('wolf')],
  'draws-a-person': [g('framed-picture'), g('boy-medium-light')],
  // 5 years
  'takes-turns-and-follows-rules': [g('game-die'), pair('girl-medium', 'boy-light')],
  'sings-and-dances-for-you': [g('ballet-shoes'), g('musical-notes')],
  'does-simple-chores': [g('fork-and-knife-with-plate'), g('sponge')],
  'hops-on-one-foot': [child('jumps', 'fair'), g('footprints')],
  'fastens-buttons': [g('t-shirt'), g('radio-button')],
  'tells-a-story': [g('open-book'), g('dragon-face')],
  'keeps-a-conversation-going': [pair('girl-medium-light', 'man-medium'), g('speech-balloon')],
  'enjoys-rhymes': [g('cat-face'), g('top-hat')],
  'counts-to-ten': [g('abacus'), g('keycap-10')],
  'knows-some-letters': [g('input-latin-letters'), g('pencil')],
  'talks-about-time': [g('alarm-clock'), g('sunrise')],
};

/**
 * Layers the banner from back to front, since SVG paints later shapes over earlier ones: ground,
 * dots, main subject, then the small one. With the ground later, its white disc would cover the
 * figures. The title isn't drawn, and main.ts makes no Hindi variant of these pictures.
 */
function banner([does, withIt]: [Recipe, Recipe], color: string) {
  // The two coloured circles sit near opposite corners and run past the edge, so only a part of
  // each shows. The white disc has its centre at 171, 80 and a radius of 68, so it spans y 12 to
  // 148 and stays inside the 152.
  const ground =
    box(0, 0, WIDTH, HEIGHT, tint(color, 0.2)) +
    circle(30, 140, 66, color, 0.12) +
    circle(322, 6, 54, color, 0.14) +
    circle(WIDTH / 2, HEIGHT / 2 + 4, 68, '#ffffff', 0.75);
  // Each entry is x, y and radius, two dots on either side and clear of the white disc. The const
  // assertion keeps them as tuples of three numbers for the destructuring below.
  const dots = [
    [58, 34, 5],
    [86, 84, 3.5],
    [276, 118, 6],
    [300, 84, 3],
  ] as const;
  // The main subject shares the centre of the white disc. The second one goes 70 right of the
  // middle and 30 above it, to 241, 46. The spread sets the turn on a copy, so a turn the recipe
  // already had is replaced while the table entry stays as it is.
  return picture(
    WIDTH,
    HEIGHT,
    ground +
      dots.map(([x, y, r]) => circle(x, y, r, color, 0.45)).join('') +
      subject(does, WIDTH / 2, HEIGHT / 2 + 4, 96) +
      subject({ ...withIt, turn: 8 }, WIDTH / 2 + 70, HEIGHT / 2 - 30, 44),
  );
}

/**
 * Names just the fields that are read here. A category is a plain string, so the types can't tell
 * whether COLORS knows it.
 */
type Group = { milestones: { slug: string; category: string; title: Wording }[] };

/**
 * As a generator it does nothing until it is iterated. main.ts takes the four values apart by
 * position, and as all are strings, a changed order would still pass the type check.
 */
export function* milestoneBanners(): Generator<[slug: string, svg: string, color: string, title: string]> {
  for (const { slug, category, title } of readCatalogues<Group>('milestones/development').flatMap(
    (group) => group.milestones,
  )) {
    // The lookup starts from the catalogue, so an entry of SUBJECTS whose slug no catalogue has is
    // not reached and raises no error.
    const subjects = SUBJECTS[slug];
    const color = COLORS[category];
    // One message covers both misses. If the slug does stand in SUBJECTS, the category is the one
    // that has no entry in COLORS.
    if (!subjects || !color) throw new Error(`The milestone "${slug}" has no picture`);
    // The slug becomes the file name and the key in the index, so two milestones with the same
    // slug would end up as one picture.
    yield [slug, banner(subjects, color), color, title.en];
  }
}
