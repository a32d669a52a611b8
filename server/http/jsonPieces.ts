const PIECE = 50;

const hasLongList = (value: unknown): boolean =>
  Array.isArray(value)
    ? value.length > PIECE
    : value?.constructor === Object && Object.values(value).some((field) => hasLongList(field));

/**
 * Joined they are what JSON.stringify makes of the value. A single text as long as a month of records would need new
 * memory from the system in every call, which takes longer than writing it.
 */
export function* jsonPieces(value: unknown): Generator<string> {
  if (!hasLongList(value)) {
    yield JSON.stringify(value);
  } else if (Array.isArray(value)) {
    for (let start = 0; start < value.length; start += PIECE) {
      yield start ? ',' : '[';
      yield JSON.stringify(value.slice(start, start + PIECE)).slice(1, -1);
    }
    yield ']';
  } else {
    let sign = '{';
    for (const [name, field] of Object.entries(value as object)) {
      if (field === undefined) continue;
      yield `${sign}${JSON.stringify(name)}:`;
      yield* jsonPieces(field);
      sign = ',';
    }
    yield '}';
  }
}
