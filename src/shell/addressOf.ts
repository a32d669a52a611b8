/** "SleepDetail" opens at "/sleep-detail". */
export const addressOf = (route: string) =>
  route
    .replace(/([a-z])([A-Z])/g, '$1-$2')
    .replace(/_/g, '-')
    .toLowerCase();
