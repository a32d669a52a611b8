import type { Baby } from '@contract/babies';
import type { Vaccination } from '@contract/schedules';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Disc } from '@/components/pictures/Disc';
import { CustomText, type } from '@/components/words/CustomText';
import { daysBetween, formatDate } from '@/foundation/dates';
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
import { COUNTED, lastDayOf, type Stage, stageOf, vaccineName, waitsForCard } from './doses';

interface NextDosesProps {
  doses: Vaccination[];
  baby: Baby;
  now: Date;
  /** Shows them in the list. */
  onPress: (dose: Vaccination) => void;
  onCopy: () => void;
}

/** The most urgent first. */
const OPEN = ['overdue', 'due', 'waiting', 'later'] as const satisfies Stage[];

/** What a parent comes for: what is late, or when to be at the clinic next. */
export function NextDoses({ doses, baby: { firstName: babyName }, now, onPress, onCopy }: NextDosesProps) {
  const at = (stage: Stage) => doses.filter((dose) => stageOf(dose, now) === stage);
  const stage = OPEN.find((one) => at(one).length);
  if (!stage) return null;

  const open = [...at(stage)].sort((one, other) => one.startDate.localeCompare(other.startDate));
  const [first] = open as [Vaccination];
  const shown = stage === 'later' ? open.filter(({ startDate }) => startDate === first.startDate) : open;
  const count = localize('vaccination.vaccines', { count: shown.length });
  const days = daysBetween(now, first.startDate);
  const isFar = days > COUNTED;
  const figure =
    stage === 'later'
      ? formatDate(first.startDate, isFar ? undefined : 'D MMMM')
      : shown.length > 1
        ? count
        : vaccineName(first.details);
  const isOnCard = doses.some((dose) => waitsForCard(dose, now));
  const { caption, note } = {
    overdue: () => ({
      caption: localize('vaccination.overdueFor', { babyName }),
      note: localize('vaccination.since', { date: formatDate(lastDayOf(first)) }),
    }),
    due: () =>
      isOnCard
        ? { caption: localize('vaccination.givenAlready'), note: localize('vaccination.copyCard', { babyName }) }
        : { caption: localize('vaccination.dueNow', { babyName }), note: formatDate(first.startDate) },
    waiting: () => ({ caption: localize('vaccination.askDoctor'), note: localize('vaccination.maybeNotNeeded') }),
    later: () => ({
      caption: [localize('vaccination.nextFor', { babyName }), first.details.ageInWords].filter(Boolean).join(', '),
      note: isFar ? count : `${count}, ${localize('vaccination.inDays', { count: days }).toLowerCase()}`,
    }),
  }[stage]();
  const isLate = stage === 'overdue';
  const color = isLate ? tones.danger : colors.palePurple;
  return (
    <Touch
      onPress={() => (isOnCard ? onCopy() : onPress(first))}
      label={[caption, figure, note].join(', ')}
      style={[styles.card, { backgroundColor: getColorWithOpacity(color, isLate ? 0.08 : 0.18) }]}
    >
      <View style={styles.words}>
        <CustomText {...type.quiet}>{caption}</CustomText>
        <CustomText
          fontFamily={fonts.fontSemibold}
          fontSize={responsiveFontSize(figure.length > 14 ? 22 : 31)}
          color={isLate ? tones.danger : colors.secondary}
          maxFontSizeMultiplier={1.4}
        >
          {figure}
        </CustomText>
        <CustomText {...type.quiet}>{note}</CustomText>
      </View>
      <Disc size={RfH(68)} color={colors.white}>
        <CustomImage image={images['activity-vaccination']} width={RfH(40)} />
      </Disc>
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    flexWrap: 'wrap',
    alignContent: 'center',
    gap: RfW(12),
    paddingHorizontal: RfW(16),
    paddingVertical: RfH(14),
    borderRadius: RfH(16),
  },
  words: { flex: 1, minWidth: 150 * LETTER_SCALE, gap: RfH(3) },
});
