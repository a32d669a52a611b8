import type { Baby } from '@contract/babies';
import type { Banner } from '@contract/content';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { UnknownAction } from 'redux';
import { fakeServer } from '@/foundation/apiFake';
import { setNotificationPayload, switchBaby } from '@/foundation/app/routines';
import { notificationPayloadSelector } from '@/foundation/app/selectors';
import { onScreen } from '@/foundation/onScreen';
import { learnt, questionOf } from '@/foundation/store/answers';
import { share } from '@/platform/share';
import { BannerComponent } from './BannerComponent';
import { getAppBannerList } from './calls';
import { ALL } from './useBanners';

jest.mock('@/platform/share', () => ({ share: jest.fn(async () => 'dismissed') }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

const banner = (slug: string) =>
  ({
    id: slug || 'nameless',
    slug,
    screen: 'more',
    placement: 'top_banner',
    order: 1,
    expiryDate: '2099-01-01',
    image: { name: slug || 'nameless', original: 'a.png' },
    action: 'open_module_details',
    payload: { module: 'documents', patientId: 'somebody else' },
  }) as Banner;

function show(props: object, ...actions: UnknownAction[]) {
  const { store, wrapper } = onScreen(switchBaby({ id: 'mia' } as Baby), ...actions);
  const { toJSON } = render(<BannerComponent screen_name="more" section="top_banner" {...props} />, { wrapper });
  return { store, toJSON, waiting: () => notificationPayloadSelector(store.getState()) };
}
const banners = (...results: Banner[]) => learnt(questionOf(getAppBannerList, { data: ALL }), { data: { results } });
/** Banners beside the first are drawn a moment later. */
async function press(name: string) {
  const button = await screen.findByRole('button', { name });
  await act(async () => fireEvent.press(button));
}

test('a banner acts once, and for the current baby', async () => {
  const { store, waiting } = show({}, banners(banner(''), banner('documents')));
  await press('nameless');
  const { action, payload = '' } = waiting().data ?? {};
  expect([action, JSON.parse(payload)]).toEqual(['open_module_details', { module: 'documents', patientId: 'mia' }]);

  store.dispatch(setNotificationPayload({}));
  await press('documents');
  expect(waiting()).toEqual({});
});

test('the banner for friends opens the share sheet alone', async () => {
  const { waiting } = show({ slug: 'refer_a_friend' }, banners(banner('refer_a_friend')));
  await press('refer_a_friend');
  expect(share).toHaveBeenCalledTimes(1);
  expect(waiting()).toEqual({});
});

test('all places share one request; when it fails they leave no gap', async () => {
  const sent = fakeServer(() => 'offline');
  const { toJSON } = show({});
  expect(toJSON()).not.toBeNull();
  await waitFor(() => expect(toJSON()).toBeNull());
  expect(sent).toHaveLength(1);
});
