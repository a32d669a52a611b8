import type { Baby } from '@contract/babies';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import type { Period } from '@/components/dates/period';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { ActivityIcon } from '@/features/activities/ActivityIcon';
import { openActivity } from '@/features/activities/open';
import { TrendTiles } from '@/features/activityDetails/Trends';
import { activityTypeColorCode } from '@/foundation/activity';
import { localize } from '@/foundation/texts';
import {
  colors,
  fonts,
  getColorWithOpacity,
  LETTER_SCALE,
  RfH,
  RfW,
  responsiveFontSize,
  tones,
} from '@/foundation/theme';
import { activityOrFeedName, shownAs } from './names';
import type { Comparison } from './subjects';

interface ComparedProps {
  comparisons: Comparison[];
  mode: Period['mode'];
  runs: boolean;
}

/** What the two bars of each activity stand for. */
export const Key = ({ mode, runs }: Omit<ComparedProps, 'comparisons'>) => (
  <View style={styles.key}>
    <View style={styles.entry}>
      <View style={[styles.dot, { backgroundColor: colors.secondary }]} />
      <CustomText {...type.caption}>{localize(runs ? `analytics.this.${mode}` : `analytics.that.${mode}`)}</CustomText>
    </View>
    <View style={styles.entry}>
      <View style={[styles.dot, styles.pale]} />
      <CustomText {...type.caption}>
        {localize(runs ? `analytics.byNow.${mode}` : `analytics.before.${mode}`)}
      </CustomText>
    </View>
  </View>
);

/** Each activity with its figure of this period and of the one before; a press shows the other figures. */
export function Compared({ comparisons, baby, ...period }: ComparedProps & { baby: Baby }) {
  const [open, setOpen] = useState<string>();
  return (
    <View style={styles.list}>
      {comparisons.length > 0 && <Key {...period} />}
      {comparisons.map((comparison) => {
        const { type: activity, subType, trends } = comparison;
        const name = activityOrFeedName(subType ?? activity);
        const isOpen = open === name;
        return (
          <View key={name} style={styles.subject}>
            <Touch onPress={() => setOpen(isOpen ? undefined : name)} aria-expanded={isOpen} style={styles.row}>
              <View style={styles.both}>
                <TwoPeriods {...comparison} />
              </View>
              <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={tones.quiet} />
            </Touch>
            {isOpen && (
              <>
                <TrendTiles trends={trends} color={activityTypeColorCode(subType ?? activity)} />
                <RoundedButton
                  look="text"
                  title={localize('analytics.open', { activityName: name.toLowerCase() })}
                  onPress={() => openActivity(activity, 'detail', { babyDetails: baby, subType })}
                />
              </>
            )}
          </View>
        );
      })}
    </View>
  );
}

/** The name, and a bar for each period as long as its figure is large. */
export function TwoPeriods({ type: activity, subType, now, before, isNoAmount }: Comparison) {
  const color = activityTypeColorCode(subType ?? activity);
  const most = Math.max(now.value, before?.value ?? 0);
  const bar = (value: number, backgroundColor: string) =>
    !isNoAmount && (
      <View style={[styles.bar, { backgroundColor, width: `${most ? Math.max(2, (value / most) * 100) : 2}%` }]} />
    );
  return (
    <View style={styles.two}>
      <ActivityIcon of={shownAs(activity, subType)} />
      <View style={styles.words}>
        <CustomText {...type.value}>{activityOrFeedName(subType ?? activity)}</CustomText>
        {bar(now.value, color)}
        {before && bar(before.value, getColorWithOpacity(color, 0.35))}
      </View>
      <View style={styles.figures}>
        <CustomText
          fontFamily={fonts.fontSemibold}
          fontSize={responsiveFontSize(19)}
          color={colors.secondary}
          style={styles.figure}
        >
          {now.text}
        </CustomText>
        {before && (
          <CustomText {...type.quiet} style={styles.figure}>
            {before.text}
          </CustomText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: RfH(4) },
  key: { flexDirection: 'row', flexWrap: 'wrap', columnGap: RfW(16), rowGap: RfH(4), paddingBottom: RfH(4) },
  entry: { flexDirection: 'row', alignItems: 'center', gap: RfW(6) },
  dot: { width: 10, height: 10, borderRadius: 5 },
  pale: { backgroundColor: getColorWithOpacity(colors.secondary, 0.3) },
  subject: { gap: RfH(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(6), minHeight: 44, paddingVertical: RfH(8) },
  both: { flex: 1 },
  two: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: RfW(12) },
  words: { flexGrow: 100, flexBasis: 76 * LETTER_SCALE, gap: RfH(5) },
  // Under the words where there is no room beside them, and still at the right.
  figures: { flexGrow: 1, minWidth: 84, alignItems: 'flex-end' },
  figure: { fontVariant: ['tabular-nums'], textAlign: 'right' },
  bar: { height: 6, borderRadius: 3 },
});
