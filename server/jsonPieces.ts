const PIECE = 50;

/**
 * Joined they are what JSON.stringify makes of the value. A single text as long as a month of records would need new
 * memory from the system in every call, which takes longer than writing it.
 */
export function jsonPieces(value: unknown): string[] {
  if (Array.isArray(value) && value.length > PIECE) {
    const pieces = [];
    for (let start = 0; start < value.length; start += PIECE) {
      pieces.push(start ? ',' : '[', JSON.stringify(value.slice(start, start + PIECE)).slice(1, -1));
    }
    return [...pieces, ']'];
  }
  if (value?.constructor !== Object) return [JSON.stringify(value)];
  const fields = Object.entries(value).filter(([, field]) => field !== undefined);
  const pieces = fields.flatMap(([name, field], at) => [
    `${at ? ',' : ''}${JSON.stringify(name)}:`,
    ...jsonPieces(field),
  ]);
  return ['{', ...pieces, '}'];
}
