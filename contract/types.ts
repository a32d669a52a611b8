// What all that travels between app and server is made of.

/** Never "", unique over all kinds of records. */
export type Id = string;
export type UserId = number;
/** Attachments too; -1 in a request means "no file". */
export type FileId = number;
/** "2026-01-05T10:20:30.000Z" */
export type Iso = string;
/** "2026-01-05": a calendar day of the user. */
export type Day = string;
/** "05:00": 24-hour wall clock of the user. */
export type Time = string;
/** "+91-9876543210"; "" when there is none. */
export type Phone = string;

export type Person = { id: UserId; displayName: string };
export type Address = {
  line1: string;
  line2: string;
  city: string;
  /** Its name, not its code. */
  country: string;
  postalCode: string;
  landmark: string;
  firstName?: string;
  phoneNumber?: Phone;
};
export type Pagination = { currentPage: number; size: number; totalCount: number };
export type Page<T> = { results: T[]; pagination: Pagination };
/** The answer of a call that has nothing else to say. */
export type Done = { success: true };

/** The body of every refusal. Without `message` the screen has its own text. */
export type ErrorBody = {
  status: number;
  message?: { statusCode: number; message: string; error?: string };
  /** The same substance was given shortly before or after: whoever has heard of these doses may log theirs. */
  doses?: Id[];
  /** Somebody else has logged what may be the same: whoever has heard of these entries may save theirs. */
  others?: Id[];
};
