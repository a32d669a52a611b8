import '@/shell/texts';
import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { symptomsLog } from './symptomsLog';

const { start, refuse, toRecord } = symptomsLog([{ type: 'length', unit: 'cm' }]);
const empty = start('2026-03-10T03:00:00.000Z');

test.each<[string, object, RegExp | undefined]>([
  ['nothing', {}, /at least one symptom/],
  ['symptoms alone', { symptoms: ['cough'] }, undefined],
  ['a temperature without a place', { symptoms: ['cough'], reading: { temperature: 38, unit: 'c' } }, /where/i],
  [
    'a record that never said the place',
    { symptoms: ['cough'], reading: { temperature: 38, unit: 'c' }, mode: '' },
    undefined,
  ],
  ['both', { symptoms: ['cough'], reading: { temperature: 38, unit: 'c' }, mode: 'ear' }, undefined],
])('%s', (_, entered, refusal) => {
  const said = refuse!({ ...empty, ...entered }) || undefined;
  expect(said).toEqual(refusal && expect.stringMatching(refusal));
});

test('a note added by somebody with other units changes no measurement', () => {
  const measures = { height: 24.5, heightUnit: 'inch', weight: 16.53125, weightUnit: 'lbs' };
  const temperature = { temperature: 100.5, unit: 'f', mode: 'ear' };
  const symptoms = {
    symptoms: ['fever'],
    growth: { growth: { ...measures, headCircumference: 0, headCircumferenceUnit: 'cm' } },
    temperature: { temperature: { ...temperature, symptoms: [] } },
  };
  const record = { startDate: empty.time, symptoms } as unknown as Activity;
  expect(toRecord(start('', record))).toMatchObject({ symptoms: { growth: measures, temperature } });
});

test.each<[symptom: string, dob: string, warning: string | undefined]>([
  ['abnormal-breathing', '2024-03-10', 'breathing'],
  ['fever', '2026-01-10', 'fever'],
  ['no-appetite', '2026-01-10', 'weak'],
  ['no-appetite', '2024-03-10', undefined],
  ['cough', '2026-01-10', undefined],
])('%s of a baby born on %s is no reason to say that all will be well: %s', (symptom, dob, warning) => {
  const saved = { startDate: empty.time, symptoms: { symptoms: [symptom] } } as Activity;
  const alarm = symptomsLog([]).alarm!(saved, { firstName: 'Mia', dob } as Baby);
  expect(alarm).toEqual(warning && expect.objectContaining({ props: expect.objectContaining({ warning }) }));
});
