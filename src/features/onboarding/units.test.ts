import { choiceOf, getDefaultUnitRecords } from './units';

const units = (records: { unit: string }[]) => records.map(({ unit }) => unit);

test.each([
  ['nothing chosen yet', [], ['cm', 'kg', 'ml', 'f', '12hr']],
  [
    'the other ones',
    getDefaultUnitRecords({ measures: 'inch/lbs/oz', temperature: 'c', timeFormat: '24hr' }),
    ['inch', 'lbs', 'oz', 'c', '24hr'],
  ],
])('units are saved as they were read: %s', (_, stored, expected) => {
  const records = getDefaultUnitRecords(choiceOf(stored));
  expect(units(records)).toEqual(expected);
  expect(records.map(({ type }) => type)).toEqual(['length', 'weight', 'volume', 'temperature', 'hour_format']);
});
