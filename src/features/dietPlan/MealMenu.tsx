import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { MoreOptionCardWithIcon } from '@/components/dialogs/MoreOptionCardWithIcon';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { sayExample } from './example';
import { PortionPicker } from './PortionPicker';
import type { MealEntryRecord } from './sample';

interface MealMenuProps {
  /** Open as long as there is one. */
  entry?: MealEntryRecord;
  onClose: () => void;
}

/** What can be done with something that was eaten. */
export function MealMenu({ entry, onClose }: MealMenuProps) {
  const [asked, setAsked] = useState<{ to: 'edit' | 'delete'; entry: MealEntryRecord }>();
  const ask = (to: 'edit' | 'delete') => () => entry && setAsked({ to, entry });
  const leave = () => setAsked(undefined);
  function confirm() {
    leave();
    sayExample();
  }
  return (
    <>
      <MoreOptionCardWithIcon
        visible={!!entry}
        onClose={onClose}
        title={entry && localize(entry.food)}
        options={[
          { title: localize('common.edit'), icon: 'pencil', onPress: ask('edit') },
          { title: localize('common.delete'), icon: 'trash', danger: true, onPress: ask('delete') },
        ]}
      />
      <Sheet
        visible={asked?.to === 'edit'}
        onClose={leave}
        title={asked && localize(asked.entry.food)}
        footer={
          <Footer>
            <RoundedButton title={localize('common.save')} onPress={confirm} />
          </Footer>
        }
      >
        <View style={styles.part}>
          <CustomText {...type.quiet}>{asked && localize(asked.entry.quantity)}</CustomText>
          <PortionPicker />
        </View>
      </Sheet>
      <ResultCard
        visible={asked?.to === 'delete'}
        onClose={leave}
        badge="question"
        title={localize('validation.areYouSure')}
        text={localize('constantMessages.deleteMealMessage')}
        row
        buttons={[
          { title: localize('common.yes'), onPress: confirm },
          { title: localize('common.no'), onPress: leave },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({ part: { gap: RfH(10) } });
