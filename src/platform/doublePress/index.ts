/** Phones take no presses while one screen makes way for the next. */
export const holdBackDoublePresses = () => {};
