export interface TextFilter {
  /** False: letters, digits and blanks alone. */
  isSpecialCharactersAllowed?: boolean;
  /** What a name is made of: letters, blanks, apostrophes, hyphens and dots. */
  isOnlyAlphabetsAllowed?: boolean;
  isSpaceAllowed?: boolean;
}

// Letters of every script with their marks and joiners: Zoë, O’Brien and श्रेया are names like any other.
const WORDS = /^[\p{L}\p{M}\p{Nd}\p{Join_Control} ]+$/u;
const NAMES = /^[\p{L}\p{M}\p{Join_Control} '’.-]+$/u;

/** The text to take over, or nothing when the change is refused whole. */
export function filterText(
  text: string,
  { isSpecialCharactersAllowed = true, isOnlyAlphabetsAllowed = false, isSpaceAllowed = true }: TextFilter = {},
): string | undefined {
  if (!text) return text;
  const kept = isSpaceAllowed ? text : text.replace(/\s/g, '');
  const allowed = isSpecialCharactersAllowed ? isOnlyAlphabetsAllowed && NAMES : WORDS;
  return !allowed || allowed.test(kept) ? kept : undefined;
}
