import { View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Choices } from '@/components/choices/Choices';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { FormRows } from '@/components/layout/FormRows';
import { MenuCard } from '@/components/layout/MenuCard';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { TabBar } from '@/components/layout/TabBar';
import { RfW } from '@/foundation/theme';
import { Specimen } from '../Specimen';

const LONG = 'टीकाकरणप्रमाणपत्रसंलग्नकविवरणिका';
const WORDS = ['प्रतिरक्षाकरण', 'स्वास्थ्यपरीक्षण', 'चिकित्साइतिहास', 'जीवनशैली'];
const press = () => {};

/** Nothing may be cut off, run over its neighbour or leave the screen. */
export default function LongWords() {
  return (
    <Specimen name="Words that are longer than their place">
      <CustomHeader titleText={LONG} rightText="सभी साफ़ करें" onPressRight={press} />
      <RoundedButton title={`${LONG}${LONG}`} />
      <View style={{ flexDirection: 'row', gap: RfW(10) }}>
        <RoundedButton title={LONG} look="outline" style={{ flex: 1 }} />
        <RoundedButton title="नहीं" style={{ flex: 1 }} />
      </View>
      <Choices
        look="segments"
        items={WORDS.map((title) => ({ value: title, title }))}
        isOn={(word) => word === WORDS[0]}
        onPress={press}
      />
      <Choices
        look="tiles"
        columns={4}
        items={WORDS.map((title) => ({ value: title, title }))}
        isOn={(word) => word === WORDS[0]}
        onPress={press}
      />
      <Choices items={[{ value: LONG, title: `${LONG}${LONG}` }]} isOn={() => false} onPress={press} />
      <TabBar tabList={WORDS.map((title) => ({ id: title, title }))} selectedTab={WORDS[0]!} onPress={press} />
      <CustomTextInput label={`${LONG}${LONG}`} value={LONG} onPress={press} error={`${LONG}${LONG}`} />
      <FormRows
        rows={[
          { key: 'one', label: LONG, value: LONG, onPress: press },
          { key: 'two', label: 'नाम', value: `${LONG}${LONG}`, onPress: press, chips: [`${LONG}${LONG}`] },
          { key: 'three', label: LONG, value: '9:41' },
        ]}
      />
      <MenuCard
        title={LONG}
        items={[{ title: `${LONG}${LONG}`, category: LONG, iconName: 'syringe', onPress: press }]}
      />
      <SectionHeading title={`${LONG}${LONG}`} action="बदलें" onPress={press} />
    </Specimen>
  );
}
