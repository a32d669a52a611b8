import type { CalendarEntry } from './types';

const stamp = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, '');
const escaped = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n');

/** Lines of a calendar file hold 75 bytes; the next one goes on after a blank. Letters stay whole. */
function folded(line: string) {
  const rows = [''];
  let room = 75;
  for (const letter of line) {
    const size = new TextEncoder().encode(letter).length;
    if (size > room) {
      rows.push(' ');
      room = 74;
    }
    rows[rows.length - 1] += letter;
    room -= size;
  }
  return rows.join('\r\n');
}

/** A file that every calendar opens (RFC 5545). */
export const calendarFile = ({ id, title, start, end, location, notes }: CalendarEntry, now = new Date()) =>
  [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Wrenfold//EN',
    'BEGIN:VEVENT',
    `UID:${id}@wrenfold`,
    `DTSTAMP:${stamp(now)}`,
    `DTSTART:${stamp(start)}`,
    `DTEND:${stamp(end)}`,
    `SUMMARY:${escaped(title)}`,
    ...(location ? [`LOCATION:${escaped(location)}`] : []),
    ...(notes ? [`DESCRIPTION:${escaped(notes)}`] : []),
    'END:VEVENT',
    'END:VCALENDAR',
    '',
  ]
    .map(folded)
    .join('\r\n');
