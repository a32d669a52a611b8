/*
 * Makes complete HTML documents for readers who come without the app. pageInHtml is the one frame,
 * with its styles inside, and the fixed pages, the page for what is gone and the pages of names
 * all go through it. The fixed pages are kept as ready markup in both languages, and an address
 * leads to one of them. Nothing is escaped here: title and body enter the document as they are, so
 * whoever passes in words from elsewhere has to escape them first, as namePage does.
 */
import { type Language, say, type Text } from '../foundation/refusals';

/**
 * Both are pairs, English first and Hindi second. The body is markup. The title is put into the
 * head as well as the heading of the page, so it should hold no tags: a browser would show them as
 * plain text in its tab. An ampersand or an angle bracket in it has to be written as an entity.
 */
type Page = { title: Text; body: Text };

/** Pages of the public site by address: they open without the app and without signing in. */
const PAGES: Record<string, Page> = {
  '/about': {
    title: ['About Wrenfold', 'Wrenfold के बारे में'],
    body: [
      `<p>Wrenfold keeps the log of a baby's days: feeds, sleep, growth, medicines, vaccinations and the moments worth keeping.
      Everybody who cares for the baby sees the same page, at three in the afternoon and at three in the morning.</p>`,
      `<p>Wrenfold में बच्चे के हर दिन का हिसाब रहता है: दूध, नींद, वज़न और लंबाई, दवाएँ, टीके और यादगार पल।
      देखभाल करने वाले सभी को एक ही जानकारी दिखती है, दोपहर के तीन बजे भी और रात के तीन बजे भी।</p>`,
    ],
  },
  '/app': {
    title: ['Care for your baby together', 'मिलकर देखभाल करें'],
    body: [
      `<p>Wrenfold keeps the log of a baby's days, for everybody who cares for the baby.</p>
      <p>Were you invited to a baby? Sign in with the address at which you were invited, and the baby is there.</p>
      <p><a href="/">Open Wrenfold</a></p>`,
      `<p>Wrenfold में बच्चे के हर दिन का हिसाब रहता है, देखभाल करने वाले सभी के लिए।</p>
      <p>क्या आपको किसी बच्चे की देखभाल के लिए बुलाया गया है? जिस ईमेल पर न्योता मिला, उसी से साइन इन करें, बच्चा वहीं मिलेगा।</p>
      <p><a href="/">Wrenfold खोलें</a></p>`,
    ],
  },
  '/medicines/buy': {
    title: ['Get a medicine', 'दवा कहाँ मिलेगी'],
    body: [
      `<p>Wrenfold sells no medicines. Take the prescription or the old pack to your pharmacy, and compare name, form and
      strength before you pay: syrup and drops of one name can differ tenfold.</p>`,
      `<p>Wrenfold दवाएँ नहीं बेचता। डॉक्टर का पर्चा या पुराना पैक लेकर दवा की दुकान जाएँ, और पैसे देने से पहले नाम, रूप और ताकत
      मिला लें: एक ही नाम के सिरप और ड्रॉप्स की ताकत में दस गुना फ़र्क हो सकता है।</p>`,
    ],
  },
  '/privacy-policy': {
    title: ['Privacy policy', 'प्राइवेसी पॉलिसी'],
    body: [
      `<h2>What we keep</h2><p>Your account, the records that you and the people you invite enter for your babies, and the files you upload.</p>
      <h2>Who sees it</h2><p>Only people to whom the baby's main parent gave access. We sell nothing and show no advertisements of others.
      What you ask Kivo is yours alone; a service that helps to answer may be sent the question and your child's age, never your name.</p>
      <h2>In the community</h2><p>What you write there can be read by all its members, with your name or without it. Be kind,
      leave medical advice to doctors, and post no advertising, no hate, and no pictures of other people's children.
      You can report a post that breaks this.</p>
      <h2>How long</h2><p>Until you delete it. Deleting a record, a baby or your account removes it from our store at once.
      If you tell us why you leave, we keep these words without your name.</p>
      <h2>Your rights</h2><p>You can read, change and delete everything in the app. For questions use the contact form there.</p>`,
      `<h2>हम क्या रखते हैं</h2><p>आपका अकाउंट, आपके और आपके जोड़े हुए लोगों के दर्ज किए रिकॉर्ड, और आपकी अपलोड की हुई फ़ाइलें।</p>
      <h2>किसे दिखता है</h2><p>सिर्फ़ उन्हें, जिन्हें बच्चे के मुख्य पेरेंट ने जोड़ा है। हम कुछ नहीं बेचते और दूसरों के विज्ञापन नहीं दिखाते।
      Kivo से पूछे सवाल सिर्फ़ आपको दिखते हैं। जवाब देने में मदद करने वाली किसी सेवा को सवाल और बच्चे की उम्र भेजी जा सकती है, आपका नाम कभी नहीं।</p>
      <h2>कम्युनिटी में</h2><p>वहाँ लिखी बातें सभी मेंबर पढ़ सकते हैं, आपके नाम के साथ या उसके बिना। प्यार से बात करें, सेहत की सलाह
      डॉक्टरों पर छोड़ें, और विज्ञापन, नफ़रत भरी बातें या दूसरों के बच्चों की फ़ोटो न डालें। किसी पोस्ट में ऐसा कुछ हो, तो उसकी शिकायत करें।</p>
      <h2>कब तक</h2><p>जब तक आप न हटाएँ। कोई रिकॉर्ड, बच्चे की प्रोफ़ाइल या अपना अकाउंट हटाने पर वह हमारे यहाँ से तुरंत हट जाता है।
      अकाउंट हटाने की वजह बताएँ, तो वे शब्द आपके नाम के बिना हमारे पास रहते हैं।</p>
      <h2>आपके अधिकार</h2><p>ऐप में सब कुछ देखा, बदला और हटाया जा सकता है। कोई सवाल हो तो वहीं से हमें लिखें।</p>`,
    ],
  },
  '/terms-of-use': {
    title: ['Terms of use', 'इस्तेमाल की शर्तें'],
    body: [
      `<h2>No medical advice</h2><p>Wrenfold helps you to keep notes. It doesn't replace a doctor. In an emergency call your local emergency number.</p>
      <h2>Your account</h2><p>Keep your password to yourself, and invite only people you trust with your baby's data.</p>
      <h2>Your content</h2><p>What you enter is yours. Share only pictures and texts that you may share.</p>`,
      `<h2>यह डॉक्टर की सलाह नहीं है</h2><p>Wrenfold हिसाब रखने में मदद करता है, डॉक्टर की जगह नहीं लेता। इमरजेंसी में अपने यहाँ के इमरजेंसी नंबर पर फ़ोन करें।</p>
      <h2>आपका अकाउंट</h2><p>अपना पासवर्ड किसी को न बताएँ, और सिर्फ़ उन्हें जोड़ें जिन पर बच्चे की जानकारी के लिए भरोसा हो।</p>
      <h2>आपकी चीज़ें</h2><p>आप जो भी दर्ज करें, वह आपका है। सिर्फ़ वही फ़ोटो और बातें शेयर करें जिन्हें शेयर करने का आपको हक हो।</p>`,
    ],
  },
};

