import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { MoreOptionCardWithIcon } from '@/components/dialogs/MoreOptionCardWithIcon';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomText, type } from '@/components/words/CustomText';
import { askToDelete } from '@/foundation/helpers';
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
  const [edited, setEdited] = useState<MealEntryRecord>();
  const leave = () => setEdited(undefined);
  function save() {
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
          { title: localize('common.edit'), icon: 'pencil', onPress: () => setEdited(entry) },
          {
            title: localize('common.delete'),
            icon: 'trash',
            danger: true,
            onPress: () => entry && askToDelete(localize(entry.food), sayExample),
          },
        ]}
      />
      <Sheet
        visible={!!edited}
        onClose={leave}
        title={edited && localize(edited.food)}
        footer={
          <Footer>
            <RoundedButton title={localize('common.save')} onPress={save} />
          </Footer>
        }
      >
        <View style={styles.part}>
          <CustomText {...type.quiet}>{edited && localize(edited.quantity)}</CustomText>
          <PortionPicker />
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({ part: { gap: RfH(10) } });
