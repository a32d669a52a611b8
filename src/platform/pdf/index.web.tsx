import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PdfProps } from './types';

export function Pdf({ uri, title, viewer, onEnd }: PdfProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const address = `${viewer}#${encodeURIComponent(uri)}`;
  const [first] = useState(address);
  useEffect(() => {
    // Neither loads the page anew nor becomes a step of the way back.
    if (address !== first) frame.current?.contentWindow?.location.replace(address);
  }, [address]);
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source && source === frame.current?.contentWindow) onEnd(data === 'shown');
  });
  useEffect(() => {
    const listen = (message: MessageEvent) => hear(message);
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  }, []);
  return <iframe ref={frame} title={title} src={first} style={{ border: 0, width: '100%', height: '100%' }} />;
}
