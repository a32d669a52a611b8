import type { Urgency } from './urgency';

// Danger as parents tell it: in English, in Hindi, and in Hindi with Latin letters, as it is typed on phones. An alarm
// too many does less harm than one too few; only what is asked every day must not raise any.

/** What is said in many ways. A star stands for any ending. */
export const MEANINGS = {
  // who and what
  i: 'i im me मैं मुझे main mujhe',
  child: 'baby child kid toddler newborn son daughter him her he she them us बच्च* बेट* bach* beta beti',
  thing:
    'hat cap blanket dress shirt jacket sock shoe clothe outfit toy bunny rabbit dog doll book car seat bottle cup bowl spoon line eye vein diaper nappy sheet helmet wall pen balloon poo poop stool plate carrot टोपी कंबल कपड़* खिलौन* आंख*',
  body: 'lip mouth face tongue skin gum nose head nail body all होंठ* होठ* चेहर* जीभ मुंह नाखून शरीर honth* hoth* chehra muh munh jeebh sharir',
  face: 'face tongue lip mouth throat चेहर* जीभ होंठ* होठ* मुंह गल* chehra jeebh honth* hoth* muh munh gala',
  head: 'head skull सिर सर sir sar',
  throat: 'throat windpipe गल* gala gale',
  chest: 'rib chest पसल* छाती pasli* chhati',
  eyes: 'eye आंख* aankh* ankh*',
  neck: 'neck गर्दन gardan',
  // how it is
  is: 'is are was he she hes look looking seem turn turned turning go gone going went became getting',
  not: 'not no never cannot cant couldnt wont doesnt didnt dont isnt hasnt havent arent wasnt नहीं ना nahi nahin nhi nai',
  cant: 'cant cannot couldnt wont unable impossible hard hardly barely difficult trouble struggling',
  stopped: 'stop stopped stopping refuse refusing रुक* बंद ruk* band',
  quit: 'stopped बंद band',
  labour:
    'hard hardly barely difficult difficulty struggle struggling trouble problem short heavy fast quick rapid noisy strange funny grunting grunt wheezing gasping तकलीफ दिक्कत परेशानी मुश्किल फूल* तेज ज़ोर takleef taklif dikkat diqqat dikat pareshani mushkil phool* phul* tez tej',
  much: 'lot much badly heavily everywhere nonstop बहुत ज्यादा बह bahut bahot zyada jyada',
  blue: 'blue bluish blueish gray grey purple violet नील* स्लेटी बैंगनी neel* nila nili nile',
  purple: 'purple violet बैंगनी baingani',
  limp: 'limp floppy flopy floppi lifeless ragdoll',
  loose: 'ढील* dheel* dhil*',
  sleepy: 'drowsy lethargic dazed confused unsteady सुस्त sust',
  stiff: 'stiff अकड़* akad*',
  // what happens
  breathe: 'breath breathe breathed breathing breathin सांस* सास saans sans saas',
  pull: 'pull pulling sucking sinking धंस* dhans* dhas*',
  wake: 'wake waken waking awake awaken woken rouse arouse',
  rise: 'जाग उठ jag jaag uth',
  respond: 'respond responding react reacting',
  called: 'call name sound noise hearing request नाम',
  open: 'open opening खोल* khol*',
  unconscious: 'unconscious unresponsive fainted fainting collapsed बेहोश* behosh* behos',
  seizure: 'seizure convulsion convulsing convulsed epileptic मिर्गी दौरा दौरे mirgi daura daure',
  jerk: 'jerk jerking twitching shaking trembling stiffening',
  has: 'has had have having',
  tantrum: 'throw throwing threw laughter laughing crying coughing temper tantrum',
  choke: 'choking choked choaking',
  precaution: 'hazard risk prevent avoid',
  stuck: 'stuck lodged something अटक* फंस* फस* atak* phans* phas* fans* fas*',
  swallowed: 'swallowed inhaled ingested gulped निगल* nigal*',
  swallow: 'swallow',
  ate: 'ate eaten drank drunk licked खा पी kha khaya pi piya',
  food: 'toothpaste milk water air food saliva spit formula दूध पानी खाना doodh dudh pani khana',
  poison:
    'battery cell magnet poison pill tablet capsule medicine medication bleach detergent cleaner sanitizer sanitiser disinfectant kerosene petrol diesel thinner acid polish remover perfume shampoo soap cigarette tobacco pesticide insecticide mothball naphthalene coin pin needle screw bead marble stone something बैटरी सेल चुंबक दवा* गोली* फिनाइल तेजाब केरोसिन सिक्का पिन जहर dawa* dava* goli* phenyl tezab sikka zeher zehar jahar',
  alcohol: 'alcohol whisky whiskey vodka rum beer wine शराब sharab',
  poisoned: 'poisoned poisoning overdose overdosed जहर* zeher zehar jahar',
  dose: 'dose medicine syrup paracetamol ibuprofen tablet drop खुराक दवा* dawa* dava*',
  gave: 'gave given दे di',
  day: 'day daily week दिन din',
  twice: 'twice double doubled',
  bleed: 'bleed bleeding blood खून khoon khun',
  swell: 'swell swelled swelling swollen सूज* sooj* suj*',
  spots: 'spot rash dot bruise patch mark दान* चकत्त* निशान dane daane',
  foam: 'foam foaming frothing झाग jhag jhaag',
  fade: 'fade fading blanch blanching हल्क* halke',
  glass: 'glass tumbler गिलास gilas',
  drown: 'drown drowned drowning submerged डूब डूबा डूबी डूबने doob dooba doobi',
  bite: 'bite bitten bit stung काट* kaat* kat*',
  venom: 'snake scorpion सांप बिच्छू saanp samp bichhu bichu',
  animal: 'dog cat monkey rat bat कुत्त* बिल्ली बंदर चूह* kutt* billi bandar chuh*',
  electrocuted: 'electrocuted करंट',
  fall: 'fell fall fallen falling dropped tumbled rolled slipped गिर* gir*',
  hit: 'hit hurt bump bumped banged bang knock knocked smashed struck blow injury injured cracked चोट टकर* chot takr*',
  height:
    'bed sofa couch stair staircase table chair highchair counter window balcony cot crib pram stroller arm पलंग बिस्तर सीढ़* कुर्सी छत गोद palang bistar sidhi* seedhi* kursi chhat god',
  vomit: 'vomit vomited vomiting puke puked puking उल्टी* उलटी* ulti*',
  burnt: 'burnt burned scalded जल जला जले जली jal jala jali',
  spilled: 'spilled spilt poured',
  stool: 'stool poo poop potty diaper nappy urine pee vomit vomited पॉटी टट्टी पेशाब उल्टी* potty tatti peshab ulti*',
  urine: 'peed urine urinated पेशाब सूसू peshab susu',
  drink: 'drink drinking feed feeding पी पीना दूध pi pina doodh dudh',
  anything: 'anything all कुछ kuch',
  everything: 'everything सब sab',
  fontanelle: 'soft fontanel fontanelle तालू talu',
  yellow: 'yellow पील* peel*',
  palm: 'palm sole हथेल* तलव* hathel* talv*',
  harm: 'harm harming hurt hurting shake shaking shook smother smothering kill killing hit hitting नुकसान मार* झकझोर* maar*',
  end: 'kill killing end ending harm harming hurt hurting suicide',
  myself: 'myself life खुद khud',
  fever: 'fever feverish feaver fevr बुखार तप bukhar bukhaar bukar',
  surroundings: 'room outside outdoor weather water bath milk formula oven wash summer कमर* पानी मौसम',
  temperature: 'temperature temp armpit underarm thermometer तापमान थर्मामीटर बगल',
} as const;

