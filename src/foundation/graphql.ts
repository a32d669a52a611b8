/** What is asked or changed by GraphQL, and the types of what that needs and brings. */
export interface Operation<Data, Variables = Record<string, never>> {
  /** Its area of the server comes first: "Community_post_search". */
  name: string;
  text: string;
  /** Nothing is kept here: it ties the types to the text. */
  types?: (variables: Variables) => Data;
}

/** The text of an operation, with the fragments that it uses behind it. */
export function gql(parts: TemplateStringsArray, ...inserted: string[]) {
  const text = String.raw(parts, ...inserted);
  const name = text.match(/^\s*(?:query|mutation)\s+(\w+)/)?.[1];
  if (!name) throw new Error('An operation needs a name: it decides where it is sent.');
  return { name, text };
}

/** Each area of the server has its own address: "Community_post_search" belongs to "community". */
export const areaOf = (name: string) => name.toLowerCase().split('_')[0]!;
