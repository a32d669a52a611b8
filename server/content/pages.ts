/*
 * Builds, for each language, the pages that are found by slug: slides that introduce an area,
 * advice, and two pages of offers. Texts are pairs, English first and Hindi second. piecesIn ties
 * the choice of text and picture to one language, and the builders take these pieces instead of a
 * language, so a page can't mix the two. pagesIn joins what they return into one list. This
 * happens once, while the module loads: nothing is translated when a page is asked for, and a
 * changed text shows only after the module is loaded again.
 */
import {
  BABY_SCREEN,
  CMS_PAGE,
  CMS_SECTION,
  INTRO_SCREENS_PREFIX,
  type Introduced,
  PUSH_MODULE,
} from '@contract/codes';
import type { CmsListItem, CmsPage } from '@contract/content';
import { storedPicture } from '../files/pictures';
import { type Language, say, type Text } from '../foundation/refusals';
import { ADVICE } from './advice';
import { MEALS, opens } from './banners';

/**
 * The ink is the ground of the button on every slide of an area, with white letters on it, so it
 * has to be dark enough for them to be read. Slides are shown in the order of the array, and their
 * place in it also decides which picture they get and what their button says.
 */
type Intro = { ink: string; slides: [title: Text, subTitle: Text][] };

/** The slides that introduce an area before its first record. */
const INTROS: Record<Introduced, Intro> = {
  feeding: {
    ink: '#1F6B54',
    slides: [
      [
        ['Every feed, noted in seconds', 'दूध और खाना, कुछ सेकंड में दर्ज'],
        ['Breast, bottle or solids: one hand is enough.', 'स्तनपान, बोतल या ठोस आहार: एक हाथ काफ़ी है।'],
      ],
      [
        ['The clock runs for you', 'घड़ी आपके लिए चलती है'],
        [
          'It remembers the side and goes on while the app is closed.',
          'उसे याद रहता है कि किस ओर से पिलाया, और ऐप बंद होने पर भी वह चलती है।',
        ],
      ],
      [
        ['Was it enough?', 'क्या पेट भरा होगा?'],
        [
          'A calm look at the week answers the question of every night.',
          'पूरे हफ़्ते को एक नज़र देखें, हर रात के इस सवाल का जवाब मिल जाएगा।',
        ],
      ],
    ],
  },
  sleep: {
    ink: '#504F8B',
    slides: [
      [
        ['Start when the eyes close', 'आँखें बंद होते ही शुरू करें'],
        ['One tap, and you may close yours too.', 'एक बार टैप करें, फिर आप भी आँखें बंद कर लें।'],
      ],
      [
        ['Find the rhythm', 'नींद का समय पहचानें'],
        ['See how naps and nights come together.', 'देखें कि दिन की झपकी और रात की नींद कैसे साथ चलती हैं।'],
      ],
      [
        ['Learn what helps', 'जानें कि क्या काम आता है'],
        [
          'Note where your baby fell asleep and repeat what worked.',
          'लिख लें कि बच्चा कहाँ सोया, और जो काम आया उसे दोहराएँ।',
        ],
      ],
    ],
  },
  diaper: {
    ink: '#80540A',
    slides: [
      [
        ['Two taps a change', 'हर डायपर, बस दो बार टैप करें'],
        ['Wet, dirty, mixed or dry, and you are done.', 'गीला, गंदा, दोनों या सूखा, और हो गया।'],
      ],
      [
        ['Know what is usual', 'जानें कि क्या नॉर्मल है'],
        ['Colour and texture tell how your baby is doing.', 'रंग और बनावट बताते हैं कि बच्चा कैसा है।'],
      ],
    ],
  },
  pumping: {
    ink: '#3F5EA8',
    slides: [
      [
        ['Sit back, we keep time', 'आराम से बैठें, समय हम देखेंगे'],
        ['Each side has its own clock and its own amount.', 'हर ओर की अपनी घड़ी और अपनी मात्रा।'],
      ],
      [
        ['Always know your stash', 'कितना दूध रखा है, हमेशा पता रहे'],
        ['Label a bottle and say where it is kept.', 'बोतल को नाम दें और लिखें कि वह कहाँ रखी है।'],
      ],
    ],
  },
  growth: {
    ink: '#3A55B4',
    slides: [
      [
        ['Look how much you have grown', 'देखो, कितने बड़े हो गए'],
        ['Weight, height and head in one place.', 'वज़न, लंबाई और सिर का घेरा एक जगह।'],
      ],
      [
        ["A line of one's own", 'हर बच्चे की अपनी रेखा'],
        ['Compare with the growth standards and see that all is well.', 'विकास के मानकों से मिलाएँ और देखें कि सब ठीक है।'],
      ],
    ],
  },
  medicine: {
    ink: '#17706F',
    slides: [
      [
        ['The right dose at the right time', 'सही खुराक, सही समय पर'],
        ['Plan it once, and see each day what is due.', 'एक बार प्लान बनाएँ, और हर दिन देखें कि क्या देना है।'],
      ],
      [
        ['Nobody gives it twice', 'कोई दोबारा नहीं देगा'],
        ['Everyone who cares sees what was given, and when.', 'देखभाल करने वाले सभी को दिखता है कि क्या दिया गया और कब।'],
      ],
    ],
  },
  milestone: {
    ink: '#A4502A',
    slides: [
      [
        ['Small steps, big moments', 'छोटे कदम, बड़े पल'],
        ['See what babies of this age are learning.', 'देखें कि इस उम्र के बच्चे क्या सीख रहे हैं।'],
      ],
      [
        ['Every child has its own pace', 'हर बच्चे की अपनी रफ़्तार'],
        ['Note it when it happens, with a photo to keep.', 'जब हो तब लिख लें, साथ में यादगार फ़ोटो।'],
      ],
    ],
  },
  other: {
    ink: '#7D5A12',
    slides: [
      [
        ['The good times count too', 'अच्छे पल भी मायने रखते हैं'],
        ['Baths, stories and play make up the best part of the day.', 'नहाना, कहानी और खेल: दिन का सबसे अच्छा हिस्सा।'],
      ],
      [
        ['Make it yours', 'इसे अपना बनाएँ'],
        ['Add whatever your family loves to do.', 'जो भी आपके परिवार को पसंद हो, जोड़ें।'],
      ],
    ],
  },
  symptoms: {
    ink: '#25687F',
    slides: [
      [
        ['Something is not right?', 'कुछ ठीक नहीं लग रहा?'],
        ['Tap what you notice while it is fresh.', 'जो दिखे, उस पर टैप करके तुरंत दर्ज करें।'],
      ],
      [
        ['Ready for the doctor', 'डॉक्टर के लिए तैयार'],
        ['Your notes answer the first questions.', 'आपके नोट पहले सवालों के जवाब दे देते हैं।'],
      ],
    ],
  },
  teething: {
    ink: '#176D74',
    slides: [
      [
        ['Here comes a tooth', 'नया दाँत आ गया'],
        ['Touch it on the chart to remember its day.', 'चार्ट पर उसे छुएँ, तारीख याद रहेगी।'],
      ],
      [
        ['Is it the teeth?', 'क्या यह दाँतों की वजह से है?'],
        ['Note the signs and see what belongs together.', 'लक्षण लिखें और देखें कि क्या आपस में जुड़ा है।'],
      ],
    ],
  },
  temperature: {
    ink: '#B03A3A',
    slides: [
      [
        ['Is it a fever?', 'क्या बुखार है?'],
        ['See at a glance whether it rises or falls.', 'एक नज़र में देखें कि बढ़ रहा है या उतर रहा है।'],
      ],
      [
        ['Rest until the next look', 'अगली बार तक आराम करें'],
        ['We tell you when it is time to measure again.', 'फिर नापने का समय होने पर हम बता देंगे।'],
      ],
    ],
  },
  vaccination: {
    ink: '#7A44AD',
    slides: [
      [
        ['The schedule of your country', 'आपके देश की टीका सूची'],
        ['Every vaccine, with the month when it is due.', 'हर टीका, और वह किस महीने लगना है।'],
      ],
      [
        ['No date slips by', 'कोई तारीख न छूटे'],
        ['Tick off what was given and plan the next visit.', 'जो लग गया उस पर निशान लगाएँ और अगली तारीख तय करें।'],
      ],
    ],
  },
  routine: {
    ink: '#80540A',
    slides: [
      [
        ['A day with a rhythm', 'एक सुलझा हुआ दिन'],
        ['Plan meals, naps and play once, and follow along.', 'खाना, नींद और खेल एक बार तय करें, फिर उसी पर चलें।'],
      ],
      [
        ['Tick it off as you go', 'जो हो जाए, उस पर निशान'],
        ['Tap something in the plan to log it.', 'दिनचर्या में किसी चीज़ पर टैप करें और उसे दर्ज करें।'],
      ],
    ],
  },
  'ask-an-expert': {
    ink: '#5A45B0',
    slides: [
      [
        ['Ask a real doctor', 'असली डॉक्टर से पूछें'],
        ['Write your question and add a photo.', 'अपना सवाल लिखें और फ़ोटो जोड़ें।'],
      ],
      [
        ['Answers that stay', 'जवाब जो साथ रहते हैं'],
        ['Read them again whenever you need them.', 'जब भी ज़रूरत हो, फिर से पढ़ें।'],
      ],
    ],
  },
};

