import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { Choices } from '@/components/Choices';
import { CustomText, type } from '@/components/CustomText';
import { Field } from '@/components/Field';
import { FormRows } from '@/components/FormRows';
import { Icon } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { ResultCard } from '@/components/ResultCard';
import { Screen } from '@/components/Screen';
import { CloseButton, Sheet } from '@/components/Sheet';
import { Touch } from '@/components/Touch';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';

const Header = ({ title }: { title: string }) => (
  <View style={styles.header}>
    <Touch label="Back" style={styles.back}>
      <Icon name="chevron-left" size={24} color={colors.secondary} />
    </Touch>
    <CustomText {...type.title} role="heading">
      {title}
    </CustomText>
    <View style={styles.back} />
  </View>
);

export function FormExample() {
  const [place, setPlace] = useState('In arms');
  const [note, setNote] = useState('');
  const [saved, setSaved] = useState(false);
  const [picking, setPicking] = useState(false);
  return (
    <Screen header={<Header title="Sleep" />} footer={<Button title="Save" onPress={() => setSaved(true)} />}>
      <FormRows
        rows={[
          { key: 'start', label: 'Start time', value: 'Today, 8:17 AM', onPress: () => setPicking(true) },
          { key: 'end', label: 'End time', value: 'Today, 9:41 AM', onPress: () => setPicking(true) },
          { key: 'total', label: 'Total duration', value: '1 hr 24 min' },
          { key: 'who', label: 'Who was there?', placeholder: 'Select', onPress: () => setPicking(true) },
        ]}
      />
      <Card style={{ gap: RfH(12) }}>
        <CustomText {...type.section} fontSize={responsiveFontSize(16)}>
          Where did Mia fall asleep?
        </CustomText>
        <Choices
          items={['On own bed', 'In arms', 'Nursing', 'Next to carer'].map((value) => ({ value, title: value }))}
          isOn={(value) => value === place}
          onPress={setPlace}
        />
      </Card>
      <Field label="Note" placeholder="Add a note here" multiline value={note} onChangeText={setNote} clearable />
      <Field label="Password" value="secret" secureTextEntry error="The two passwords are not the same." />
      <Sheet visible={picking} onClose={() => setPicking(false)} title="Start time">
        <CustomText {...type.body}>A quiet sheet with its own content.</CustomText>
        <Button
          title="Set"
          onPress={() => {
            setPicking(false);
            setSaved(true);
          }}
          style={{ marginTop: RfH(20) }}
        />
      </Sheet>
      <ResultCard
        visible={saved}
        onClose={() => setSaved(false)}
        badge="done"
        title="Sleep saved"
        text="1 hr 24 min for Mia. Sweet dreams."
        buttons={[{ title: 'Continue', onPress: () => setSaved(false) }]}
      />
    </Screen>
  );
}

const LOGS = [
  { key: 'diaper', title: 'Diaper change', text: 'Wet', time: '9:06 AM', color: colors.yellowish },
  { key: 'feeding', title: 'Nursing', text: 'Left 10 min · Right 5 min', time: '7:41 AM', color: colors.bluishCyan },
  { key: 'sleep', title: 'Sleep', text: '1 hr 24 min, in arms', time: '5:10 AM', color: colors.dusk },
];

const Tile = ({ name, color, size = 44 }: { name: string; color: string; size?: number }) => (
  <View
    style={{
      width: size,
      height: size,
      borderRadius: size * 0.34,
      backgroundColor: getColorWithOpacity(color, 0.16),
      alignItems: 'center',
      justifyContent: 'center',
    }}
  >
    <Picture image={images[`activity-${name}`]} width={size * 0.58} />
  </View>
);

export function ListExample() {
  return (
    <Screen header={<Header title="Timeline" />}>
      <Choices
        look="segments"
        items={[
          { value: 'd', title: 'Day' },
          { value: 'w', title: 'Week' },
        ]}
        isOn={(v) => v === 'd'}
        onPress={() => {}}
      />
      <CustomText {...type.section}>Today</CustomText>
      <Card style={{ gap: RfH(16) }}>
        {[...LOGS, ...LOGS].map((log, index) => (
          <View key={index} style={styles.row}>
            <Tile name={log.key} color={log.color} />
            <View style={{ flex: 1 }}>
              <CustomText {...type.value}>{log.title}</CustomText>
              <CustomText {...type.quiet}>{log.text}</CustomText>
              <CustomText {...type.caption}>by Ana</CustomText>
            </View>
            <CustomText {...type.quiet}>{log.time}</CustomText>
          </View>
        ))}
      </Card>
    </Screen>
  );
}

