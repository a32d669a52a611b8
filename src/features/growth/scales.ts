import type { GrowthKind } from '@contract/codes';
import type { MeasureUnit } from '@/components/entries/amounts';
import type { Measure } from '@/foundation/measures';

/** A unit on its two rulers: the first has whole ones, the second what lies between them. */
interface Scale {
  /** Keys of what the rulers count. */
  names: [whole: string, part: string];
  /** The last whole one. */
  last: number;
  /** Into how many steps the second ruler divides a whole one; after how many it has a figure, and which. */
  parts: number;
  every: number;
  figureOf: (part: number) => string;
  /** What can be typed stays below. */
  below: MeasureUnit['below'];
}

const tenths = (part: number) => String(part / 10);
const centimetres = (last: number, below: number): Scale => ({
  names: ['growth.centimetres', 'growth.millimetres'],
  last,
  parts: 10,
  every: 5,
  figureOf: String,
  below: [below],
});

const SCALES: Record<GrowthKind, Partial<Record<Measure['unit'], Scale>>> = {
  weight: {
    kg: {
      names: ['growth.kilograms', 'growth.grams'],
      last: 49,
      parts: 100,
      every: 10,
      figureOf: (part) => String(part * 10),
      below: [50],
    },
    lbs: {
      names: ['growth.pounds', 'growth.ounces'],
      last: 109,
      parts: 160,
      every: 10,
      figureOf: tenths,
      below: [110, 16],
    },
  },
  height: {
    cm: centimetres(159, 160),
    inch: {
      names: ['growth.feet', 'growth.inches'],
      last: 10,
      parts: 120,
      every: 10,
      figureOf: tenths,
      below: [12, 11],
    },
  },
  head: {
    cm: centimetres(59, 60.01), // on their fifth birthday, half of the boys have more than 50.7
    inch: {
      names: ['growth.inches', 'growth.hundredths'],
      last: 22,
      parts: 100,
      every: 10,
      figureOf: String,
      below: [23.63],
    },
  },
};

export const scaleOf = (kind: GrowthKind, unit: Measure['unit']) => SCALES[kind][unit]!;
