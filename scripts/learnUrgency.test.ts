import assert from 'node:assert/strict';
import { test } from 'node:test';
import weights from '../contract/rules/urgencyWeights.json';
import { learnUrgency } from './learnUrgency';

test('what the alarm has learnt belongs to its messages', () => {
  const learnt = learnUrgency();
  const isSo = JSON.stringify(learnt) === JSON.stringify(weights);
  assert.ok(isSo, 'Messages or the way they are read have changed: run "npm run learn".');
});
