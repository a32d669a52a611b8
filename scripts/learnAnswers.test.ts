import assert from 'node:assert/strict';
import { test } from 'node:test';
import { openLearnt } from '../server/features/assistant/finder';
import { allSources } from '../server/features/assistant/sources';
import { fingerprintOf, readQuestions } from './learnAnswers';

/** Fewer than this teach nobody how parents ask. */
const ENOUGH = 3;

test('each text can be asked for', async () => {
  const asked = readQuestions().map(({ id }) => id);
  const silent = (await allSources()).filter(({ id }) => asked.filter((one) => one === id).length < ENOUGH);
  assert.deepEqual(
    silent.map(({ id, shelf }) => `write questions for "${id}" into server/content/questions/${shelf}.tsv`),
    [],
    'docs/kivo.md says how.',
  );
});

test('what answers are found by belongs to the questions', () => {
  const isSo = openLearnt().fingerprint === fingerprintOf(readQuestions());
  assert.ok(isSo, 'Questions have changed: run "npm run learn".');
});
