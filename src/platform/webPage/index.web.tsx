import type { WebPageProps } from './types';

const style = { border: 0, width: '100%', height: '100%', background: 'white' };
const HEAD =
  '<!doctype html><meta name="viewport" content="width=device-width"><base target="_blank">' +
  '<style>body{font:16px/1.5 Outfit,system-ui,sans-serif;color:#333238;margin:16px}img{max-width:100%}</style>';

/** A page in a frame of its own: it can't reach the app, and HTML that came with a message can't run anything. */
export const WebPage = ({ uri, html, title, onLoad }: WebPageProps) => (
  <iframe
    title={title}
    style={style}
    onLoad={onLoad}
    sandbox={html ? 'allow-popups' : 'allow-scripts allow-forms allow-popups'}
    {...(html ? { srcDoc: HEAD + html } : { src: uri })}
  />
);
