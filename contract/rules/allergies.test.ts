import assert from 'node:assert/strict';
import { test } from 'node:test';
import { holdsAllergen } from './allergies';

test('an allergy is found in a medicine or a food by each of its names', () => {
  for (const [allergy, names, expected] of [
    ['Amoxicillin', ['Bramblecap Suspension', 'Amoxicillin'], true],
    ['amoxicillin ', ['AMOXICILLIN 125 mg syrup'], true],
    ['Amoxicillin', ['एमोक्सिसिलिन सिरप'], true],
    ['एमोक्सिसिलिन', ['Bramblecap Capsule', 'Amoxicillin'], true],
    ['Penicillins', ['Amoxicillin'], true],
    ['Cetirizine', ['Cetirizine hydrochloride'], true],
    ['Iron drops', ['Elemental iron (as ferrous ascorbate)'], true],
    ['Acetaminophen', ['पैरासिटामोल'], true],
    ['पेरासीटामॉल', ['Moonpebble Fever Syrup', 'Paracetamol'], true],
    ['अमॉक्सीसिलिन', ['Amoxicillin125'], true],
    ['आईबूप्रोफेन', ['Ibuprofen'], true],
    ['Penicillin', ['Amoxiclav drops'], true],
    ['Grandpa’s balm (camphor)', ['camphor'], true],
    ['Zinc oxide', ['Zinc (as zinc sulphate)'], false],
    ['Zinc', ['Zinc oxide'], true],
    ['Iron', ['Ironwood tea'], false],
    ['Amoxicillin', ['Azithromycin', 'Moonpebble Fever Syrup'], false],
    ['Wool', ['Vitamin D'], false],
    ['Wool', ['', '  '], false],
    ['!', ['Vitamin D', ''], false],
    ['PEANUT', ['Peanut'], true],
    ['मूंगफली', ['Grandma’s peanut porridge'], true],
    ['Egg', ['अंडा'], true],
    ['Egg', ['Eggplant'], false],
    ['अंडे', ['Egg'], true],
    ['Milk', ['Cookies'], true],
    ['Milk', ['खीरा'], false],
    ['Milk', ['Cheddar'], true],
    ['Dairy', ['घी'], true],
    ['लैक्टोज़', ['Plain curd'], true],
    ['पनीर', ['Butter'], true],
    ['Milk', ['Coconut milk', 'Peanut butter', 'माँ का दूध'], false],
    ['Gluten', ['सूजी'], true],
    ['Gluten', ['Oats'], true],
    ['Wheat', ['Oats', 'Gram flour'], false],
    ['Tree nuts', ['काजू'], true],
    ['Nuts', ['Peanut butter'], true],
    ['Cashew nuts', ['Peanut'], false],
    ['Peanut', ['Coconut', 'Nutmeg'], false],
    ['Egg', ['Noodles'], true],
    ['Soy', ['Soya sauce'], true],
    ['Sweet potato', ['Potato'], false],
    ['Potato', ['Sweet potato'], false],
  ] as const) {
    assert.equal(holdsAllergen([...names], allergy), expected, `${allergy} in ${names.join(', ')}`);
  }
});
