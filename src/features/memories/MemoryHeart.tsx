import type { Memory } from '@contract/memories';
import { FavouriteButton } from '@/components/buttons/FavouriteButton';
import { useMark } from '@/foundation/store/marks';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { markFavourite, markNonFavourite } from './calls';

interface MemoryHeartProps {
  memory: Memory;
  /** What the memory is about. */
  title: string;
  /** The server has heard of it. */
  onMarked?: () => void;
}

export function MemoryHeart({ memory: { id: memoryId, isFavourite: known }, title, onMarked }: MemoryHeartProps) {
  const [mark] = useCall(markFavourite, { quiet: true });
  const [unmark] = useCall(markNonFavourite, { quiet: true });
  const [isFavourite, setFavourite] = useMark(`favourite ${memoryId}`, known, async (wanted) => {
    const outcome = await (wanted ? mark : unmark)({ memoryId });
    if (outcome.ok) onMarked?.();
    return outcome;
  });
  return (
    <FavouriteButton
      isOnPicture
      isOn={isFavourite}
      label={localize('memories.favourite', { title })}
      onPress={() => setFavourite(!isFavourite)}
    />
  );
}
