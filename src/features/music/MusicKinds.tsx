import { useState } from 'react';
import { ChipRow } from '@/components/choices/ChipRow';
import { localize } from '@/foundation/texts';

const KINDS = ['meditations', 'stories', 'sounds', 'lullabies'] as const;

/** Kinds of music, of which one is open. */
export function MusicKinds() {
  const [kind, setKind] = useState<(typeof KINDS)[number]>('meditations');
  return (
    <ChipRow
      label={localize('musicLibrary.discover')}
      items={KINDS.map((value) => ({ value, title: localize(`musicLibrary.kind.${value}`) }))}
      selected={kind}
      onPress={setKind}
    />
  );
}