/**
 * Taken from opens itself, so that offers and tiles follow whatever it returns without a second
 * definition to keep in step.
 */
type Press = ReturnType<typeof opens>;

/** What pages are made of, in one language. */
function piecesIn(language: Language) {
  // Everything below that turns a pair into words goes through this, which is why the builders
  // never name a language themselves.
  const t = (text: Text) => say(text, language);
  // The language goes along with the name of the picture, so pictures are settled for each
  // language just as texts are, and the two lists don't share them.
  const art = (name: string) => storedPicture(name, language);
  return {
    t,
    art,
    // A card with words and a button. What the button opens is spread into the metadata beside its
    // label, and comes after it: a key "cta" in the press would replace the label. The picture is
    // named without its folder, so "more-emergency" is looked up as "pages/more-emergency".
    offer: (picture: string, title: Text, subTitle: Text, cta: Text, press: Press): CmsListItem => ({
      image: art(`pages/${picture}`),
      title: t(title),
      subTitle: t(subTitle),
      metadata: { cta: t(cta), ...press },
    }),
    // A tile has no title and no label for a button, so its picture has to say by itself where it
    // leads. Its metadata is the press alone.
    tile: (picture: string, press: Press): CmsListItem => ({ image: art(`pages/${picture}`), metadata: press }),
  };
}
/**
 * The builders are typed by what piecesIn returns: a helper added there is at hand in all of them.
 */
