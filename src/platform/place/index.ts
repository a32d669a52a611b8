/** Phones tell screen readers of a new page by themselves, and bring them back to where they were on an earlier one. */
export const resumePlace = () => {};
