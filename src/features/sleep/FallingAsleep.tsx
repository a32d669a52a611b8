import type { Sleep } from '@contract/activities';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Choices } from '@/components/choices/Choices';
import { Card } from '@/components/layout/Card';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH, responsiveFontSize, tones } from '@/foundation/theme';
import { MinutesSlider } from './MinutesSlider';
import { fallASleepType } from './options';

interface FallingAsleepProps {
  babyName: string;
  sleep: Pick<Sleep, 'timeTakenToSleep' | 'place'>;
  onChange: (changes: Partial<Sleep>) => void;
}

/** How long it took and where it was: for those who want to tell. */
export function FallingAsleep({ babyName, sleep: { timeTakenToSleep, place }, onChange }: FallingAsleepProps) {
  const [isOpen, setOpen] = useState(false);
  const question = (key: string) => localize(key, { BabyName: babyName });
  const howLong = question('sleep.didFallAsleep_babyName');
  const where = question('sleep.howDidFallAsleep_babyName');
  return (
    <Card style={styles.card}>
      <Touch onPress={() => setOpen(!isOpen)} aria-expanded={isOpen} style={styles.heading}>
        <CustomText {...type.section} fontSize={responsiveFontSize(16)}>
          {localize('sleep.additionalDetails')}
        </CustomText>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={tones.quiet} />
      </Touch>
      {isOpen && (
        <View style={styles.questions}>
          <CustomText {...type.value}>{howLong}</CustomText>
          <MinutesSlider
            label={howLong}
            value={timeTakenToSleep}
            onChange={(minutes) => onChange({ timeTakenToSleep: minutes })}
          />
          <CustomText {...type.value}>{where}</CustomText>
          <Choices
            label={where}
            items={fallASleepType.map(({ title, translationKey }) => ({
              value: title,
              title: localize(translationKey),
            }))}
            isOn={(title) => title === place}
            onPress={(title) => onChange({ place: title === place ? '' : title })}
          />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: RfH(4) },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: RfH(48) },
  questions: { gap: RfH(12), paddingTop: RfH(4), paddingBottom: RfH(14) },
});