type Pieces = ReturnType<typeof piecesIn>;

/**
 * One page for each area, in the order of INTROS, with the key of the area after the prefix as its
 * slug. Pictures count from 1 while the index counts from 0: the three slides of "feeding" take
 * "slides/feeding-1" to "slides/feeding-3", and the last, at index 2, gets "Let's start" where the
 * others get "Next". Putting a slide between two others therefore moves every later one on to the
 * next picture, and the files have to be renamed with it. Renaming a key changes both the slug and
 * the pictures.
 */
const intros = ({ t, art }: Pieces) =>
  Object.entries(INTROS).map(
    ([name, { ink, slides }]): CmsPage => ({
      slug: INTRO_SCREENS_PREFIX + name,
      sections: slides.map(([title, subTitle], index) => ({
        title: t(title),
        subTitle: t(subTitle),
        image: art(`slides/${name}-${index + 1}`),
        metadata: {
          ctaText: t(index === slides.length - 1 ? ["Let's start", 'चलिए शुरू करें'] : ['Next', 'आगे']),
          ctaTextColor: '#FFFFFF',
          ctaButtonBackground: ink,
        },
      })),
    }),
  );

/**
 * Made once and used for both languages, since a destination is built without any words to
 * translate. The offer copies its keys into metadata of its own, so the label in one language
 * never ends up in the shared object.
 */
const DOCUMENTS = opens(PUSH_MODULE.DOCUMENTS);
const ASSISTANT = opens(PUSH_MODULE.ASSISTANT);

/**
 * The three sections differ in what they carry: an offer with words and a button, a row of tiles,
 * and a picture alone to close the page. Each is marked by its slug. The tiles depend on their
 * order too: moving another one to the front gives it the full width, and its picture has to suit
 * that.
 */
