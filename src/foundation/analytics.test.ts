import { analyticsService, attributionService } from '@/platform/analytics';
import { trackEvent } from './analytics';

test('an event reaches both services, even when the first one fails', () => {
  const first = jest.spyOn(analyticsService, 'logEvent').mockImplementation(() => {
    throw new Error('down');
  });
  const second = jest.spyOn(attributionService, 'logEvent');
  trackEvent(null as never);
  trackEvent(' Medical Reports_add_document ');
  trackEvent('bath-time_activity_add_pressed', { screen: 'baby-dashboard' });
  expect(first).toHaveBeenCalledWith('medicalreports_add_document', {});
  expect(second).toHaveBeenLastCalledWith('bathtime_activity_add_pressed', { screen: 'baby-dashboard' });
});
