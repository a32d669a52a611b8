import { type DocumentNode, Kind, type SelectionSetNode } from 'graphql';

/** More than any screen asks for, and less than keeps the server busy. */
export const MOST = { tokens: 3000, roots: 20, depth: 10, fields: 1000 } as const;

type Size = { depth: number; fields: number };
const ENDLESS: Size = { depth: Infinity, fields: Infinity };

/** Whether a question is larger than a screen could ask. Fragments count wherever they are used. */
export function isTooLarge({ definitions }: DocumentNode) {
  const fragments = new Map(
    definitions.flatMap((one) => (one.kind === Kind.FRAGMENT_DEFINITION ? [[one.name.value, one.selectionSet]] : [])),
  );
  const measured = new Map<string, Size>();

  function measureFragment(name: string): Size {
    const known = measured.get(name);
    if (known) return known;
    measured.set(name, ENDLESS); // it holds itself, unless this ends
    const size = measure(fragments.get(name));
    measured.set(name, size);
    return size;
  }

  function measure(set?: SelectionSetNode): Size {
    const size = { depth: 0, fields: 0 };
    for (const one of set?.selections ?? []) {
      const isField = one.kind === Kind.FIELD;
      // How deep the schema itself may be asked for is checked with the other rules of the language.
      if (isField && one.name.value.startsWith('__')) continue;
      const inner = one.kind === Kind.FRAGMENT_SPREAD ? measureFragment(one.name.value) : measure(one.selectionSet);
      size.depth = Math.max(size.depth, inner.depth + (isField ? 1 : 0));
      size.fields += inner.fields + (isField ? 1 : 0);
    }
    return size;
  }

  return definitions.some((one) => {
    if (one.kind !== Kind.OPERATION_DEFINITION) return false;
    const { depth, fields } = measure(one.selectionSet);
    return depth > MOST.depth || fields > MOST.fields || one.selectionSet.selections.length > MOST.roots;
  });
}
