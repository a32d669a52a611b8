import type { Baby } from '@contract/babies';
import type { Memory } from '@contract/memories';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { CustomText, type } from '@/components/words/CustomText';
import { BabyTag } from '@/features/babies/BabyTag';
import { milestoneText } from '@/features/milestone/words';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { formatDate, timePattern } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { getColorWithOpacity, RfH, responsiveFontSize } from '@/foundation/theme';
import { ageThen } from './when';

/** A long story begins with so many letters. */
const FOLDED = 200;
/** Of a smiley that stood at the cut. */
const HALF = /[\uD800-\uDBFF]$/;

export interface MemoryWordsProps {
  memory: Memory;
  baby: Baby;
}

export function MemoryWords({ memory, baby, color }: MemoryWordsProps & { color: string }) {
  const { milestone, details, date, notes } = memory;
  const units = useSelector(defaultUnitsSelector);
  const [isUnfolded, setUnfolded] = useState(false);
  const isLong = notes.length > FOLDED;
  const quiet = getColorWithOpacity(color, 0.86);
  return (
    <View style={styles.words}>
      <View style={styles.who}>
        <BabyTag baby={{ ...baby, firstName: `${baby.firstName}, ${ageThen(baby, date)}` }} />
      </View>
      <CustomText {...type.page} fontSize={responsiveFontSize(36)} color={color} role="heading" aria-level={1}>
        {milestoneText(milestone, details)}
      </CustomText>
      <CustomText {...type.body} color={quiet}>
        {`${formatDate(date, 'dddd, D MMMM YYYY')}, ${formatDate(date, timePattern(units))}`}
      </CustomText>
      {!!notes && (
        <CustomText {...type.body} fontSize={responsiveFontSize(17)} color={color} style={styles.story}>
          {isLong && !isUnfolded ? `${notes.slice(0, FOLDED).replace(HALF, '')}...` : notes}
        </CustomText>
      )}
      {isLong && (
        <Touch onPress={() => setUnfolded(!isUnfolded)} style={styles.fold}>
          <CustomText {...type.link} color={color} style={styles.underlined}>
            {localize(isUnfolded ? 'common.seeLess' : 'common.seeMore')}
          </CustomText>
        </Touch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  words: { gap: RfH(6), alignSelf: 'stretch' },
  who: { flexDirection: 'row', marginBottom: RfH(6) },
  story: { lineHeight: undefined, marginTop: RfH(8) },
  fold: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  underlined: { textDecorationLine: 'underline' },
});