const getMore = ({ t, art, offer, tile }: Pieces): CmsPage => ({
  slug: CMS_PAGE.DASHBOARD_GET_MORE,
  sections: [
    {
      slug: CMS_SECTION.FIRST,
      title: t(['Here when you need us', 'जब ज़रूरत हो, हम यहाँ हैं']),
      subTitle: t(['Worth a look before you need it', 'ज़रूरत पड़ने से पहले एक बार देख लें']),
      listItems: [
        offer(
          'more-emergency',
          ['Ready for emergencies', 'इमरजेंसी के लिए तैयार'],
          [
            'Numbers and allergies on one card, for everyone who cares for your baby.',
            'फ़ोन नंबर और एलर्जी एक कार्ड पर, देखभाल करने वाले सभी के लिए।',
          ],
          ['Open the card', 'कार्ड खोलें'],
          opens(PUSH_MODULE.BABY, { screen: BABY_SCREEN.IDENTIFICATION_CARD }),
        ),
      ],
    },
    {
      slug: CMS_SECTION.SECOND,
      title: t(['There is more to discover', 'अभी और भी बहुत कुछ है']),
      // The first fills the width, the others stand side by side.
      listItems: [
        tile('more-guide', opens(PUSH_MODULE.PARENTING_GUIDE)),
        tile('more-names', opens(PUSH_MODULE.BABY_NAMES)),
        tile('more-meals', MEALS),
        tile('more-allergies', opens(PUSH_MODULE.ALLERGY)),
        tile('more-conditions', opens(PUSH_MODULE.MEDICAL_HISTORY)),
      ],
    },
    { slug: CMS_SECTION.THIRD, image: art('pages/more-closing') },
  ],
});

/**
 * The advice about photos between the two offers is written out by hand because it leads nowhere:
 * it has no metadata, and so neither a label nor a destination. Wrapping it in offer would demand
 * both.
 */
const expertGetMore = ({ t, art, offer }: Pieces): CmsPage => ({
  slug: CMS_PAGE.ASK_AN_EXPERT_GET_MORE,
  sections: [
    {
      slug: CMS_SECTION.FIRST,
      title: t(['Good questions, good answers', 'अच्छे सवाल, अच्छे जवाब']),
      subTitle: t(['What helps the doctor to help you', 'डॉक्टर आपकी बेहतर मदद कैसे करें']),
      listItems: [
        offer(
          'expert-documents',
          ['Reports at hand', 'रिपोर्ट पास में'],
          ['Keep them here and add them to a question.', 'उन्हें यहाँ रखें और सवाल के साथ जोड़ें।'],
          ['Documents', 'डॉक्यूमेंट'],
          DOCUMENTS,
        ),
        {
          image: art('pages/expert-photo'),
          title: t(['A photo says it faster', 'फ़ोटो जल्दी बता देती है']),
          subTitle: t([
            'Take it by daylight, once from near and once from further away.',
            'दिन की रोशनी में लें, एक पास से और एक थोड़ी दूर से।',
          ]),
        },
        offer(
          'expert-kivo',
          ['Just a small question?', 'बस एक छोटा-सा सवाल?'],
          ['Kivo answers at once, at any hour.', 'Kivo किसी भी समय तुरंत जवाब देता है।'],
          ['Ask Kivo', 'Kivo से पूछें'],
          ASSISTANT,
        ),
      ],
    },
  ],
});

/** Pages that the app draws by itself, found by their slug. */
const pagesIn = (language: Language): CmsPage[] => {
  // One set of pieces serves all the builders of this list, so every page in it speaks the same
  // language.
  const pieces = piecesIn(language);
  // Advice has its text in "content" and no sections, while the other pages are made of sections
  // alone. The space is replaced after the language is chosen, so it works for both: "38 °C" can
  // no longer break between the figure and the sign. Only a plain space right before the sign is
  // touched; "38°C" stays as it is.
  const advice = ADVICE.map(({ slug, title, content }) => ({
    slug,
    title: pieces.t(title),
    content: pieces.t(content).replaceAll(' °', '\u00a0°'), // a figure keeps its unit beside it
    sections: [],
  }));
  // The four sources end up in one flat list in which pages are told apart by slug alone. A new
  // piece of advice must therefore not take a slug that starts like those of the intros and names
  // an area, nor that of one of the two pages of offers.
  return [...intros(pieces), ...advice, getMore(pieces), expertGetMore(pieces)];
};
/**
 * The keys are the languages themselves, so a language picks its list directly. Both are built
 * right here, which means that an error in any builder fails the import of this module and not a
 * single request.
 */
export const pages = { en: pagesIn('en'), hi: pagesIn('hi') };
