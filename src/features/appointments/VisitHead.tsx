import type { Appointment } from '@contract/appointments';
import type { Baby } from '@contract/babies';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { useDayNames } from '@/components/dates/useDayNames';
import { useToday } from '@/components/dates/useToday';
import { Card } from '@/components/layout/Card';
import { Separator } from '@/components/layout/FormRows';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { BabyPhoto } from '@/features/babies/BabyPhoto';
import { DoctorRow } from '@/features/doctors/DoctorRow';
import { DoctorSheet } from '@/features/doctors/DoctorSheet';
import { doctorName, expertiseText } from '@/features/doctors/doctor';
import { timePatternSelector } from '@/foundation/app/selectors';
import { ageCalculator, birthOf, formatDate } from '@/foundation/dates';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, HAS_LARGE_LETTERS, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { isOverdue } from './checkIn';
import { placeOf, titleOf } from './kinds';
import { VisitStatus } from './VisitStatus';

/** What it is and when: the answer that a parent opened it for. */
export function VisitHead({ visit, now }: { visit: Appointment; now: Date }) {
  const pattern = useSelector(timePatternSelector);
  const { dayName } = useDayNames();
  const { startDate, isCheckedIn, repeatConfig, image } = visit;
  const day = dayName(startDate, 'dddd');
  return (
    <View style={styles.head}>
      {image && (
        <CustomImage
          image={thumbnailUrl(image, ThumbnailTypeEnum.LARGE)}
          width="100%"
          height={RfH(160)}
          fit="cover"
          style={styles.photo}
        />
      )}
      <View style={styles.line}>
        <CustomText {...type.section} role="heading" style={styles.title}>
          {titleOf(visit)}
        </CustomText>
        {isCheckedIn ? <VisitStatus status="done" /> : isOverdue(visit, now) && <VisitStatus status="due" />}
      </View>
      <CustomText {...type.page} fontSize={responsiveFontSize(26)}>
        {localize('appointment.dayAndTime', { day, time: formatDate(startDate, pattern) })}
      </CustomText>
      <CustomText {...type.quiet}>{formatDate(startDate, 'D MMMM YYYY')}</CustomText>
      {visit.isEvent && <CustomText {...type.quiet}>{placeOf(visit)}</CustomText>}
      {!!repeatConfig.text && (
        <View style={styles.repeat}>
          <Icon name="repeat" size={16} color={tones.quiet} />
          <CustomText {...type.quiet} style={styles.title}>
            {repeatConfig.text}
          </CustomText>
        </View>
      )}
    </View>
  );
}

/** Who goes to whom. */
export function VisitPeople({ visit: { doctor, doctorLocation }, baby }: { visit: Appointment; baby: Baby }) {
  const today = useToday();
  const [isOpen, setOpen] = useState(false);
  return (
    <Card style={styles.people}>
      <View style={styles.baby}>
        <BabyPhoto baby={baby} size={44} />
        <View style={styles.title}>
          <CustomText {...type.value}>{baby.firstName}</CustomText>
          <CustomText {...type.quiet}>{ageCalculator(birthOf(baby), today, true)}</CustomText>
        </View>
      </View>
      {doctor && (
        <>
          <Separator />
          <Touch onPress={() => setOpen(true)} label={localize('common.moreAbout', { title: doctorName(doctor) })}>
            <DoctorRow
              doctor={doctor}
              note={[expertiseText(doctor.areaOfExpertise), doctorLocation?.healthcareFacility.name]
                .filter(Boolean)
                .join(', ')}
            >
              <Icon name="info" size={22} color={colors.primary} />
            </DoctorRow>
          </Touch>
          <DoctorSheet visible={isOpen} onClose={() => setOpen(false)} doctor={doctor} />
        </>
      )}
    </Card>
  );
}

interface WayProps {
  icon: IconName;
  title: string;
  onPress: () => void;
}

/** What can be done with a visit that is still to come. */
export const VisitWays = ({ ways }: { ways: (WayProps | undefined)[] }) => (
  <View style={styles.ways}>
    {ways
      .filter((way) => !!way)
      .map(({ icon, title, onPress }) => (
        <Touch key={title} onPress={onPress} style={styles.way}>
          <Icon name={icon} size={18} color={colors.primary} />
          <CustomText {...type.quiet} color={colors.secondary} style={styles.word}>
            {title}
          </CustomText>
        </Touch>
      ))}
  </View>
);

const styles = StyleSheet.create({
  head: { gap: RfH(4) },
  photo: { borderRadius: RfH(16), marginBottom: RfH(10) },
  line: { flexDirection: 'row', alignItems: 'center', gap: RfW(12) },
  title: { flex: 1 },
  repeat: { flexDirection: 'row', alignItems: 'center', gap: RfW(8), marginTop: RfH(4) },
  people: { paddingVertical: RfH(6) },
  baby: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: RfH(56) },
  ways: { flexDirection: HAS_LARGE_LETTERS ? 'column' : 'row', gap: RfW(10) },
  way: {
    flexGrow: 1,
    flexBasis: HAS_LARGE_LETTERS ? 'auto' : 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfW(8),
    minHeight: 44,
    paddingHorizontal: RfW(10),
    borderRadius: RfH(14),
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    backgroundColor: colors.white,
  },
  word: { flexShrink: 1 },
});
