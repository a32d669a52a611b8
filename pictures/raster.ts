import sharp from 'sharp';

/** An SVG text as a small PNG, `width` wide. */
export const png = (svg: string, width: number, colours = 128): Promise<Buffer> =>
  sharp(Buffer.from(svg), { density: 600 }).resize(width).png({ palette: true, colours, effort: 9 }).toBuffer();

export const webp = (svg: string, width: number): Promise<Buffer> =>
  sharp(Buffer.from(svg), { density: 600 }).resize(width).webp({ effort: 6 }).toBuffer();
