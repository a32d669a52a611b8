export const MB = 1024 * 1024;

/**
 * The most that a call may ask of the server, whatever it is about. `createApi` and `recordsOf` hold all calls to it: a list
 * that only its owner makes long needs no bound of its own.
 */
export const MOST = {
  /** Bytes sent as JSON. The longest form, a memory told in Hindi, has 150 KB. */
  sent: 200 * 1024,
  /** Characters read from the database and bytes answered, together. No phone reads so much, and everybody would wait. */
  moved: 20 * MB,
  /** Bytes of one kind of record that one person has written: families read such lists whole. */
  kept: 4 * MB,
  /** Calls of one account that run at a time. The next ones wait for their turn. */
  atOnce: 10,
  /** Long answers to one account that nobody has read to the end. */
  unread: 5,
};
