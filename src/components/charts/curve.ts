import { generateNumbersWithDifference } from '@/foundation/units';

export interface Place {
  x: number;
  y: number;
}

/** The path from point to point, straight or in soft bends that go nowhere where no point is. */
export function pathThrough(points: Place[], isSoft = false): string {
  const [first, ...rest] = points;
  if (!first) return '';
  const slopes = isSoft ? slopesOf(points) : [];
  const steps = rest.map((to, at) => {
    if (!isSoft) return `L${to.x} ${to.y}`;
    const from = points[at]!;
    const third = (to.x - from.x) / 3;
    const [leave, arrive] = [from.y + slopes[at]! * third, to.y - slopes[at + 1]! * third];
    return `C${from.x + third} ${leave} ${to.x - third} ${arrive} ${to.x} ${to.y}`;
  });
  return `M${first.x} ${first.y}${steps.join('')}`;
}

/** Level at every peak and dip, and never so steep that the curve would leave the space between two points. */
function slopesOf(points: Place[]): number[] {
  const between = points.slice(1).map(({ x, y }, at) => (y - points[at]!.y) / (x - points[at]!.x || 1));
  return points.map((_, at) => {
    const [before = 0, after = 0] = [between[at - 1] ?? between[at], between[at] ?? between[at - 1]];
    if (before * after <= 0) return 0;
    return Math.sign(before) * Math.min(Math.abs(before + after) / 2, 3 * Math.min(Math.abs(before), Math.abs(after)));
  });
}

/** Round figures from below the lowest to above the highest value, in some steps at most. */
export function ticksFor(values: number[], most: number): number[] {
  const [low, high] = [Math.min(...values), Math.max(...values)];
  const least = Math.max(high - low, 1) / most;
  const size = 10 ** Math.floor(Math.log10(least));
  const step = [1, 2, 5, 10].map((factor) => factor * size).find((candidate) => candidate >= least)!;
  const first = Math.floor(low / step);
  return generateNumbersWithDifference(first * step, Math.max(1, Math.ceil(high / step) - first) + 1, step);
}

/** Heights of names beside a chart, moved no further than they must so that none covers another. */
export function apart(heights: number[], gap: number): number[] {
  const order = heights.map((_, at) => at).sort((one, other) => heights[one]! - heights[other]!);
  const moved = [...heights];
  for (let round = 0; round < heights.length ** 2; round++) {
    for (const [at, lower] of order.slice(1).entries()) {
      const upper = order[at]!;
      const lack = gap - (moved[lower]! - moved[upper]!);
      if (lack <= 0) continue;
      moved[upper]! -= lack / 2;
      moved[lower]! += lack / 2;
    }
  }
  return moved;
}
