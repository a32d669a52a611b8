import { findFocusedRoute } from '@react-navigation/native';
import { linking, pages } from './linking';
import { firstRoutes, MORE_ROUTES, SIGNED_IN_ROUTES, SIGNED_OUT_ROUTES, TAB_ROUTES } from './routes';

const mockTab = new Map<string, string>();
jest.mock('@/platform/links/address', () => ({
  pageAddress: () => '/',
  tabStorage: {
    getItem: (key: string) => mockTab.get(key) ?? null,
    setItem: (key: string, value: string) => mockTab.set(key, value),
    removeItem: (key: string) => mockTab.delete(key),
    clear: () => mockTab.clear(),
  },
}));
let mockRoutes: readonly string[] = ['HomeTab'];
let mockOpen: object = {};
jest.mock('@/foundation/navigation', () => ({
  navigationRef: { isReady: () => true, getRootState: () => ({ ...mockOpen, routeNames: mockRoutes }) },
}));

type State = Parameters<NonNullable<typeof linking.getPathFromState>>[0];
const addressOf = (state: State) => linking.getPathFromState!(state);
const focusedAt = (address: string) => findFocusedRoute(linking.getStateFromPath!(address)!);

const overTabs = (name: string, params?: object): State => ({
  routes: [{ name: 'HomeTab' }, { name, params }],
  index: 1,
});
function open(state: State) {
  mockOpen = state;
  return pages.inFront()!;
}
const inTabs = (name: string, state?: State): State => ({
  routes: [{ name: 'HomeTab', state: { routes: [{ name, state: state as any }] } }],
});
const inMore = (name: string) => inTabs('MoreStack', { routes: [{ name }] });

test('every screen has an address of its own that leads back to it', () => {
  const states: [string, State][] = [
    ...SIGNED_IN_ROUTES.map((name): [string, State] => [name, overTabs(name)]),
    ...TAB_ROUTES.filter((name) => name !== 'MoreStack').map((name): [string, State] => [name, inTabs(name)]),
    ...MORE_ROUTES.map((name): [string, State] => [name, inMore(name)]),
  ];
  const addresses = states.map(([, state]) => addressOf(state));
  expect(new Set(addresses).size).toBe(states.length);
  expect(addresses.map((address) => focusedAt(address)?.name)).toEqual(states.map(([name]) => name));
});

test('the home screen lies behind a screen that was opened by its address', () => {
  expect(linking.getStateFromPath!('/add-symptoms')?.routes.map(({ name }) => name)).toEqual([
    'HomeTab',
    'AddSymptoms',
  ]);
  expect(linking.getStateFromPath!('/no-such-place')).toBeUndefined();
});

test('before the sign-in the first page lies behind the others', () => {
  mockRoutes = SIGNED_OUT_ROUTES;
  const pages = ['/', '/landing', '/forgot'].map((address) => linking.getStateFromPath!(address)?.routes);
  expect(pages.map((routes) => routes?.map(({ name }) => name))).toEqual([
    ['Landing'],
    ['Landing'],
    ['Landing', 'Forgot'],
  ]);
  mockRoutes = ['HomeTab'];
});

test('an address names records; what else a screen was given stays in the tab, and passwords nowhere', () => {
  const params = { babyId: 'mia', title: 'Mia', babyDetails: { id: 'mia', firstName: 'Mia' } };
  const { address } = open(overTabs('BabyProfile', params));
  expect(address).toBe('/baby-profile?babyId=mia');
  expect(focusedAt(address)?.params).toEqual(params);
  mockTab.clear();
  expect(focusedAt(address)?.params).toEqual({ babyId: 'mia' });

  open(overTabs('Otp', { email: 'ana@example.org', form: { password: 'Abcdef1!' } }));
  expect(focusedAt('/otp')?.params).toEqual({ email: 'ana@example.org', form: {} });
  expect([...mockTab.values()].join()).not.toContain('Abcdef1!');
});

test.each(['{"babyId":"leo"}', '{}', ''])(
  'a page for which an earlier version kept %j opens by its address',
  (kept) => {
    mockTab.set('/baby-profile?babyId=mia', kept);
    expect(focusedAt('/baby-profile?babyId=mia')).toEqual(
      expect.objectContaining({ name: 'BabyProfile', params: { babyId: 'mia' } }),
    );
  },
);

test.each([
  ['/common-web-view?title=Sign%20in%20again&uri=https://elsewhere.example', {}],
  ['/otp?loginForward=true&email=ana@example.org', {}],
  ['/baby-profile?babyId=mia&babyDetails=leo&constructor=1', { babyId: 'mia' }],
])('whoever writes %s sets what the screen lets through', (address, params) => {
  expect(focusedAt(address)?.params).toEqual(params);
});

test.each([
  ['a new parent proves the address first', {}, false, ['EmailVerification', 'OnBoarding', 'HomeTab']],
  ['and adds a baby next', { emailVerified: true }, false, ['OnBoarding', 'HomeTab']],
  ['a doctor has none', { emailVerified: true }, true, ['HomeTab']],
  ['everybody else starts at home', { emailVerified: true, onBoarded: true }, false, ['HomeTab', 'OnBoarding']],
])('%s', (_, user, isDoctor, routes) => {
  expect(firstRoutes(user, isDoctor)).toEqual(routes);
});
