import { StyleSheet } from 'react-native';
import { Choices } from '@/components/choices/Choices';
import { Card } from '@/components/layout/Card';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { measureUnitList, temperatureUnitList, timeFormatUnitList } from '@/foundation/config';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import type { UnitChoice } from './units';

const SECTIONS = [
  { name: 'measures', title: 'user.measurement', text: 'user.selectUnitForTracking', list: measureUnitList },
  { name: 'temperature', title: 'symptoms.Temperature', text: 'user.selectUnitForRecord', list: temperatureUnitList },
  { name: 'timeFormat', title: 'user.timeFormat', text: 'user.chooseTimeFormat', list: timeFormatUnitList },
] as const;

interface UnitChoicesProps {
  value: UnitChoice;
  onChange: (value: UnitChoice) => void;
}

/** In which units a user thinks. */
export const UnitChoices = ({ value, onChange }: UnitChoicesProps) =>
  SECTIONS.map(({ name, title, text, list }) => (
    <Card key={name} style={styles.section}>
      <SectionHeading title={localize(title)} text={localize(text)} />
      <Choices
        look="segments"
        label={localize(title)}
        items={list.map((unit) => ({ ...unit, title: localize(unit.translationKey) }))}
        isOn={(option) => option === value[name]}
        onPress={(option) => onChange({ ...value, [name]: option })}
      />
    </Card>
  ));

const styles = StyleSheet.create({
  section: { gap: RfH(12) },
});
