import { CONSULTATION_STATUS, PAYMENT_STATUS } from '@contract/codes';
import type { Consultation } from '@contract/consultations';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { useDayNames } from '@/components/dates/useDayNames';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Disc } from '@/components/pictures/Disc';
import { CustomText, type } from '@/components/words/CustomText';
import { StatusChip } from '@/components/words/StatusChip';
import { DoctorAvatar } from '@/features/doctors/DoctorRow';
import { doctorName, expertiseText } from '@/features/doctors/doctor';
import { userSelector } from '@/foundation/app/selectors';
import { ageCalculator, birthOf } from '@/foundation/dates';
import { keepUnits } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { LETTER_SCALE, RfH, RfW, responsiveFontSize } from '@/foundation/theme';
import { feeText, nextOf, statusOf } from './standing';

/** Who answers for whom, how it stands, and what happens next. */
export function ConsultationHead({ consultation, now }: { consultation: Consultation; now: Date }) {
  const { doctor, speciality, patient, status, appointmentDate, paymentStatus, fee, createdById } = consultation;
  const { id: userId } = useSelector(userSelector);
  const { dayAndTime } = useDayNames();
  const isCall = status === CONSULTATION_STATUS.SCHEDULED && !!appointmentDate;
  return (
    <>
      <View style={styles.row}>
        {doctor ? (
          <DoctorAvatar doctor={doctor} />
        ) : (
          <Disc style={styles.circle}>
            <CustomImage image={images[speciality]} width={26} />
          </Disc>
        )}
        <View style={styles.words}>
          <CustomText {...type.value}>{doctor ? doctorName(doctor) : expertiseText(speciality)}</CustomText>
          <CustomText {...type.quiet}>
            {[
              doctor && expertiseText(doctor.areaOfExpertise),
              patient.firstName,
              keepUnits(ageCalculator(birthOf(patient), now)),
            ]
              .filter(Boolean)
              .join(' · ')}
          </CustomText>
        </View>
        <StatusChip {...statusOf(consultation)} />
      </View>
      {isCall && (
        <CustomText {...type.page} fontSize={responsiveFontSize(26)}>
          {dayAndTime(appointmentDate)}
        </CustomText>
      )}
      {createdById === userId && (
        <CustomText {...type.body} role="status">
          {nextOf(consultation, now)}
        </CustomText>
      )}
      {fee > 0 && paymentStatus === PAYMENT_STATUS.COMPLETED && (
        <StatusChip status="done" text={localize('askanExpert.paid', { fee: feeText(consultation) })} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: RfW(12) },
  words: { flex: 1, minWidth: 130 * LETTER_SCALE, gap: 2 },
  circle: { marginVertical: RfH(2) },
});
