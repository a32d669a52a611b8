import type { BabyName } from '@contract/babyNames';
import { FavouriteButton } from '@/components/buttons/FavouriteButton';
import { localize } from '@/foundation/texts';
import { useNameMark } from './useFavouriteNames';

/** Puts a name among those that the user likes, or takes it away: the same heart wherever the name is shown. */
export function NameHeart({ name }: { name: BabyName }) {
  const [isMarked, mark] = useNameMark(name);
  return (
    <FavouriteButton
      isOn={isMarked}
      label={localize('baby.babyNames.favourite', { name: name.name })}
      onPress={() => mark(!isMarked)}
    />
  );
}
