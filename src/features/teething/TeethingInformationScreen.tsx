import { CMS_PAGE } from '@contract/codes';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { CustomText, type } from '@/components/words/CustomText';
import { useCmsPage } from '@/components/words/useCmsPage';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { TeethSvgComponent } from './TeethSvgComponent';
import { type Eruption, lowerTeethData, type Place, upperTeethData } from './teeth';
import { toothName } from './words';

/** When milk teeth come and fall out, and what helps meanwhile. */
export default function TeethingInformationScreen() {
  const [chosen, choose] = useState<Place>();
  const advice = useCmsPage(CMS_PAGE.TEETHING);
  return (
    <Screen header={<CustomHeader titleText={localize('teething.babyTeethEruption')} />}>
      <View style={styles.page}>
        <Eruptions title="teething.upperTeeth" rows={upperTeethData} chosen={chosen} />
        <TeethSvgComponent chosen={chosen} onPressTeeth={choose}>
          <CustomText {...(chosen ? type.section : type.quiet)} style={styles.center}>
            {chosen ? toothName(chosen) : localize('teething.tapToFind')}
          </CustomText>
        </TeethSvgComponent>
        <Eruptions title="teething.lowerTeeth" rows={lowerTeethData} chosen={chosen} />
        <Card>{advice}</Card>
      </View>
    </Screen>
  );
}

const COLORS = {
  central_incisor: colors.primary,
  lateral_incisor: colors.purple1,
  canine: colors.red1,
  first_molar: colors.green1,
  second_molar: colors.orange1,
};

function Eruptions({ title, rows, chosen }: { title: string; rows: Eruption[]; chosen?: Place }) {
  return (
    <Card style={styles.table}>
      <View style={styles.row}>
        <CustomText {...type.section} role="heading" style={styles.kind}>
          {localize(title)}
        </CustomText>
        <CustomText {...type.caption} style={styles.erupt}>
          {localize('teething.erupt')}
        </CustomText>
        <CustomText {...type.caption} style={styles.shed}>
          {localize('teething.shed')}
        </CustomText>
      </View>
      {rows.map(({ tooth, position, erupt, shed }) => {
        const isChosen = tooth === chosen?.tooth && position === chosen.position;
        const look = isChosen ? type.value : type.quiet;
        const span = (unit: string, [from, to]: Eruption['erupt']) => localize(unit, { from, to });
        return (
          <View key={tooth} style={[styles.row, isChosen && styles.chosen]}>
            <View style={styles.kind}>
              <View style={[styles.dot, { backgroundColor: COLORS[tooth] }]} />
              <CustomText {...look} style={styles.name}>
                {localize(`teething.kind.${tooth}`)}
              </CustomText>
            </View>
            <CustomText {...look} style={styles.erupt}>
              {span('teething.mos', erupt)}
            </CustomText>
            <CustomText {...look} style={styles.shed}>
              {span('teething.yrs', shed)}
            </CustomText>
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { gap: RfH(14) },
  center: { textAlign: 'center' },
  table: { paddingHorizontal: RfW(8), paddingVertical: RfH(8) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(8),
    minHeight: RfH(38),
    paddingVertical: RfH(4),
    paddingHorizontal: RfW(8),
    borderRadius: RfH(10),
  },
  chosen: { backgroundColor: getColorWithOpacity(colors.primary, 0.1) },
  kind: { flex: 1.5, flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
  name: { flexShrink: 1 },
  erupt: { flex: 1, fontVariant: ['tabular-nums'] },
  shed: { flex: 0.9, fontVariant: ['tabular-nums'] },
  dot: { width: 14, height: 14, borderRadius: 7 },
});
