import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { navigate } from '@/foundation/navigation';

/** The way to the assistant, for every button that leads there. */
export function openAssistant() {
  trackEvent(`ask_kivo_${AnalyticsEvents.baby_dashboard.floating_button_pressed}`, { screen: 'baby-dashboard' });
  navigate('AskKivo');
}
