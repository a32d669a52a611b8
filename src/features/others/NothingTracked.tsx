import type { Baby } from '@contract/babies';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useStack } from '@/components/navigation';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import { localize } from '@/foundation/texts';

/** All other activities are switched off. */
export function NothingTracked({ baby }: { baby: Baby }) {
  const { navigate } = useStack();
  return (
    <>
      <ActivityPlaceholder titleText={localize('others.noneTracked', { babyName: baby.firstName })} />
      <RoundedButton title={localize('others.choose')} onPress={() => navigate('Tracking', { babyDetails: baby })} />
    </>
  );
}