const CARDS = [
  {
    key: 'feeding',
    title: 'Feeding',
    color: colors.parisGreen,
    rows: [
      ['Last fed', '2 h ago'],
      ['Nursing', '15 min'],
    ],
  },
  {
    key: 'sleep',
    title: 'Sleep',
    color: colors.dusk,
    rows: [
      ['Awoke', '4 h ago'],
      ['Duration', '1 h 30 m'],
    ],
  },
  {
    key: 'diaper',
    title: 'Diaper',
    color: colors.yellowish,
    rows: [
      ['Changed', '35 m ago'],
      ['Type', 'Wet'],
    ],
  },
  {
    key: 'temperature',
    title: 'Temperature',
    color: colors.salmonPink,
    rows: [
      ['Last reading', '37.2 °C'],
      ['On', 'Mon, 9:10 AM'],
    ],
  },
];

export function DashboardExample() {
  return (
    <Screen>
      <View style={[styles.row, { alignItems: 'center', marginTop: RfH(8) }]}>
        <View style={styles.avatar}>
          <CustomText {...type.section} color={colors.primary}>
            M
          </CustomText>
        </View>
        <View style={{ flex: 1 }}>
          <CustomText {...type.section}>Mia</CustomText>
          <CustomText {...type.caption}>1 yr 2 mos 5 ds</CustomText>
        </View>
        <CloseButton />
      </View>
      <View style={styles.timer}>
        <View style={{ flex: 1 }}>
          <CustomText {...type.quiet} color="rgba(255,255,255,0.85)">
            Mia is asleep
          </CustomText>
          <CustomText
            fontFamily={fonts.fontSemibold}
            color={colors.white}
            fontSize={responsiveFontSize(24)}
            style={{ fontVariant: ['tabular-nums'] }}
          >
            01 : 24 : 07
          </CustomText>
        </View>
        <Button title="Stop" look="outline" style={{ borderRadius: 26, minWidth: 92, minHeight: 46 }} />
      </View>
      <View style={styles.grid}>
        {CARDS.map((card) => (
          <View key={card.key} style={[styles.card, { backgroundColor: getColorWithOpacity(card.color, 0.16) }]}>
            <View style={[styles.row, { alignItems: 'center', gap: RfW(8) }]}>
              <Picture image={images[`activity-${card.key}`]} width={22} />
              <CustomText {...type.value} fontFamily={fonts.fontSemibold} style={{ flex: 1 }} numberOfLines={1}>
                {card.title}
              </CustomText>
              <Touch label={`Add ${card.title}`} style={styles.plus} hitSlop={8}>
                <Icon name="plus" size={18} color={colors.secondary} />
              </Touch>
            </View>
            {card.rows.map(([label, value]) => (
              <View key={label} style={styles.pair}>
                <CustomText {...type.caption}>{label}</CustomText>
                <CustomText {...type.caption} color={colors.secondary} fontFamily={fonts.fontMedium}>
                  {value}
                </CustomText>
              </View>
            ))}
          </View>
        ))}
      </View>
      <Button title="Delete record" look="danger" />
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: RfW(8),
    minHeight: RfH(56),
  },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', gap: RfW(12) },
  avatar: {
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: tones.tint,
    alignItems: 'center',
    justifyContent: 'center',
  },
  timer: {
    backgroundColor: colors.dusk,
    borderRadius: RfH(16),
    padding: RfW(16),
    flexDirection: 'row',
    alignItems: 'center',
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(12) },
  card: { width: '48%', flexGrow: 1, borderRadius: RfH(16), padding: RfW(12), gap: RfH(6) },
  plus: {
    width: 30,
    height: 30,
    borderRadius: 15,
    backgroundColor: colors.white,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pair: { flexDirection: 'row', justifyContent: 'space-between', gap: 6 },
});
