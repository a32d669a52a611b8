import { readHtml } from './html';

test.each([
  ['a script', '<p>Hi<script>alert(1)</script></p>', [{ tag: 'p', children: ['Hi'] }]],
  ['a handler', '<p onclick="alert(1)">Hi</p>', [{ tag: 'p', children: ['Hi'] }]],
  ['a script address', '<a href="javascript:alert(1)">x</a>', [{ tag: 'a', href: undefined, children: ['x'] }]],
  ['a hidden script address', '<a href=" java&#10;script:alert(1)">x</a>', [{ tag: 'a', children: ['x'] }]],
  ['a data picture', '<img src="data:image/svg+xml,<svg onload=alert(1)>">', []],
  ['a frame', 'a<iframe src="https://example.org">b</iframe>c', ['a', 'c']],
])('leaves out %s', (_, html, pieces) => {
  expect(readHtml(html)).toEqual(pieces);
});

test('keeps links, pictures, entities and what stands in unknown tags', () => {
  expect(
    readHtml(
      '<font>38&nbsp;°C &amp;\n  more</font> <a href="tel:112">call</a><img src="https://example.org/a.png" alt="A">',
    ),
  ).toEqual([
    '38\u00a0°C & more',
    ' ',
    { tag: 'a', href: 'tel:112', children: ['call'] },
    { tag: 'img', src: 'https://example.org/a.png', alt: 'A', children: [] },
  ]);
});
