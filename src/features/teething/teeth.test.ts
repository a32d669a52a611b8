import type { Activity } from '@contract/types';
import { eruptedTeeths, listTeeths, lowerTeethData, monthList, upperTeethData } from './teeth';

test('records of teeth name teeth of the chart', () => {
  const tooth = { tooth: 'first_molar', position: 'lower', direction: 'right' };
  const image = { id: 'i1', original: 'a.jpg' };
  const records = [
    { id: '1', teething: tooth, images: [image] },
    { id: '2' },
    { id: '3', teething: tooth },
  ] as unknown as Activity[];
  const erupted = eruptedTeeths(records);
  expect(erupted.map(({ teethKey, teethingData }) => [teethKey, teethingData.id])).toEqual([
    ['first_molar_lower_right', '1'],
    ['first_molar_lower_right', '3'],
  ]);
  expect(erupted.map(({ images }) => images)).toEqual([[{ ...image, url: 'a.jpg' }], undefined]);
  expect(listTeeths[erupted[0]!.teethKey]?.display_name).toBe('first molar');
  expect(Object.keys(listTeeths)).toHaveLength(20);
  expect([upperTeethData[0]!.erupt, lowerTeethData.at(-1)!.erupt_month]).toEqual(['8-12 mos.', [6, 10]]);
  expect(monthList.map(({ value }) => value)).toEqual(Array.from({ length: 37 }, (_, value) => value));
});
