import assert from 'node:assert/strict';
import { test } from 'node:test';
import { askedAbout } from './askedAbout';

const FAMILY = ['Mia', 'Leo', 'Vihaan', 'Siya', 'Meena', 'Kai', 'Alex', 'आरव'].map((firstName) => ({
  id: firstName,
  firstName,
}));

test('a question names its children in either script, and nobody whose name only sounds like a small word', () => {
  for (const [question, named] of [
    ['Can Leo have peanuts?', 'Leo'],
    ['लियो को बुखार है, 38.2 °C', 'Leo'],
    ['क्या मिया को मूँगफली दे सकते हैं?', 'Mia'],
    ['विहान और सिया दोनों को दस्त हैं', 'Vihaan Siya'],
    ['एलेक्स रात से रो रहा है', 'Alex'],
    ['aarav ko khansi hai', 'आरव'],
    ['क्या यह बच्चे के लिए ठीक है? रात में कई बार उठती है, मैं क्या करूँ', ''],
    ['कल से बुखार है, दूध भी नहीं पी रही', ''],
  ] as const) {
    assert.equal(
      askedAbout(question, FAMILY)
        .map(({ id }) => id)
        .join(' '),
      named,
      question,
    );
  }
});

test('the child who is shown stays in a question that names another', () => {
  assert.deepEqual(
    askedAbout('मिया को क्या दें', FAMILY, 'Leo').map(({ id }) => id),
    ['Mia', 'Leo'],
  );
});
