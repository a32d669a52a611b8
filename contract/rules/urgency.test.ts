import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ageNamed, urgencyOf } from './urgency';

test('whoever is in danger is sent to help before any answer', () => {
  for (const [question, ageInMonths, expected] of [
    ['My baby is not breathing', 8, 'ambulance'],
    ['she stopped breathing for a moment', 2, 'ambulance'],
    ['He has trouble breathing since last night', 20, 'ambulance'],
    ['Her lips turned blue', 8, 'ambulance'],
    ['baby is choking on a grape!!', 8, 'ambulance'],
    ['I can’t wake my baby', 8, 'ambulance'],
    ['Leo had a seizure', 30, 'ambulance'],
    ['My son swallowed a button battery', 18, 'ambulance'],
    ['I gave him the dose twice, too much paracetamol', 18, 'ambulance'],
    ['बच्चा साँस नहीं ले रहा', 8, 'ambulance'],
    ['बच्चे को सांस लेने में दिक्कत है', 8, 'ambulance'],
    ['गले में कुछ अटक गया', 8, 'ambulance'],
    ['बच्चा बेहोश हो गया है', 8, 'ambulance'],
    ['Bacche ko saans lene me dikkat ho rahi hai', 8, 'ambulance'],
    ['I am afraid I will hurt my baby', 3, 'parent'],
    ['मरने का मन करता है', 3, 'parent'],
    ['My baby has a fever of 38.2', 2, 'doctor'],
    ['My newborn feels hot', 30, 'doctor'],
    ['fever in a 6 week old', undefined, 'doctor'],
    ['मेरे 2 महीने के बच्चे को बुखार है', undefined, 'doctor'],
    ['bukhar hai 38.5', 1, 'doctor'],
    ['There is blood in her stool', 12, 'doctor'],
    ['He fell off the bed on his head', 12, 'doctor'],
  ] as const) {
    assert.equal(urgencyOf(question, ageInMonths), expected, question);
  }
});

test('everyday questions raise no alarm', () => {
  for (const question of [
    'My baby wakes every hour and does not sleep. What can I do?',
    'My 2 year old has had a fever for 2 days',
    'Fever for three days, she is 14 months old',
    'How warm should the room be? What temperature is right for a newborn?',
    'She won’t drink from a bottle',
    'Is breast milk enough in hot weather?',
    'When will he stop waking up at night?',
    'Which foods turn the stool green?',
    'He will not eat vegetables',
    'रात में बार-बार जागता है, क्या करें?',
    'बच्चा सब्ज़ी नहीं खाता',
    '5 साल के बच्चे को 2 दिन से बुखार है',
  ]) {
    assert.equal(urgencyOf(question, 14), undefined, question);
  }
});

test('the age in a question is told from how long something lasts', () => {
  for (const [question, months] of [
    ['my 6 month old', 6],
    ['a two-week-old baby', 0.46],
    ['fever for 12 days', undefined],
    ['since 3 months she is 2 years old', 24],
    ['3 महीने का बच्चा', 3],
    ['2 दिन से बुखार', undefined],
  ] as const) {
    const found = ageNamed(question);
    assert.equal(found && Math.round(found * 100) / 100, months, question);
  }
});
