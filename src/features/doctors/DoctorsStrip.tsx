import type { Baby } from '@contract/babies';
import type { Doctor } from '@contract/doctors';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useStack } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, LETTER_SCALE, RfH, RfW, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { getAllDoctors, OWN_DOCTORS } from './calls';
import { DoctorAvatar } from './DoctorRow';
import { DoctorSheet } from './DoctorSheet';
import { doctorName, expertiseText } from './doctor';

/** The family's doctors side by side, with the way to an appointment. */
export function DoctorsStrip({ baby }: { baby: Baby }) {
  const navigation = useStack();
  const { data, hasFailed, reload } = useQuery(getAllDoctors, OWN_DOCTORS);
  const [shown, setShown] = useState<Doctor>();
  const [isOpen, setOpen] = useState(false);
  const toList = () => navigation.navigate('APPOINTMENTS_DOCTORS_LIST');
  const doctors = data?.results ?? [];
  return (
    <View style={styles.section}>
      <SectionHeading
        title={localize('appointment.doctors')}
        action={doctors.length ? localize('common.seeAll') : undefined}
        actionLabel={`${localize('common.seeAll')}: ${localize('appointment.doctors')}`}
        onPress={toList}
      />
      {hasFailed && !data && <LoadFailed onRetry={reload} />}
      {!data && !hasFailed && <Skeleton bones={[card, card, card]} style={styles.strip} />}
      {data && !doctors.length && (
        <>
          <CustomText {...type.quiet}>{localize('noData.noDoctorsAdded')}</CustomText>
          <RoundedButton look="outline" title={localize('appointment.addDoctor')} onPress={toList} />
        </>
      )}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.bleed}
        contentContainerStyle={styles.strip}
      >
        {doctors.map((doctor) => (
          <Touch
            key={doctor.id}
            onPress={() => {
              setShown(doctor);
              setOpen(true);
            }}
            style={[card, styles.card]}
          >
            <DoctorAvatar doctor={doctor} size={52} />
            <CustomText {...type.value} numberOfLines={2} style={styles.center}>
              {doctorName(doctor)}
            </CustomText>
            <CustomText {...type.caption} numberOfLines={2} style={styles.center}>
              {expertiseText(doctor.areaOfExpertise)}
            </CustomText>
          </Touch>
        ))}
      </ScrollView>
      <DoctorSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        doctor={shown}
        onAppointment={() => navigation.navigate('APPOINTMENTS_ADD_EDIT', { babyDetails: baby, selectedDoctor: shown })}
      />
    </View>
  );
}

const card = {
  width: Math.min(RfW(140) * LETTER_SCALE, SCREEN_WIDTH - RfW(32)),
  minHeight: RfH(140),
  borderRadius: RfH(16),
} as const;

const styles = StyleSheet.create({
  section: { gap: RfH(10) },
  bleed: { marginHorizontal: -RfW(16) },
  strip: { flexDirection: 'row', gap: RfW(10), paddingHorizontal: RfW(16) },
  card: {
    alignItems: 'center',
    gap: RfH(6),
    padding: RfW(12),
    borderWidth: 1,
    borderColor: tones.edge,
    backgroundColor: colors.white,
  },
  center: { textAlign: 'center' },
});
