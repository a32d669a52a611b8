import type { Baby } from '@contract/babies';
import type { Banner } from '@contract/content';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { fakeServer } from '@/foundation/apiFake';
import { setNotificationPayload, switchBaby } from '@/foundation/app/routines';
import { notificationPayloadSelector } from '@/foundation/app/selectors';
import { learnt, questionOf } from '@/foundation/store/answers';
import { createAppStore } from '@/foundation/store/createAppStore';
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

function show(props: object = {}) {
  const store = createAppStore();
  store.dispatch(switchBaby({ id: 'mia' } as Baby));
  const view = (
    <Provider store={store}>
      <BannerComponent screen_name="more" section="top_banner" {...props} />
    </Provider>
  );
  return { store, view, waiting: () => notificationPayloadSelector(store.getState()) };
}
const banners = (...results: Banner[]) => learnt(questionOf(getAppBannerList, { data: ALL }), { data: { results } });
/** Banners beside the first are drawn a moment later. */
async function press(name: string) {
  const button = await screen.findByRole('button', { name });
  await act(async () => fireEvent.press(button));
}

test('a banner acts once, and for the current baby', async () => {
  const { store, view, waiting } = show();
  store.dispatch(banners(banner(''), banner('documents')));
  render(view);
  await press('nameless');
  const { action, payload = '' } = waiting().data ?? {};
  expect([action, JSON.parse(payload)]).toEqual(['open_module_details', { module: 'documents', patientId: 'mia' }]);

  store.dispatch(setNotificationPayload({}));
  await press('documents');
  expect(waiting()).toEqual({});
});

test('the banner for friends opens the share sheet alone', async () => {
  const { store, view, waiting } = show({ slug: 'refer_a_friend' });
  store.dispatch(banners(banner('refer_a_friend')));
  render(view);
  await press('refer_a_friend');
  expect(share).toHaveBeenCalledTimes(1);
  expect(waiting()).toEqual({});
});

test('all places share one request; when it fails they leave no gap', async () => {
  const sent = fakeServer(() => 'offline');
  const { toJSON } = render(show().view);
  expect(toJSON()).not.toBeNull();
  await waitFor(() => expect(toJSON()).toBeNull());
  expect(sent).toHaveLength(1);
});
