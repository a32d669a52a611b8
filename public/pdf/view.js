// Shows a PDF. A page by itself, since Android's web views can't show one either.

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
    const words = items.map(({ str }) => str).join(' ');
    if (words) canvas.setAttribute('aria-label', words); // a photographed page has none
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

/** Small, since a long file tells here and there what its pages are, and all of that is read before the first one. */
const PART = 2 ** 13;
const PAUSE = 2000;

/** The address stands behind the "#". Whoever shows this page puts a new one there before the old one ends. */
async function load(begin, end) {
  const headers = { range: `bytes=${begin}-${end - 1}` };
  const url = decodeURIComponent(location.hash.slice(1));
  const answer = await fetch(url, { headers, cache: 'no-store' }); // a cache would let the parts through one by one
  if (!answer.ok) throw new Error(answer.statusText);
  return { answer, data: new Uint8Array(await answer.arrayBuffer()) };
}

/** Of a long file only what is looked at is loaded. Without a connection the rest waits for one. */
async function open() {
  const { getDocument, GlobalWorkerOptions, PDFDataRangeTransport } = await import('./pdf.min.mjs');
  GlobalWorkerOptions.workerSrc = new URL('pdf.worker.min.mjs', location.href).href;
  const options = { wasmUrl: new URL('wasm/', location.href).href, rangeChunkSize: PART, disableAutoFetch: true };
  const { answer, data } = await load(0, PART);
  const size = Number(answer.headers.get('content-range')?.split('/')[1] ?? data.length);
  if (data.length === size) return getDocument({ ...options, data }).promise;

  const range = new PDFDataRangeTransport(size, data);
  range.requestDataRange = (begin, end) =>
    load(begin, end).then(
      (part) => range.onDataRange(begin, part.data),
      () => setTimeout(range.requestDataRange, PAUSE, begin, end),
    );
  return getDocument({ ...options, range }).promise;
}

async function show() {
  const pdf = await open();
  const { width, height } = (await pdf.getPage(1)).getViewport({ scale: 1 });
  await addPage(pdf, 1, width / height).draw();
  for (let number = 2; number <= pdf.numPages; number++) addPage(pdf, number, width / height);
}

show().then(
  () => tell('shown'),
  () => tell('failed'),
);
