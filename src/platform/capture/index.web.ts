import { dataAddressOf } from '@/platform/content';
import type { CaptureView } from './types';

/** A picture made of markup can't fetch anything, so all that it refers to moves inside. */
async function selfContained(markup: string): Promise<string> {
  const found = markup.matchAll(/(?:url\((?:"|'|&quot;)?|src=")((?:https?:|blob:|\/)[^"')&]+)/g);
  const urls = [...new Set([...found].map(([, url]) => url!))];
  const contents = await Promise.all(urls.map((url) => dataAddressOf(url).catch(() => 'data:,')));
  return urls.reduce((text, url, at) => text.replaceAll(url, contents[at]!), markup);
}

const styleRules = () =>
  [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules].map((rule) => rule.cssText)).join('');

export const captureView: CaptureView = async (view, quality = 0.8) => {
  const element = view.current as unknown as HTMLElement;
  const { width, height } = element.getBoundingClientRect();
  const page = await selfContained(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
      <style><![CDATA[${styleRules()}]]></style>
      <foreignObject width="100%" height="100%">${new XMLSerializer().serializeToString(element)}</foreignObject>
    </svg>`,
  );
  const image = new Image();
  image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(page)}`;
  await image.decode();

  const scale = Math.max(3, window.devicePixelRatio); // as sharp as from a phone
  const canvas = document.createElement('canvas');
  canvas.width = width * scale;
  canvas.height = height * scale;
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.drawImage(image, 0, 0, canvas.width, canvas.height);
  return new Promise((resolve, reject) => {
    const take = (blob: Blob | null) =>
      blob ? resolve(URL.createObjectURL(blob)) : reject(new Error('The view is too large to be drawn'));
    canvas.toBlob(take, 'image/jpeg', quality);
  });
};
