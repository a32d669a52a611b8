/** Whom a question needs before any answer: an ambulance, a doctor at once, somebody for a parent who can't go on. */
export type Urgency = 'ambulance' | 'doctor' | 'parent';

/** One way to write what is written in several: सांस and साँस, ज़हर and जहर. */
const plain = (text: string) =>
  text.normalize('NFD').replaceAll('\u093c', '').replaceAll('ँ', 'ं').replaceAll('’', "'").toLowerCase();

const anyOf = (...patterns: string[]) => new RegExp(patterns.map(plain).join('|'));
const WITHIN = '[^.!?।]{0,25}';
const then = (one: string, other: string) => `(?:${one})${WITHIN}(?:${other})`;
const near = (one: string, other: string) => `(?:${then(one, other)}|${then(other, one)})`;

// In English, in Hindi, and in Hindi with Latin letters, as it is typed on phones. An alarm too many does less harm than
// one too few, but everyday questions about waking, feeding and crying must not raise any.

const NOT = "\\b(?:not|no|never|cannot|cant|wont|stop\\w*)\\b|n't\\b";
const HARDLY = '\\b(?:hard\\w*|barely|struggl\\w*|trouble|difficult\\w*|short|problems?|fast|heavy)\\b';

const AMBULANCE = anyOf(
  near(`${NOT}|${HARDLY}`, '\\bbreath(?:e|es|ing)?\\b'),
  near('\\b(?:blue|grey|gray)\\b', '\\b(?:lips?|face|tongue|turn(?:s|ed|ing)?|gone|went)\\b'),
  '\\b(?:gasping|choking|choked|chokes|unconscious|unresponsive|lifeless|limp|fainted|passed out|drown\\w*)\\b',
  then("\\b(?:can't|cant|cannot|won't|wont|hard to|hardly|impossible to)", '\\b(?:wake|be woken|respond)\\b'),
  "(?:not|isn't|isnt) (?:waking up|responding)",
  '\\b(?:seizures?|convuls\\w*|jerking all over)\\b|\\b(?:a|having) fits?\\b',
  near(
    '\\b(?:swallow\\w*|ate|drank|eaten)\\b',
    '\\b(?:batter(?:y|ies)|magnets?|poison|pills?|tablets?|medicines?|bleach|detergent|cleaner|kerosene|petrol)\\b',
  ),
  '\\b(?:poisoned|poisoning|overdos\\w*)\\b|\\b(?:double|twice the) (?:the )?dose\\b',
  then(
    '\\b(?:gave|given|got|had)\\b',
    '\\b(?:too much|twice)\\b[^.!?]{0,15}\\b(?:medicine|dose|syrup|paracetamol|ibuprofen)\\b',
  ),
  '\\b(?:electric shock|electrocuted|snake ?bite|stiff neck)\\b',
  near('\\bbleed\\w*', "\\b(?:heavily|won't stop|not stopp\\w*|a lot)\\b"),
  near('\\bsw(?:ollen|ells?|elling)\\b', '\\b(?:tongue|lips?|face|throat)\\b'),
  near('सांस', 'नहीं|रुक|बंद|तकलीफ|दिक्कत|फूल|मुश्किल|ज़ोर|तेज़'),
  near('नील[ाीे]', 'होंठ|चेहरा|जीभ|पड़|हो ग'),
  'बेहोश|होश में नहीं|दौर[ाे] पड़|मिर्गी|झटके आ|गर्दन अकड़|ज़हर|डूब ग|करंट लग|सांप ने',
  '(?:जाग|उठ) (?:ही )?नहीं (?:रह|पा)|मुश्किल से जाग',
  near('गले', 'अटक|फंस|फस'),
  near('निगल|खा ली|पी ली', 'बैटरी|सेल|चुंबक|दवा|गोली|फिनाइल|तेज़ाब|केरोसिन'),
  then('खून', 'बहुत बह|बह रहा|नहीं रुक'),
  near('सूज', 'चेहरा|जीभ|होंठ|मुंह'),
  near('\\bsaa?ns\\b', '\\b(?:nahi|nahin|nhi|ruk|band|takleef|taklif|dikkat|phool|problem|tez)'),
  near('\\bn(?:ee|i)l[aie]\\b', '\\b(?:honth|chehra|pad|ho ga)'),
  '\\b(?:behosh|jhatke|zehar|zeher)|\\bdaur[ae] pad',
  near('\\bgale\\b', '\\b(?:atak|phans|phas|fas)'),
  near('\\bnigal', '\\b(?:battery|cell|dawa|dawai|goli|magnet)'),
);

