import { widgetStore } from '@/platform/widgetStore';
import { resetAllData } from './api';
import { getWidgetQueryParameters } from './widgets';

test('signing out takes the data of every baby', () => {
  jest.spyOn(widgetStore, 'clear');
  resetAllData();
  expect(widgetStore.clear).toHaveBeenCalledTimes(1);
});

test.each([
  ['x?babyId=12&action=start&isFromWidget=true', { babyId: '12', action: 'start', isFromWidget: 'true' }],
  ['x?a=1&b&=2&c=', { a: '1' }],
  ['x?a=1=2&name=a%20b+c', { a: '1', name: 'a b+c' }],
  ['x?a=b?c', { a: 'b?c' }],
  ['x?good=1&bad=%E0%A4', {}],
  ['x', {}],
  [undefined as never, {}],
])('%s is read', (link, values) => expect(getWidgetQueryParameters(link)).toEqual(values));
