import { startActivityAsync } from 'expo-intent-launcher';
import { Platform } from 'react-native';
import { files } from '.';

jest.mock('expo-file-system', () => require('../fileSystemFake'));
const mockShown: unknown[] = [];
jest.mock('expo-sharing', () => ({ shareAsync: async (uri: string) => void mockShown.push(uri) }));

test('a document opens as often as somebody wants to read it', async () => {
  await files.open('https://server/1', 'Report.pdf');
  await files.open('https://server/1', 'Report.pdf');
  if (Platform.OS === 'ios') return expect(mockShown).toEqual(Array(2).fill('file:///documents/Report.pdf'));
  // Other apps may neither see the app's files nor guess what they are.
  const lent = { data: 'content:///documents/Report.pdf', flags: 1, type: 'application/pdf' };
  expect(jest.mocked(startActivityAsync).mock.calls).toEqual(Array(2).fill(['android.intent.action.VIEW', lent]));
});
