import type { Baby } from '@contract/babies';
import { isYoung, type Reading, type Warning, warningOf } from '@contract/rules/temperature';
import type { Iso } from '@contract/types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { HighFeverContentModal } from './HighFeverContentModal';
import { takenOf } from './reading';

type Read = Reading & { mode?: string };

type Alarm = Warning | 'breathing' | 'weak';

/** Of what was noticed: whatever can't wait at any age, and what can't in the first months. */
function noticed(symptoms: string[], ageInMonths: number): Alarm | undefined {
  const has = (...some: string[]) => some.some((symptom) => symptoms.includes(symptom));
  if (has('abnormal-breathing')) return 'breathing';
  if (!isYoung(ageInMonths)) return undefined;
  return has('fever') ? 'fever' : has('no-appetite', 'low-energy') ? 'weak' : undefined;
}

/** What the parent must know of a reading and of the symptoms, if there is something: the worst alone. */
export function alarmOf(baby: Baby, at: Iso, read: Read | undefined, symptoms: string[] = []) {
  const taken = takenOf(baby, at, read?.mode);
  const seen = noticed(symptoms, taken.ageInMonths);
  const warning = seen === 'breathing' ? seen : ((read && warningOf(read, taken)) ?? seen);
  return warning && <TemperatureAlertCard baby={baby} warning={warning} />;
}

const WORDS = {
  tooCold: ['temperature.isLow', 'temperature.warm'],
  fever: ['label.temperatureIsHigh', 'temperature.newborn'],
  highFever: ['label.temperatureIsHigh', 'label.babyTempHighConsultDoctor'],
  breathing: ['temperature.breathing', 'temperature.blueLips'],
  weak: ['temperature.weak', 'temperature.dontWait'],
} as const;

/** Warns, and says what can be done about it. */
function TemperatureAlertCard({ baby, warning }: { baby: Baby; warning: Alarm }) {
  const [isOpen, setOpen] = useState(false);
  const [title, advice] = WORDS[warning];
  const babyName = baby.firstName;
  const isFever = warning === 'fever' || warning === 'highFever';
  return (
    <View style={styles.card}>
      <CustomImage
        image={images[isFever ? 'fever' : warning === 'tooCold' ? 'activity-temperature' : 'activity-symptoms']}
        width={32}
      />
      <View style={styles.words}>
        <View role="alert">
          <CustomText {...type.section} fontSize={responsiveFontSize(16)}>
            {localize(title, { babyName })}
          </CustomText>
          <CustomText {...type.quiet} color={colors.secondary}>
            {localize(advice, { babyName })}
          </CustomText>
        </View>
        {isFever && (
          <Touch onPress={() => setOpen(true)} style={styles.link}>
            <CustomText {...type.link} fontFamily={fonts.fontMedium} style={styles.linkText}>
              {localize('temperature.whatToDo')}
            </CustomText>
            <Icon name="chevron-right" size={18} color={colors.primary} />
          </Touch>
        )}
      </View>
      <HighFeverContentModal visible={isOpen} onClose={() => setOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: RfW(12),
    paddingHorizontal: RfW(14),
    paddingVertical: RfH(14),
    borderRadius: RfH(16),
    backgroundColor: getColorWithOpacity(colors.salmonPink, 0.16),
  },
  words: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, marginBottom: RfH(-10) },
  linkText: { flexShrink: 1 },
});
