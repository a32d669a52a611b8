import type { Baby } from '@contract/babies';
import type { Id } from '@contract/types';
import { StyleSheet, View } from 'react-native';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomText, type } from '@/components/words/CustomText';
import { checkisPrimaryOnly } from '@/foundation/activity';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { AddNewBabyCard, BabyCard } from './BabyCard';

interface BabyChooserProps {
  babies?: Baby[];
  /** The user's own babies first, then those that others share. */
  grouped?: boolean;
  onPick: (baby: Baby) => void;
  /** Is marked. */
  chosen?: Id;
  /** Offers to add another baby. */
  onAdd?: () => void;
}

export function BabyChooser({ babies = [], grouped = true, onPick, chosen, onAdd }: BabyChooserProps) {
  const cards = (shown: Baby[]) =>
    shown.map((baby) => <BabyCard key={baby.id} babyInfo={baby} isChosen={baby.id === chosen} onPressBaby={onPick} />);
  const shared = grouped ? babies.filter((baby) => !checkisPrimaryOnly(baby)) : [];
  return (
    <View style={styles.list}>
      {cards(babies.filter((baby) => !shared.includes(baby)))}
      {shared.length > 0 && (
        <CustomText {...type.value} role="heading" aria-level={3} style={styles.heading}>
          {localize('onBoarding.caregiver')}
        </CustomText>
      )}
      {cards(shared)}
      {onAdd && <AddNewBabyCard onPressAddNewBaby={onAdd} />}
    </View>
  );
}

interface BabyListModalProps {
  show?: boolean;
  onClose?: () => void;
  /** Who opened the sheet closes it. */
  onPressBaby: (baby: Baby) => void;
  onPressAddNewBaby?: () => void;
  babyList?: Baby[];
  chosen?: Id;
}

/** The chooser as a sheet. */
export const BabyListModal = ({
  show = false,
  onClose,
  onPressBaby,
  onPressAddNewBaby,
  babyList,
  chosen,
}: BabyListModalProps) => (
  <Sheet visible={show} onClose={onClose} title={localize('more.chooseBaby')}>
    <BabyChooser babies={babyList} chosen={chosen} onPick={onPressBaby} onAdd={onPressAddNewBaby} />
  </Sheet>
);

const styles = StyleSheet.create({
  list: { gap: RfH(12) },
  heading: { marginTop: RfH(6) },
});
