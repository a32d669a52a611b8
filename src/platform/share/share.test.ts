import { File } from 'expo-file-system';
import { Platform, Share } from 'react-native';
import { share } from '.';

jest.mock('expo-file-system', () => require('../fileSystemFake'));
const mockShared: string[] = [];
jest.mock('expo-sharing', () => ({
  async shareAsync(uri: string) {
    if (!uri.startsWith('file:')) throw new Error('Only local file URLs are supported');
    mockShared.push(uri);
  },
}));

const drawn = `data:image/png;base64,${btoa('a picture')}`;

test('a drawn picture is handed on as a file, which other apps know by its name', async () => {
  await share({ url: drawn });
  expect(mockShared).toEqual([expect.stringMatching(/\.png$/)]);
  expect(await new File(mockShared[0]!).text()).toBe('a picture');
});

test('with a picture, Android takes no text; an iPhone shows both in one sheet', async () => {
  const sheet = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.dismissedAction });
  mockShared.length = 0;
  const outcome = await share({ message: 'Happy birthday', url: drawn });
  if (Platform.OS === 'android') {
    expect([outcome, mockShared.length, sheet.mock.calls.length]).toEqual(['shared', 1, 0]);
  } else {
    expect(outcome).toBe('dismissed');
    expect(sheet).toHaveBeenCalledWith({ message: 'Happy birthday', url: expect.stringMatching(/^file:.*\.png$/) });
  }
});

test('an iPhone opens its sheet once the menu is gone that asked for it', async () => {
  const sheet = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.sharedAction });
  sheet.mockClear();
  const sharing = share({ message: 'A post' });
  await new Promise((done) => setTimeout(done, 250)); // the menu takes 180 to leave
  expect(sheet).toHaveBeenCalledTimes(Platform.OS === 'ios' ? 0 : 1);
  await sharing;
  expect(sheet).toHaveBeenCalledTimes(1);
});