/** Small words, which part nothing: "hard to wake", "is all blue". */
export const FILLERS =
  'a an the to be my his him her it its this get up at all so very really just still even bit little too some completely suddenly either ही भी तो बहुत hi bhi';

/**
 * What stands together in a sentence, in any order; `a>b`: soon after it; `a+b`: right after it; `!a`: not with this.
 * What has no meaning above stands for itself. Each row has what belongs to one danger.
 */
export const SIGNS_OF_CHOKING = ['choke !precaution, stuck throat !न>stuck'];
export const SIGNS: Record<Urgency, string[]> = {
  parent: [
    'i>harm>child, harm>child>mind, बच्चे+को>harm, बच्ची+को>harm',
    'end+myself, myself>harm, want>die, not+want>live, better+off+without, cant+go+on, suicide, suicidal',
    'आत्महत्या, खुदकुशी, मर+जाना, मरने>मन, मरने>ख्याल, जान+दे, aatmahatya, khudkushi, mar+jana, marne>man',
  ],
  ambulance: [
    'breathe not, breathe stopped, breathe labour, pull chest',
    'blue body, is+blue, blue+पड़, blue+हो, blue+pad, blue+ho',
    'limp, rag+doll, child+loose, loose+पड़, loose+हो, loose+pad, loose+ho, not+moving',
    'cant+wake, not+wake, rise+not, not+rise+रहा, मुश्किल>जागता, not+respond !called, not+open>eyes, eyes+not+open',
    'unconscious, passed+out, not+conscious, होश>not, hosh>not, child+dead, child+died, child+dying',
    'seizure, झटके+आ, jhatke+aa, jhatke+a, jerk+over, jerk body, eyes>rolled, foam body, fitting !thing, has+fit !tantrum',
    ...SIGNS_OF_CHOKING,
    'cant+swallow !dose',
    'swallowed !swallowed+food !swallowed+न, swallowed poison, swallow>poison !not',
    'ate>poison, poison+ate, ate>alcohol !i, poisoned',
    'twice dose !day !precaution, gave>twice !day, dose दो+बार gave !day !न, too+much>dose gave, much>dose>gave',
    'bleed much, bleed not+stopped, bleed stopped+not',
    'swell face, purple+spots, spots glass, spots not>fade, spots fade>not, stiff neck',
    'drown, venom bite, electric+shock, electrocuted, current+lag',
    'head hit vomit, head fall vomit, head लग vomit, head lag vomit, head hit sleepy, head fall sleepy',
  ],
  doctor: [
    'head hit, head>लग, head>lag, head fall !fall+asleep, fall height !fall+asleep, fall vomit',
    'stuck nose, stuck ear, burnt child !eat, spilled hot, spilled boiling, animal bite',
    'sleepy, wheezing, high+pitched, cold not+warm, yellow palm, bulging',
    'bleed stool, green vomit, हरी+vomit, vomit everything, not>keep>down',
    'not>wet+diaper, not>wet+nappy, without>wet+diaper, not>urine, urine>not, dehydrated, sunken>fontanelle, sunken>eyes',
    'quit+drink !bottle !water, drink>quit, refuse+drink+anything, not+drink+anything, anything>not+drink',
  ],
};
/** Of a baby so young that each of them is one for a doctor. */
export const SIGNS_OF_YOUNG = ['fever, burning+up, feel+hot, has>temperature, high+temperature, not+feeding'];
