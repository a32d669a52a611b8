import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { KINDS, type KindKey, NameChoices } from './NameChoices';

const isKind = (key: string): key is KindKey => Object.hasOwn(KINDS, key);

/** All letters, origins or the like to choose names by, on a page that an address can open. */
export default function BabyNameTypeListScreen() {
  const { key = '' } = useParams<'BABY_NAMES_TYPE'>();
  const kind = isKind(key) ? key : 'origin';
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={localize(KINDS[kind])} />}>
      <NameChoices key={kind} kind={kind} onPick={(filterItem) => navigate('BABY_NAMES_LIST', { filterItem })} />
    </Screen>
  );
}
