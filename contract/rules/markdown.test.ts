import assert from 'node:assert/strict';
import { test } from 'node:test';
import { htmlOf, plainText } from './markdown';

test('an answer becomes headings, lists and marks, and nothing of it can run', () => {
  for (const [markdown, html, text] of [
    ['**Feed** every *3* hours', '<p><strong>Feed</strong> every <em>3</em> hours</p>', 'Feed every 3 hours'],
    ['### Now\n- one\n* two\nend', '<h3>Now</h3><ul><li>one</li><li>two</li></ul><p>end</p>', 'Now\n- one\n- two\nend'],
    ['1. a\n\n2. b', '<ol><li>a</li><li>b</li></ol>', '1. a\n\n2. b'],
    ['[More](/faq-details?faqId=a&b)', '<p><a href="/faq-details?faqId=a&#38;b">More</a></p>', 'More'],
    ['2 * 3 * 4', '<p>2 * 3 * 4</p>', '2 * 3 * 4'],
    ['<img src="x">', '<p>&#60;img src=&#34;x&#34;&#62;</p>', '<img src="x">'],
  ] as const) {
    assert.equal(htmlOf(markdown), html);
    assert.equal(plainText(markdown), text);
  }
});
