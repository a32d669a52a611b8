import { File } from 'expo-file-system';
import { keptFiles } from '.';

jest.mock('expo-file-system', () => require('../fileSystemFake'));

test('picked files wait where the system clears nothing away, and go without a word', async () => {
  new File('file:///picked/1.jpg').write('one');
  new File('file:///picked/2.jpg').write('two');
  await keptFiles.dropAll(); // nothing was ever kept
  await keptFiles.keep('a', 'file:///picked/1.jpg');
  await keptFiles.keep('b', 'file:///picked/2.jpg');
  const kept = await keptFiles.find('b');
  expect(kept).toMatch(/^file:\/\/\/documents\//);
  expect(await new File(kept!).text()).toBe('two');

  await keptFiles.drop(['b', 'never kept', 'a']);
  expect([await keptFiles.find('a'), await keptFiles.find('b')]).toEqual([undefined, undefined]);
  await keptFiles.keep('a', 'file:///picked/1.jpg');
  await keptFiles.dropAll();
  expect(await keptFiles.find('a')).toBeUndefined();
});
