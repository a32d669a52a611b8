// Shows the PDF whose address stands behind the "#". A page by itself, since Android's web views can't show one either.

/** Pages are drawn sharper than the screen, so that they can be enlarged. */
const SHARPNESS = Math.min(3, devicePixelRatio * 1.5);

/** Whoever shows this page learns whether there is something to see. */
function tell(state) {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(state);
  else parent.postMessage(state, location.origin);
}

/** As many pages are drawn as are near: forty of them would fill the memory of a phone. */
const near = new IntersectionObserver(
  (entries) => {
    for (const { target, isIntersecting } of entries) (isIntersecting ? target.draw : target.clear)();
  },
  { rootMargin: '50% 0%' },
);

function addPage(pdf, number, shape) {
  const canvas = document.createElement('canvas');
  let drawing;
  let drawn;
  async function draw() {
    const page = await pdf.getPage(number);
    const { width, height } = page.getViewport({ scale: 1 });
    canvas.style.aspectRatio = width / height;
    const viewport = page.getViewport({ scale: (canvas.clientWidth * SHARPNESS) / width });
    Object.assign(canvas, { width: viewport.width, height: viewport.height });
    drawing = page.render({ canvas, viewport });
    await drawing.promise.catch(() => {}); // it has left the screen meanwhile
    const { items } = await page.getTextContent();
    canvas.setAttribute('aria-label', items.map(({ str }) => str).join(' '));
  }
  canvas.draw = () => {
    drawn ??= draw();
    return drawn;
  };
  canvas.clear = () => {
    drawing?.cancel();
    drawn = undefined;
    canvas.width = 0;
  };
  canvas.setAttribute('role', 'img');
  canvas.setAttribute('aria-label', `${number} / ${pdf.numPages}`);
  canvas.style.aspectRatio = shape;
  document.querySelector('main').append(canvas);
  near.observe(canvas);
  return canvas;
}

async function show(url) {
  const { getDocument, GlobalWorkerOptions } = await import('./pdf.min.mjs');
  GlobalWorkerOptions.workerSrc = new URL('pdf.worker.min.mjs', location.href).href;
  const pdf = await getDocument({
    url,
    wasmUrl: new URL('wasm/', location.href).href,
    disableStream: true, // what is looked at comes first, the rest of the file after it
  }).promise;
  const { width, height } = (await pdf.getPage(1)).getViewport({ scale: 1 });
  await addPage(pdf, 1, width / height).draw();
  for (let number = 2; number <= pdf.numPages; number++) addPage(pdf, number, width / height);
}

show(decodeURIComponent(location.hash.slice(1))).then(
  () => tell('shown'),
  () => tell('failed'),
);