/**
 * Taken from the keys, so a page added above is listed here without further work. Each address
 * begins with a slash and is complete, as in "/medicines/buy".
 */
export const publicAddresses = Object.keys(PAGES);

/**
 * Takes only an address from publicAddresses, spelled exactly like that: "/about" is a key,
 * "/about/" is not.
 */
export function publicPage(address: string, language: Language) {
  // The exclamation mark is for the compiler alone and checks nothing. For an address that isn't a
  // key the lookup gives undefined, and taking it apart throws a TypeError.
  const { title, body } = PAGES[address]!;
  // The same language chooses both texts and goes into the "lang" attribute, which tells browsers
  // and screen readers how to treat the words. All three have to agree.
  return pageInHtml(say(title, language), say(body, language), language);
}

/**
 * Kept apart from PAGES on purpose of its use: in there it would need an address and would appear
 * in publicAddresses.
 */
const GONE: Page = {
  title: ['This is no longer here', 'यह अब यहाँ नहीं है'],
  body: ['<p><a href="/">Open Wrenfold</a></p>', '<p><a href="/">Wrenfold खोलें</a></p>'],
};

/**
 * Returns the document only, so a status such as 404 has to be set by whoever sends it. pageInHtml
 * is a constant defined further down, which works because it is needed only when this is called,
 * not while the module loads.
 */
export const gonePage = (language: Language) =>
  pageInHtml(say(GONE.title, language), say(GONE.body, language), language);

/** A page that is read without the app. Title and body are HTML. */
export const pageInHtml = (title: string, body: string, language: Language) => `<!doctype html>
<html lang="${language}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title} · Wrenfold</title>
<style>body{font:17px/1.6 Outfit,system-ui,sans-serif;color:#303136;background:#fbfbfb;margin:0}
main{max-width:40rem;margin:0 auto;padding:1rem 1rem 2rem}h1{font-size:1.7rem;line-height:1.25}h2{font-size:1.15rem;margin-top:2rem}
img{width:100%;height:auto;border-radius:1rem}a{color:#5143d9}</style></head><body><main><h1>${title}</h1>${body}</main></body></html>`;
