import './activities';
import type { Baby } from '@contract/babies';
import { openExternalUrl } from '@/foundation/files';
import { navigate } from '@/foundation/navigation';
import {
  LOCAL_STORAGE_DATA_KEY as KEY,
  saveToStorage,
  type TimerRecord,
  type WaitingAction,
} from '@/foundation/storage';
import { alerts } from '@/platform/alert';
import { notificationHandler } from './notificationHandler';

jest.mock('@/foundation/navigation', () => ({ navigate: jest.fn() }));
jest.mock('@/foundation/files', () => ({ openExternalUrl: jest.fn() }));

const mia = { id: 'mia', firstName: 'Mia' } as Baby;
const leo = { id: 'leo', firstName: 'Leo' } as Baby;
const details = (payload: object) => message('open_module_details', payload);
const message = (action: string, payload: object): WaitingAction => ({
  data: { action, payload: JSON.stringify(payload) },
});
const ACTIVITY = 'patient-tracking-activity';

/** What was opened: where, and with which parameters. */
function opened(from: WaitingAction) {
  jest.clearAllMocks();
  notificationHandler(from, [mia, leo]);
  const [inside] = jest.mocked(navigate).mock.calls;
  const [outside] = jest.mocked(openExternalUrl).mock.calls;
  return inside ?? outside ?? [];
}

afterEach(() => {
  for (let alert = alerts.current(); alert; alert = alerts.current()) alerts.close(alert);
});

test.each<[string, WaitingAction, ...unknown[]]>([
  [
    'a form, for its baby',
    message('open_module_add', { module: ACTIVITY, activityType: 'sleep', patientId: 'mia' }),
    'Sleep',
    { babyDetails: mia },
  ],
  [
    'details',
    details({ module: ACTIVITY, activityType: 'diaper', patientId: 'mia' }),
    'DiaperChangeDetails',
    { babyDetails: mia },
  ],
  ['a link is its own payload', { action: 'open_module_details', module: 'documents' } as WaitingAction, 'Documents'],
  ['a list about its baby', details({ module: 'allergy', patientId: 'leo' }), 'Allergies', { babyDetails: leo }],
  [
    'an article, whatever category',
    details({ module: 'article', slug: 'naps', parentCategory: 'sleep' }),
    'ArticleDetail',
    { slug: 'naps' },
  ],
  [
    'a list of articles',
    details({ module: 'article', parentCategory: 'sleep', childCategory: 'all' }),
    'ArticleListScreen',
    { data: { slug: 'sleep', parentCategory: 'sleep', childCategory: 'all' } },
  ],
  ['articles', details({ module: 'article', childCategory: 'all' }), 'ArticleHomeScreen'],
  ['the trends', details({ module: 'baby', screen: 'see_all_trends' }), 'Analytics'],
  [
    'a request',
    message('open_module_edit', { module: 'app-inquiry', appInquiryId: '4' }),
    'ServiceRequestDetails',
    { appInquiryId: '4' },
  ],
  [
    'a page',
    message('open_web_view', { url: 'https://example.org' }),
    'CommonWebView',
    { title: '', uri: 'https://example.org' },
  ],
  ['the browser', message('open_browser', { url: 'https://example.org' }), 'https://example.org'],
  [
    'a mail with all of its text',
    message('trigger_email_send', { email: 'a@b.org', subject: 'Q%20%26%20A', content: 'Milk & honey, 100%' }),
    'mailto:a%40b.org?subject=Q%20%26%20A&body=Milk%20%26%20honey%2C%20100%25',
  ],
  [
    'HTML with its signs',
    message('show_message_html', { content: '&lt;b&gt;Hi&lt;/b&gt;' }),
    'CommonWebView',
    { title: ' ', html: '<b>Hi</b>' },
  ],
])('opens %s', (_, from, ...expected) => {
  const [target, params] = opened(from);
  expect(target).toEqual(expected[0]);
  if (expected[1]) expect(params).toMatchObject(expected[1] as object);
});

test('a running timer refuses a second one of its kind, for its own baby only', () => {
  saveToStorage(KEY.TIMER_DATA, [{ babyId: 'mia', isRunning: true } as TimerRecord]);
  const add = (patientId: string) => message('open_module_add', { module: ACTIVITY, activityType: 'sleep', patientId });
  expect(opened(add('mia'))).toEqual([]);
  expect(alerts.current()?.title).toMatch(/sleep/i);
  expect(opened(add('leo'))[0]).toBe('Sleep');
});

test('symptoms after a vaccination are asked for first, unless the user has already agreed', () => {
  const ask = message('open_module_edit', {
    module: ACTIVITY,
    activityType: 'vaccination',
    activityId: '9',
    patientId: 'mia',
  });
  const form = ['RecordVaccination', { babyDetails: mia, editId: '9' }];
  expect(opened(ask)).toEqual([]);
  alerts.current()?.buttons[0]?.onPress?.();
  expect(jest.mocked(navigate).mock.calls).toEqual([form]);
  expect(opened({ ...ask, foreground: true })).toEqual(form);
});
