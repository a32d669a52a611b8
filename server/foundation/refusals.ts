import { AsyncLocalStorage } from 'node:async_hooks';
import type { ErrorCode } from '@contract/codes';
import type { ErrorBody } from '@contract/types';
import { ZodError } from 'zod';
import { logError, logForAll } from './log';

/** Nobody is to blame for it, and soon it may be back. */
export class DatabaseAway extends Error {
  constructor(cause: unknown) {
    super('The database is away', { cause });
  }
}

/** A sentence in every language that the server speaks. */
export type Text = readonly [english: string, hindi: string];
export type Language = 'en' | 'hi';

/** Says a text in the language of the call. */
export type Say = (text: Text) => string;

export const say = (text: Text, language: Language) => text[language === 'hi' ? 1 : 0];

/** "hi-IN,hi;q=0.9" and "en_IN" are device locales: only the language counts. */
export const languageOf = (header: string | undefined): Language =>
  /^\s*hi\b|^\s*hi_/i.test(header ?? '') ? 'hi' : 'en';

const speaking = new AsyncLocalStorage<Language>();

/** Does the work in the language of whoever asked for it. */
export const speakTo = <Result>(language: Language, work: () => Result) => speaking.run(language, work);

/** The language of the running call, however deep below it: titles of the catalogues are stored in all of them. */
export const spokenLanguage = (): Language => speaking.getStore() ?? 'en';

const SENTENCES: Record<number, Text> = {
  400: ['Please check what you entered and try again.', 'भरी हुई जानकारी देख लें और फिर कोशिश करें।'],
  401: ['Please sign in again.', 'कृपया फिर से साइन इन करें।'],
  403: ["You don't have the right to do this.", 'आपको यह करने की इजाज़त नहीं है।'],
  404: ["We couldn't find this. It may have been deleted.", 'यह नहीं मिला। शायद इसे हटा दिया गया है।'],
  413: ['This is too large to be sent.', 'यह भेजने के लिए बहुत बड़ा है।'],
  415: ["This kind of file can't be used here.", 'इस तरह की फ़ाइल यहाँ इस्तेमाल नहीं हो सकती।'],
  500: ['Something went wrong on our side. Please try again.', 'हमारी तरफ़ से कुछ गड़बड़ हुई। फिर कोशिश करें।'],
  502: ['We are working on the service and will be back soon.', 'अभी ऐप पर काम चल रहा है, हम जल्द लौटेंगे।'],
  503: ["We couldn't do this right now. Please try again soon.", 'यह अभी नहीं हो सका। कृपया थोड़ी देर में फिर कोशिश करें।'],
  507: ['There is no room left to store this. Nothing was saved.', 'इसे रखने की जगह नहीं बची। कुछ भी सेव नहीं हुआ।'],
};

/** An answer outside 200 to 299. Thrown, so that it also undoes the running transaction. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly text?: ErrorCode | Text,
    /** What the screen needs beside the sentence. */
    readonly details?: Pick<ErrorBody, 'doses' | 'others'>,
  ) {
    super(typeof text === 'string' ? text : (text?.[0] ?? `refused with ${status}`));
  }

  body(language: Language): ErrorBody {
    const text = this.text ?? SENTENCES[this.status];
    if (!text) return { status: this.status };
    const message = typeof text === 'string' ? text : say(text, language);
    return { status: this.status, message: { statusCode: this.status, message }, ...this.details };
  }
}

/**
 * `refuse(400, [english, hindi])` shows a sentence, `refuse(400, 'invalid_otp')` sends a code that the screen answers itself,
 * `refuse(403)` says the usual for that status. `refuse(409)` has no sentence: the screen has its own for a repeated record.
 */
export const refuse = (...refusal: ConstructorParameters<typeof Refusal>) => new Refusal(...refusal);

/** Errors of libraries, database and disk in the words of the contract. */
export function refusalFor(error: unknown): Refusal {
  if (error instanceof Refusal) return error;
  if (error instanceof ZodError) return refuse(400);
  if (error instanceof DatabaseAway) return refuse(503);
  const { code = '', statusCode = 500 } = error as { code?: string; statusCode?: number };
  if (code === 'ENOSPC' || code === '53100') return refuse(507);
  if (/^(22|54)/.test(code)) return refuse(400); // the database can't hold the value
  if (statusCode >= 400 && statusCode < 500) return refuse(SENTENCES[statusCode] ? statusCode : 400);
  return refuse(500);
}

/** The same, and in the log stands what whoever keeps this server has to know of it. */
export function refusalAfter(work: string, error: unknown): Refusal {
  const refusal = refusalFor(error);
  if (refusal.status === 500) logError(work, error);
  if (refusal.status === 507) logForAll('There is no room left on the disk: nothing can be saved', error);
  if (error instanceof DatabaseAway) logForAll('No call can be answered', error);
  return refusal;
}
