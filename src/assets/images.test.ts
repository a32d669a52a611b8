import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { animations } from './animations';
import { images } from './images';
import { images as browserImages } from './images.web';

const phoneFile = (image: unknown) => (image as { testUri: string }).testUri.replace(/^.*\/assets\/images\//, '');
const browserFile = (image: unknown) => (image as { uri: string }).uri.replace('/images/', '');
const nameOf = (file: string) => file.replace(/\.\w+$/, '');
const folder = join(__dirname, 'images');
const keys = Object.keys(images).filter((key) => !(key in animations));

test('every key has its picture, the same on phones and in browsers', () => {
  expect(Object.keys(browserImages).sort()).toEqual(Object.keys(images).sort());
  const wrong = keys.filter((key) => {
    const file = phoneFile(images[key]);
    const inBrowser = browserFile(browserImages[key]);
    return ![file, inBrowser].every((one) => existsSync(join(folder, one))) || nameOf(inBrowser) !== nameOf(file);
  });
  expect(wrong).toEqual([]);
});

test('pictures of different things look different', () => {
  const seen = new Map<string, string>();
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.svg'));
  const doubles = files.filter((file) => {
    const print = createHash('sha1').update(readFileSync(join(folder, file))).digest('hex');
    const double = seen.has(print);
    seen.set(print, file);
    return double;
  });
  expect(doubles).toEqual([]);
});

test('file names stay apart where phones drop capitals and hyphens', () => {
  const files = [...new Set(keys.map((key) => phoneFile(images[key])))];
  const packed = files.map((file) => file.toLowerCase().replace(/\//g, '_').replace(/[^a-z0-9_]/g, ''));
  expect(new Set(packed).size).toBe(files.length);
});

test.each([
  ['activity-diaper-change', 'activity-diaper'],
  ['newactivity-white-diaper', 'activity-diaper-white'],
  ['heart-burn', 'headache'],
  ['watery-eyes', 'blurry-eyes'],
])('%s looks like %s', (key, other) => {
  expect(phoneFile(images[key])).toBe(phoneFile(images[other]));
});

test('a key without a picture gives nothing', () => {
  expect(images['newactivity-movement']).toBeUndefined();
  expect(images['newactivity-Movement']).toBeDefined();
  expect(images['medicineform-eye-drops']).toBeUndefined();
});