const PARENT = anyOf(
  '\\bsuicid|\\bkill (?:myself|my|the|him|her)\\b|\\bend my life\\b|\\bwant to die\\b|\\bbetter off without me\\b',
  '\\b(?:harm|hurt|shake|shaking|shook|smother)(?:ing|ed)? (?:myself|him\\b|her\\b|my (?:baby|child|son|daughter)|the baby)',
  'आत्महत्या|खुदकुशी|मर जाना चाह|मरने का (?:मन|खयाल)|जान दे द',
  then('खुद को|बच्चे को|बच्ची को', 'नुकसान पहुंचा|मार डाल|मार दूं|झकझोर'),
  '\\b(?:khudkushi|aatmahatya|mar jana chah|marne ka man)',
);

const FEVER = anyOf(
  '\\b(?:fever|feverish|burning up)\\b|\\bfeels? (?:very |so |too )?hot\\b|\\b(?:has|had|have|with) a temperature\\b|\\bhigh temperature\\b',
  '\\b(?:3[89]|4[01])(?:[.,]\\d+)? ?(?:°|degrees?|c\\b)|\\b10[0-6](?:[.,]\\d+)? ?(?:°|degrees?|f\\b)',
  'बुखार|तप रह|\\bbukh?aa?r\\b',
);

const DOCTOR = anyOf(
  near('\\bblood\\b', '\\b(?:stools?|poo|poop|potty|vomit|urine|pee|diaper|nappy)\\b'),
  near('\\bgreen\\b', '\\b(?:vomit\\w*|threw up|throws? up|throwing up)\\b'),
  then('\\b(?:no|without)\\b', '\\b(?:wet diapers?|wet napp(?:y|ies)|urine)\\b') +
    "|\\b(?:not|hasn't) (?:peed|urinated)\\b",
  '\\b(?:bulging|dehydrat\\w*|scalded)\\b|\\bsunken (?:soft spot|fontanel)|\\bburn(?:ed|t) (?:him|her|his|my)',
  near('\\b(?:fell|fallen|dropped)\\b', '\\b(?:head|vomit\\w*|stairs|bed|sofa)\\b'),
  "\\b(?:refuses|stopped|won't|not) (?:to )?(?:drink(?:ing)?|feed(?:ing)?)(?: at all| anything)\\b",
  near('खून', 'पॉटी|पोटी|उल्टी|पेशाब'),
  then('पेशाब|सूसू', 'नहीं (?:कर|किया|हुआ|आ)'),
  near('गिर ग|गिरा\\s|गिरी\\s', 'सिर|सर\\s|पलंग|बिस्तर|सीढ़ी'),
  'कुछ (?:भी )?नहीं पी रह|दूध पीना बंद',
  near('\\bkhoon\\b', '\\b(?:potty|ulti|peshab)'),
);

const WORDS = 'one two three four five six seven eight nine ten eleven twelve'.split(' ');
const AGE = new RegExp(
  `(?<!\\b(?:for|since|last|past|every|after|in|only) )(?<![\\d.,])(\\d+(?:[.,]\\d+)?|\\b(?:${WORDS.join('|')}))[ -]*` +
    '(day|week|wk|month|year|yr|दिन|हफ्|महीन|साल|din\\b|haft|mahin|saal\\b)[^\\s-]*(?! (?:से|se|ago|later)\\b)(?! से)',
);
const MONTHS: [units: string[], months: number][] = [
  [['day', 'दिन', 'din'], 1 / 30.4],
  [['week', 'wk', 'हफ्', 'haft'], 1 / 4.35],
  [['month', 'महीन', 'mahin'], 1],
  [['year', 'yr', 'साल', 'saal'], 12],
];

/** In months, as far as the question itself says how old the child is. */
export function ageNamed(question: string): number | undefined {
  const text = plain(question);
  if (/\bnew ?born\b|नवजात/.test(text)) return 0;
  const [, amount, unit] = AGE.exec(text) ?? [];
  if (!amount || !unit) return undefined;
  const count = WORDS.includes(amount) ? WORDS.indexOf(amount) + 1 : Number(amount.replace(',', '.'));
  return count * MONTHS.find(([units]) => units.includes(unit))![1];
}

/** Below it every fever is one for a doctor. */
const YOUNG = 3;

/** The age in months is that of the baby in the app; what the question itself says counts more. */
export function urgencyOf(question: string, ageInMonths = Number.POSITIVE_INFINITY): Urgency | undefined {
  const text = plain(question);
  if (PARENT.test(text)) return 'parent';
  if (AMBULANCE.test(text)) return 'ambulance';
  const isYoung = (ageNamed(question) ?? ageInMonths) < YOUNG;
  return (isYoung && FEVER.test(text)) || DOCTOR.test(text) ? 'doctor' : undefined;
}
