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
    ['Milk', ['Cheddar'], false],
    ['Sweet potato', ['Potato'], false],
  ] as const) {
    assert.equal(holdsAllergen([...names], allergy), expected, `${allergy} in ${names.join(', ')}`);
  }
});
