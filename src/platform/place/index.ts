/** Phones tell screen readers of a new page by themselves, and bring them back to where they were on an earlier one. */
export const resumePlace = () => {};

/** For a group of answers where a press does more than choose: it closes, sends or goes on. No arrow key does that. */
export const leadsOn: object = {};
