import { type DocumentNode, type FieldNode, Kind, type SelectionSetNode } from 'graphql';

/** More than any screen asks for, and less than keeps the server busy. */
export const MOST = { tokens: 3000, roots: 5, depth: 10, fields: 1000 } as const;

type Size = {
  depth: number;
  fields: number;
  /** Fields at its top. */
  width: number;
  /** Fields asked for under other names: as often as anybody likes, each time for a whole list. */
  renamed: number;
  renamedBelow: number;
};
const NOTHING: Size = { depth: 0, fields: 0, width: 0, renamed: 0, renamedBelow: 0 };
const ENDLESS: Size = { ...NOTHING, depth: Infinity, fields: Infinity };

const both = (one: Size, other: Size): Size => ({
  depth: Math.max(one.depth, other.depth),
  fields: one.fields + other.fields,
  width: one.width + other.width,
  renamed: one.renamed + other.renamed,
  renamedBelow: one.renamedBelow + other.renamedBelow,
});

function sizeOfField({ name, alias }: FieldNode, inner: Size): Size {
  return {
    // How deep the schema itself may be asked for is checked with the other rules of the language.
    depth: name.value.startsWith('__') ? 0 : inner.depth + 1,
    fields: inner.fields + 1,
    width: 1,
    renamed: alias ? 1 : 0,
    renamedBelow: inner.renamed + inner.renamedBelow,
  };
}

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
    return (set?.selections ?? [])
      .map((one) => {
        if (one.kind === Kind.FRAGMENT_SPREAD) return measureFragment(one.name.value);
        const inner = measure(one.selectionSet);
        return one.kind === Kind.FIELD ? sizeOfField(one, inner) : inner;
      })
      .reduce(both, NOTHING);
  }

  return definitions.some((one) => {
    if (one.kind !== Kind.OPERATION_DEFINITION) return false;
    const { depth, fields, width, renamedBelow } = measure(one.selectionSet);
    return depth > MOST.depth || fields > MOST.fields || width > MOST.roots || renamedBelow > 0;
  });
}
