import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { images } from '@/assets/images';
import { type FakeAnswer, fakeServer } from '@/foundation/apiFake';
import { setCurrentNetworkState, setUser } from '@/foundation/app/routines';
import { userSelector } from '@/foundation/app/selectors';
import { onScreen } from '@/foundation/onScreen';
import { addTexts } from '@/foundation/texts';
import { alerts } from '@/platform/alert';
import { media } from '@/platform/media';
import { texts } from '../texts';
import { CustomProfileSelect } from './CustomProfileSelect';

jest.mock('@/foundation/permissions', () => ({ checkPermission: async () => true, isRefused: async () => false }));
jest.mock('@/platform/media', () => ({ media: { library: jest.fn(), interrupted: async () => [] } }));

addTexts(texts);

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

function showPhoto(props: Partial<Parameters<typeof CustomProfileSelect>[0]>) {
  const { store, wrapper } = onScreen(setUser({ id: 5, firstName: 'Ana', profileImage: { id: 1 } } as any));
  render(
    <CustomProfileSelect
      photo="https://example.org/a.jpg"
      placeholder={images.userDefaultIcon}
      isOwn
      onPhoto={() => {}}
      uploadRunning={() => {}}
      {...props}
    />,
    { wrapper },
  );
  return store;
}

test('users can delete their own photo', async () => {
  const sent = fakeServer(() => [200, { success: true }]);
  const store = showPhoto({});
  await press('Profile photo');
  await press('Edit profile photo');
  await press('Delete');
  act(() => alerts.current()?.buttons.at(-1)?.onPress?.());
  await waitFor(() => expect(userSelector(store.getState())).toEqual({ id: 5, firstName: 'Ana', profileImage: {} }));
  expect(sent.map(({ method, path }) => `${method} ${path}`)).toEqual(['DELETE /user/5/profileImage']);
});

test.each([
  ["a baby's photo", { isOwn: false }, ['Profile photo', 'Edit profile photo']],
  ['a photo that is not there yet', { photo: undefined }, ['Profile photo']],
])('nobody can delete %s', async (_, props, way) => {
  showPhoto(props);
  for (const name of way) await press(name);
  expect(await screen.findByRole('button', { name: 'Take a photo' })).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Delete' })).toBeNull();
});

test('a form can wait for its photo from the moment that the library opens', async () => {
  fakeServer(() => [201, { filename: 'a.jpg' }]);
  let take = (_: { uri: string; mime: string; size: number }[]) => {};
  jest.mocked(media.library).mockReturnValue(
    new Promise((resolve) => {
      take = resolve;
    }),
  );
  const told: unknown[] = [];
  showPhoto({
    photo: undefined,
    uploadRunning(isRunning) {
      told.push(isRunning);
    },
    onPhoto: ({ filename }) => told.push(filename),
  });
  await press('Profile photo');
  await press('Choose from your photos');
  await waitFor(() => expect(told).toEqual([false, true]));
  take([{ uri: 'a', mime: 'image/jpeg', size: 10 }]);
  await waitFor(() => expect(told).toEqual([false, true, 'a.jpg', false]));
});

test('a photo that was chosen without a connection is sent once there is one', async () => {
  const failures: FakeAnswer[] = ['offline'];
  fakeServer(() => failures.shift() ?? [201, { filename: 'a.jpg' }]);
  jest.mocked(media.library).mockResolvedValue([{ uri: 'a', mime: 'image/jpeg', size: 10 }]);
  const onPhoto = jest.fn();
  const store = showPhoto({ photo: undefined, onPhoto });
  act(() => void store.dispatch(setCurrentNetworkState(false)));
  await press('Profile photo');
  await press('Choose from your photos');
  await screen.findByRole('button', { name: 'Try again' });
  act(() => void store.dispatch(setCurrentNetworkState(true)));
  await waitFor(() => expect(onPhoto).toHaveBeenCalledWith(expect.objectContaining({ filename: 'a.jpg' })));
});
