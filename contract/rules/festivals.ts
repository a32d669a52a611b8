/** Days: festivals that follow the moon move by some weeks, and photos are taken before the day too. */
export const FESTIVAL_AHEAD = 45;
