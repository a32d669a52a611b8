import { useEffect, useEffectEvent, useRef } from 'react';
import type { PdfProps } from './types';

export function Pdf({ uri, title, viewer, onEnd }: PdfProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source && source === frame.current?.contentWindow) onEnd(data === 'shown');
  });
  useEffect(() => {
    const listen = (message: MessageEvent) => hear(message);
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  }, []);
  return (
    <iframe
      ref={frame}
      title={title}
      src={`${viewer}#${encodeURIComponent(uri)}`}
      style={{ border: 0, width: '100%', height: '100%' }}
    />
  );
}
