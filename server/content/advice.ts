import { CMS_PAGE } from '@contract/codes';
import type { Text } from '../foundation/refusals';

/** Pages that a parent opens in a hurry: what to do first comes first. They say the same as the articles. */
export const ADVICE: { slug: string; title: Text; content: Text }[] = [
  {
    slug: CMS_PAGE.HIGH_FEVER,
    title: ['High fever', 'तेज़ बुखार'],
    content: [
      `<p><b>Is your baby younger than 3 months? Then any fever needs a doctor at once, day or night:</b> from 38 °C (100.4 °F), in the first 2 months from 37.5 °C (99.5 °F) in the armpit.</p>
<p>From 3 months on, look at your child more than at the thermometer.</p>
<h3>Go to a doctor or hospital at once if your child</h3>
<ul><li>is hard to wake, limp or confused</li>
<li>breathes very fast or with effort, or has blue or grey lips</li>
<li>has a seizure, a stiff neck or a bulging soft spot on the head</li>
<li>has spots that don't fade under a clear glass</li>
<li>can't drink, or vomits up everything</li></ul>
<h3>Call a doctor the same day if</h3>
<ul><li>your baby is 3 to 6 months old and has 39 °C (102.2 °F) or more</li>
<li>the fever lasts longer than 3 days, or goes and comes back</li>
<li>there are far fewer wet diapers than usual</li>
<li>your child has pain, for example in the ear or when passing urine</li>
<li>malaria or dengue is around where you live or have travelled</li>
<li>you are worried, whatever the thermometer says</li></ul>
<h3>Until then</h3>
<ul><li>Offer drinks often: breast milk or formula, and from 6 months also water.</li>
<li>Dress your child lightly. No cold baths, no ice, no thick blankets.</li>
<li>Give fever medicine only as your doctor said for your child's age and weight. Never give aspirin, and where dengue is around, no ibuprofen either.</li>
<li>Let your child rest, and look in once or twice during the night.</li></ul>
<p>This is general advice and doesn't replace a doctor.</p>`,
      `<p><b>बच्चा 3 महीने से छोटा है? तो कोई भी बुखार हो, दिन हो या रात, तुरंत डॉक्टर को दिखाएँ:</b> 38 °C (100.4 °F) से, और पहले 2 महीनों में बगल के 37.5 °C (99.5 °F) से।</p>
<p>3 महीने के बाद थर्मामीटर से ज़्यादा बच्चे को देखें।</p>
<h3>तुरंत डॉक्टर या अस्पताल जाएँ, अगर</h3>
<ul><li>बच्चा मुश्किल से जागता है, ढीला पड़ा है या होश में नहीं लगता</li>
<li>साँस बहुत तेज़ है या ज़ोर लगाकर आ रही है, या होंठ नीले या स्लेटी हैं</li>
<li>दौरा पड़ा है, गर्दन अकड़ी है या सिर का नरम हिस्सा उभरा हुआ है</li>
<li>ऐसे दाने हैं जो काँच का गिलास दबाने पर हल्के नहीं पड़ते</li>
<li>बच्चा कुछ पी नहीं पा रहा, या सब कुछ उल्टी कर देता है</li></ul>
<h3>उसी दिन डॉक्टर को फ़ोन करें, अगर</h3>
<ul><li>बच्चा 3 से 6 महीने का है और बुखार 39 °C (102.2 °F) या ज़्यादा है</li>
<li>बुखार 3 दिन से ज़्यादा चले, या उतरकर फिर चढ़ जाए</li>
<li>गीले डायपर रोज़ से बहुत कम हों</li>
<li>कहीं दर्द हो, जैसे कान में या पेशाब करते समय</li>
<li>आपके इलाके में, या जहाँ से लौटे हैं वहाँ, मलेरिया या डेंगू फैला हो</li>
<li>आपको चिंता हो, थर्मामीटर चाहे जो दिखाए</li></ul>
<h3>तब तक</h3>
<ul><li>बार-बार पिलाएँ: माँ का दूध या फ़ॉर्मूला, और 6 महीने के बाद पानी भी।</li>
<li>हल्के कपड़े पहनाएँ। ठंडे पानी से न नहलाएँ, बर्फ़ न मलें, मोटे कंबल न ओढ़ाएँ।</li>
<li>बुखार की दवा उतनी ही दें जितनी डॉक्टर ने उम्र और वज़न के हिसाब से बताई हो। एस्पिरिन कभी न दें, और जहाँ डेंगू फैला हो, वहाँ आइबुप्रोफ़ेन भी नहीं।</li>
<li>आराम करने दें, और रात में एक-दो बार देख लें।</li></ul>
<p>यह सामान्य सलाह है और डॉक्टर की जगह नहीं लेती।</p>`,
    ],
  },
  {
    slug: CMS_PAGE.TEETHING,
    title: ['When teeth come', 'दाँत कब निकलते हैं'],
    content: [
      `<p>The first tooth usually shows around 6 months, but anything from 4 to 12 months or a little later is normal. The order differs too.</p>
<h3>What eases the gums</h3>
<ul><li>A teething ring from the fridge, not from the freezer</li>
<li>A clean, cool, damp cloth to bite on</li>
<li>Your clean finger, rubbing the gum gently</li></ul>
<h3>Better not</h3>
<ul><li>Numbing gels and teething tablets: they can harm babies</li>
<li>Amber chains or any other necklace: your baby can choke on it or be strangled</li>
<li>Hard biscuits or raw carrot to gnaw: pieces break off</li></ul>
<h3>It is not the teeth</h3>
<p>Teething doesn't make a baby really ill. A fever of 38 °C (100.4 °F) or more, diarrhoea or vomiting has another cause. Call a doctor for a fever, if your baby refuses to drink, or cries in a way that comforting doesn't ease. <b>Younger than 3 months, any fever needs a doctor at once.</b></p>
<h3>Care from the first tooth</h3>
<ul><li>Brush twice a day with a soft baby brush and a smear of fluoride toothpaste as small as a grain of rice.</li>
<li>Plan the first visit to a dentist around the first birthday.</li>
<li>Ask a dentist if there is no tooth by 18 months.</li></ul>
<p>This is general advice and doesn't replace a doctor.</p>`,
      `<p>पहला दाँत आम तौर पर 6 महीने के आसपास दिखता है, पर 4 से 12 महीने या थोड़ा बाद में भी निकले, तो सामान्य है। कौन-सा पहले आए, यह भी अलग हो सकता है।</p>
<h3>मसूड़ों को किससे आराम मिलता है</h3>
<ul><li>फ़्रिज में ठंडी की हुई टीदिंग रिंग, फ़्रीज़र में जमाई हुई नहीं</li>
<li>काटने के लिए साफ़, ठंडा, गीला कपड़ा</li>
<li>आपकी साफ़ उँगली से मसूड़े की हल्की मालिश</li></ul>
<h3>ये न करें</h3>
<ul><li>सुन्न करने वाला जेल या दाँत की गोलियाँ: इनसे बच्चे को नुकसान हो सकता है</li>
<li>अंबर की माला या गले में कुछ भी: दाना गले में अटक सकता है या गला घुट सकता है</li>
<li>चबाने के लिए सख्त बिस्कुट या कच्ची गाजर: टुकड़ा टूट जाता है</li></ul>
<h3>यह दाँतों की वजह से नहीं है</h3>
<p>दाँत निकलने से बच्चा सच में बीमार नहीं पड़ता। 38 °C (100.4 °F) या ज़्यादा बुखार, दस्त या उल्टी की वजह कुछ और होती है। बुखार हो, बच्चा दूध न पिए, या ऐसे रोए कि गोद में भी चुप न हो, तो डॉक्टर को फ़ोन करें। <b>3 महीने से छोटे बच्चे को कोई भी बुखार हो, तो तुरंत डॉक्टर को दिखाएँ।</b></p>
<h3>पहले दाँत से ही सफ़ाई</h3>
<ul><li>दिन में दो बार नरम बेबी ब्रश से ब्रश करें, चावल के दाने जितना फ़्लोराइड टूथपेस्ट लेकर।</li>
<li>पहले जन्मदिन के आसपास दाँतों के डॉक्टर को एक बार दिखा दें।</li>
<li>18 महीने तक एक भी दाँत न आए, तो दाँतों के डॉक्टर से पूछें।</li></ul>
<p>यह सामान्य सलाह है और डॉक्टर की जगह नहीं लेती।</p>`,
    ],
  },
];
