import { useEffect, useState, useSyncExternalStore } from 'react';
import { Alert, Platform } from 'react-native';
import { type AlertButton, type AlertRequest, alerts } from '@/platform/alert';
import { Curtain } from './Curtain';
import { ResultCard } from './ResultCard';
import { Alone, countOpen } from './turns';

const answer = (request: AlertRequest, button: AlertButton) => () => {
  if (alerts.current() !== request) return; // pressed twice
  alerts.close(request);
  button.onPress?.();
};

/** Draws what `alertBox` asks for, one alert after the other. Stands once, beside the navigation. */
export function AlertHost() {
  const request = useSyncExternalStore(alerts.subscribe, alerts.current, alerts.current);
  const [drawn, setDrawn] = useState<AlertRequest>();
  useEffect(() => {
    // iOS refuses to show a card of ours beside an open sheet; its own alerts lie over everything.
    const covered = Platform.OS === 'ios' && countOpen() > (drawn ? 1 : 0);
    setDrawn(covered ? undefined : request);
    if (!covered || !request) return;
    const buttons = request.buttons.map((button) => ({ ...button, onPress: answer(request, button) }));
    Alert.alert(request.title, request.message, buttons);
  }, [request]);
  return (
    <>
      <Curtain />
      <Alone value={Platform.OS === 'ios'}>
        <ResultCard
          visible={!!drawn}
          title={drawn?.title}
          text={drawn?.message}
          closes={{ back: drawn?.cancelable, outside: drawn?.cancelable }}
          onClose={() => {
            if (!drawn) return;
            alerts.close(drawn);
            drawn.onCancel?.();
          }}
          buttons={drawn?.buttons.map((button, index) => ({
            title: button.text,
            look: button.style === 'destructive' ? 'danger' : index ? 'outline' : 'filled',
            onPress: answer(drawn, button),
          }))}
        />
      </Alone>
    </>
  );
}
