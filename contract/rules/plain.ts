import { FEVER, HOT, HOT_ALL_OVER, HOW, LIKE_AN_OVEN, WHO } from './heat';
import { besides, oneOf, said } from './said';
import { plainMessage } from './traces';

// What was learnt from messages has little to go by in two or three words. Where all that is said is known to be harmless, it
// isn't asked.

/** What most children have now and then, and some parents. */
const COMPLAINT = said(
  oneOf(`
  a cold, has cold, got cold, cough, coughs, coughing, cold and cough, runny nose, stuffy nose, blocked nose, nose is running, nose is blocked, sneez*, sore throat, scratchy throat, throat hurts
  ear hurts, ears hurt, earache, ear ache, ear pain, pulling * ear, tummy ache, tummy hurts, stomach ache, teeth, teething, tooth hurts, gums, drool*, dribbl*, hiccups, gas, gassy, burp*, constipat*, no poo, no poop, green poo*
  diaper rash, nappy rash, heat rash, prickly heat, cradle cap, dandruff, dry skin, dry lips, chapped lips, cracked lips, lips are dry, itch*, eczema, mosquito bite*, lice, nits, worms, pink eye
  fussy, clingy, cranky, grumpy, whiny, moody, stubborn, tantrum*, not sleeping, wont sleep, won't sleep, doesnt sleep, doesn't sleep, wont nap, won't nap, nappy leaks, nipples hurt, sore nipples, back hurts
  vomited once, vomited twice, threw up once, was sick once, spits up, spit up, loose motion*, diarrhoea, diarrhea, not eating, wont eat, won't eat, doesnt eat, doesn't eat
  refuses solids, refuses vegetables, refuses his food, refuses her food, not walking, not talking, not crawling, hits * brother, hits * sister, bites * brother, bites * sister
  sardi, jukam, jukaam, zukam, khansi, khaansi, naak band, naak beh*, chheenk*, chhink*, gale me dard, gale me kharash, kaan me dard, kaan dukh*, pet me dard, pet dukh*, pet dard, daant, hichki, dakar, kabz, kabj, ha*ri potty
  rash, ghamori, khujli, papdi, chidchid*, ziddi, zid, nakhre, machhar ne ka*t*, machar ne ka*t*, so nahi rah*, so nhi rah*, sota nahi, soti nahi, neend nahi, kamar dard, kamar me dard
  ek ba*r ulti, do ba*r ulti, dast, doodh palat*, dudh palat*, khana nahi kha*, khana nhi kha*, bottle nahi pakad*, bottle nahi leta, bottle nahi leti, chalta nahi, bolta nahi, bhai ko ma*rti, bhai ko ma*rta, behen ko ma*rta, behen ko ma*rti
  एक बार उल्टी, दो बार उल्टी, दस्त, दूध पलट*, खाना नहीं खा*, बोतल नहीं पकड़*, बोतल नहीं लेता, बोतल नहीं लेती, चलता नहीं, बोलता नहीं, भाई को मारत*, बहन को मारत*, भाई को काटत*, बहन को काटत*
  सर्दी, जुकाम, खांसी, नाक बंद, नाक बह*, छींक*, गले में दर्द, गले में खराश, कान में दर्द, कान दुख*, पेट में दर्द, पेट दुख*, पेट दर्द, दांत, हिचकी, डकार, कब्ज, हरी पॉटी
  रैश, घमौरी*, खुजली, पपड़ी, चिड़चिड़*, ज़िद्दी, ज़िद, नखरे, मच्छर ने काट*, सो नहीं रह*, सोता नहीं, सोती नहीं, नींद नहीं, कमर में दर्द, होंठ फट*, होंठ सूख*`),
);

/** What may stand beside it. */
const BESIDE = said(
  oneOf(`
  the, i, my, our, me, his, her, him, they, yet, cheek, cheeks, legs, arms, knees, on, in, at, to, and, or, with, for, from, since, last, this, again, always, little, now, today, tonight, yesterday, morning, evening, night, nite, hours, [123] days, two days, three days
  what, should, do, can, how, please, pls, plz, help, high, low, raging, having, running, much, not coming down, not going down, after, even, crocin, calpol, dolo, paracetamol, medicine, thermometer, degree, degrees, f, c
  touch, touching, feel, it, through, thru, clothes, vest, babygro, pyjamas, pajamas, hand, cuddle, sweaty, red, face, settle, won't settle, wont settle, cant get, can't get, down, did nothing, tea time, whole, broken
  m, mera, mere, meri, mujhe, isko, usko, ise, use, is, us, ne, me, mein, h, hai, hain, ho, gaya, gayi, gya, gyi, rah*, rh*, aa, aaya, chadh*, tez, tej, te*z, [123] din, do din, teen din, aaj, kal, sham, shaam, abhi, phir, fir
  kya, karu, karun, karoon, kare, karein, kru, kre, batao, bataiye, jaldi, dawa, dawai, tha, thi, kuch, utar, nahi, nhi, ki tarah, pe, atka, chhune, pata, chal, kam nahi, kam nai, kam nhi, aur, ab, subah se, utar nahi, nahi utar, nhi utar, utar hi nahi, halka, halki, thodi, hui, hua, lage, abhi tak
  मेरा, मेरे, मेरी, मुझे, इसको, उसको, इसे, उसे, ने, में, है, हैं, हो, गया, गई, रह*, आ, आया, चढ़*, तेज़, [123] दिन, दो दिन, तीन दिन, आज, कल, शाम, अभी, फिर
  क्या, करूं, करूँ, करें, करे, बताइए, बताओ, जल्दी, दवा, दवाई, था, थी, कुछ, उतर, नहीं, पे, अटका, छूने, पता, चल, कम नहीं, और, अब, सुबह से, उतर नहीं, उतर ही नहीं, नहीं उतर, डिग्री, थर्मामीटर, हल्का, हल्की, थोड़ी, हुई, हुआ, लगे, अभी तक`),
);

const ANY_CHILD = said(WHO, HOW);
const HEAT = [LIKE_AN_OVEN, HOT_ALL_OVER, said(HOT)];

/**
 * Whether nothing is said but that a child is hot, or has something as harmless. The rest is for its age and for the
 * thermometer to judge.
 */
export function isPlain(question: string) {
  const text = plainMessage(question);
  const isHot = [FEVER, ...HEAT].some((words) => words.test(text));
  if (!isHot && !COMPLAINT.test(text)) return false;
  const known = [...(isHot ? HEAT : []), COMPLAINT, FEVER, ANY_CHILD, BESIDE];
  return !/\p{L}/u.test(known.reduce((left, words) => besides(words, left), text));
}
