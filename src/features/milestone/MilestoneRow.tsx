import type { Baby } from '@contract/babies';
import { MILESTONE_STATUS } from '@contract/codes';
import type { PlanItem } from '@contract/schedules';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { formatDate, shownDate } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';
import { getActiveStrokeColor } from './colors';
import { categoryName, milestoneTitle } from './words';

/** What a parent last said of it. */
function stateOf({ milestone, startDate, updatedDate }: PlanItem, baby: Baby) {
  if (milestone?.status === MILESTONE_STATUS.REACHED) {
    return localize('milestone.reached', { date: formatDate(shownDate(startDate, baby)) });
  }
  const key = milestone?.status === MILESTONE_STATUS.NOT_SURE ? 'milestone.notSureSince' : 'milestone.notYetSince';
  return milestone ? localize(key, { date: formatDate(updatedDate) }) : '';
}

interface MilestoneRowProps {
  baby: Baby;
  item: PlanItem;
  /** Where it doesn't stand under its category. */
  showsCategory: boolean;
  onPress: () => void;
}

export function MilestoneRow({ baby, item, showsCategory, onPress }: MilestoneRowProps) {
  const { category } = item.details;
  const state = stateOf(item, baby);
  const status = item.milestone?.status;
  return (
    <Touch onPress={onPress} style={styles.row}>
      <View style={styles.words}>
        <CustomText {...type.value}>{milestoneTitle(item.details)}</CustomText>
        {!!state && <CustomText {...type.quiet}>{state}</CustomText>}
        {showsCategory && category && (
          <View style={styles.category}>
            <View style={[styles.dot, { backgroundColor: getActiveStrokeColor(category.name) }]} />
            <CustomText {...type.caption}>{categoryName(category.name)}</CustomText>
          </View>
        )}
      </View>
      {status === MILESTONE_STATUS.REACHED ? (
        <View style={[styles.tick, styles.reached]}>
          <Icon name="check" size={16} color={colors.white} strokeWidth={2.8} />
        </View>
      ) : (
        <View style={styles.tick}>
          {status === MILESTONE_STATUS.NOT_SURE && <Icon name="help" size={22} color={tones.quiet} />}
        </View>
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: RfH(58), paddingVertical: RfH(10) },
  words: { flex: 1, gap: 2 },
  category: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  tick: {
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.6,
    borderColor: getColorWithOpacity(colors.secondary, 0.45),
  },
  reached: { backgroundColor: tones.good, borderColor: tones.good },
});
