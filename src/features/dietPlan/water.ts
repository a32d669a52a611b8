/** Glasses in a row, from the first of the day on, and the one that comes next. */
export interface Water {
  glasses: boolean[];
  next?: number;
}

const MOST = 15;

export const noWater: Water = { glasses: Array(5).fill(false), next: 0 };

/** Fills a glass. Behind the last one another appears, as long as there is room. */
export function drink({ glasses }: Water, at: number): Water {
  const filled = glasses.map((isFull, place) => isFull || place === at);
  if (glasses.length === MOST) return { glasses: filled };
  return { glasses: at === glasses.length - 1 ? [...filled, false] : filled, next: at + 1 };
}
