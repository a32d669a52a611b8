import { calendarFile } from './calendarFile';

const entry = {
  id: 'v1',
  title: 'Check-up, Dr. Rao; Mia',
  start: new Date('2026-03-10T10:30:00.000Z'),
  end: new Date('2026-03-10T11:30:00.000Z'),
};

test('says when and what, in the words of calendar files', () => {
  const lines = calendarFile({ ...entry, notes: 'First line\nSecond' }, entry.start).split('\r\n');
  expect(lines).toEqual(
    expect.arrayContaining([
      'UID:v1@wrenfold',
      'DTSTART:20260310T103000Z',
      'DTEND:20260310T113000Z',
      'SUMMARY:Check-up\\, Dr. Rao\\; Mia',
      'DESCRIPTION:First line\\nSecond',
    ]),
  );
});

test('long lines go on in the next one, and letters stay whole', () => {
  const title = 'डॉक्टर को दिखाना है '.repeat(10).trim();
  const text = calendarFile({ ...entry, title });
  for (const line of text.split('\r\n')) expect(new TextEncoder().encode(line).length).toBeLessThanOrEqual(75);
  expect(text.replaceAll('\r\n ', '')).toContain(`SUMMARY:${title}`);
});
