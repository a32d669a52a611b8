import { Readable } from 'node:stream';
import PDFDocument from 'pdfkit';
import { fontFor } from './pdf';

/** Each page is a list of paragraphs, the first of them its heading. */
export interface Letter {
  from: string;
  pages: string[][];
}

/** What a practice or a hospital writes, as a PDF. */
export function writeLetter({ from, pages }: Letter, about: string): Readable {
  const pdf = new PDFDocument({ size: 'A4', margin: 64 });
  const write = (text: string, size: number, color: string, isStrong = false) =>
    pdf.font(fontFor(text, isStrong)).fontSize(size).fillColor(color).text(text);
  for (const [at, [heading = '', ...paragraphs]] of pages.entries()) {
    if (at) pdf.addPage();
    write(from, 10, '#666666').moveDown(3);
    write(heading, 20, '#222222', true).moveDown(0.4);
    write(about, 11, '#666666').moveDown(2);
    for (const paragraph of paragraphs) write(paragraph, 13, '#222222').moveDown(0.8);
  }
  pdf.end();
  return Readable.from(pdf);
}
