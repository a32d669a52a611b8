import { useState } from 'react';
import { View } from 'react-native';
import { images } from '@/assets/images';
import { RfH, RfW } from '@/foundation/theme';
import { Choices } from '../choices/Choices';
import { ModalSheet, type ModalSheetProps } from '../dialogs/ModalSheet';
import { FormRows } from '../layout/FormRows';
import { Picture } from '../pictures/Picture';
import { CustomText, type } from '../words/CustomText';

const GROUPS = ['Puree', 'Vegetables', 'Fruits', 'Grains', 'Meat'];
const FOODS = [
  { key: 'beans', label: 'Beans', value: '1 Serving' },
  { key: 'cereal', label: 'Corn Cereal', value: '1 cup' },
];

/** A sample of how foods are picked. It stores nothing. */
export function FoodItemModal(sheet: ModalSheetProps) {
  const [picked, setPicked] = useState<number[]>([]);
  return (
    <ModalSheet {...sheet} modalTitle="Food Items">
      <View style={{ gap: RfH(16) }}>
        <Choices
          items={GROUPS.map((title) => ({ value: title, title }))}
          isOn={(group) => group === GROUPS[0]}
          onPress={() => {}}
        />
        <Choices
          look="tiles"
          columns={4}
          items={Array.from({ length: 12 }, (_, at) => ({
            value: at,
            title: String(at + 1),
            picture: <Picture image={images['activity-feeding-solids']} width={RfW(28)} />,
          }))}
          isOn={(at) => picked.includes(at)}
          onPress={(at) => setPicked([...picked, at])}
        />
        <CustomText {...type.section}>{`Food Items (${picked.length})`}</CustomText>
        <FormRows rows={FOODS} />
      </View>
    </ModalSheet>
  );
}
