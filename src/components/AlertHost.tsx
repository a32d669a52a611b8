/*
 * Subscribes to the request held in `alerts`, outside React, and maps its title, message and
 * buttons onto a `ResultCard`; without a request the card is hidden.
 */
import { useSyncExternalStore } from 'react';
import { type AlertButton, alerts } from '@/platform/alert';
import { ResultCard } from './ResultCard';

/** Draws what `alertBox` asks for, one alert after the other. Stands once, beside the navigation. */
export function AlertHost() {
  const request = useSyncExternalStore(alerts.subscribe, alerts.current, alerts.current);
  const close = () => request && alerts.close(request);
  const answer = (button: AlertButton) => () => {
    // Closing comes before the handler, so the answered request is already given up when `onPress`
    // runs, even if that raises another alert or throws.
    close();
    button.onPress?.();
  };
  return (
    <ResultCard
      visible={!!request}
      title={request?.title}
      text={request?.message}
      closes={{ back: request?.cancelable, outside: request?.cancelable }}
      onClose={close}
      buttons={request?.buttons.map((button, index) => ({
        title: button.text,
        look: button.style === 'destructive' ? 'danger' : index ? 'outline' : 'filled',
        onPress: answer(button),
      }))}
    />
  );
}
