import type { DirectoryDoctor, Doctor, DoctorLocation, DoctorProfile as Profile } from '@contract/doctors';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Card } from '@/components/layout/Card';
import { Separator } from '@/components/layout/FormRows';
import { Icon } from '@/components/pictures/Icon';
import { ContactWays } from '@/components/words/ContactWays';
import { CustomText, type } from '@/components/words/CustomText';
import { timePatternSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { DoctorRow } from './DoctorRow';
import { addressLine, doctorName, experienceText, expertiseText, hoursText } from './doctor';

/** What doctors tell about themselves, in this order. */
const LISTS: [list: keyof Profile, title: string][] = [
  ['specializations', 'appointment.specializations'],
  ['educations', 'appointment.education'],
  ['services', 'appointment.services'],
  ['experiences', 'appointment.experiences'],
  ['awards', 'appointment.awardsAndRecognitions'],
  ['registration', 'appointment.registrations'],
  ['trainings', 'appointment.trainingAndCertificates'],
  ['memberships', 'appointment.memberships'],
];

/** Everything that is known of a doctor. */
export function DoctorProfile({ doctor }: { doctor: Doctor | DirectoryDoctor }) {
  const { areaOfExpertise, degree, email, phoneNumber, locations } = doctor;
  const experience = experienceText(doctor);
  return (
    <View style={styles.profile}>
      <DoctorRow doctor={doctor} note={expertiseText(areaOfExpertise)} size={64} />
      {(degree || experience) && (
        <CustomText {...type.quiet}>{[degree, experience].filter(Boolean).join(' · ')}</CustomText>
      )}
      <ContactWays name={doctorName(doctor)} phoneNumber={phoneNumber} email={email} />
      {'notes' in doctor && <Notes text={doctor.notes} />}
      {locations.map((location) => (
        <Clinic key={location.id} location={location} />
      ))}
      {LISTS.map(([list, title]) => {
        const entries = (doctor[list] ?? []) as Extract<Profile[typeof list], unknown[]>;
        return entries.length ? <Entries key={list} title={localize(title)} entries={entries} /> : null;
      })}
    </View>
  );
}

/** What the family has written down. */
const Notes = ({ text }: { text?: string }) => (text ? <CustomText {...type.quiet}>{text}</CustomText> : null);

const Entries = ({ title, entries }: { title: string; entries: (string | { description: string })[] }) => (
  <View style={styles.entries}>
    <CustomText {...type.value} role="heading">
      {title}
    </CustomText>
    {entries.map((entry, at) => (
      <CustomText key={at} {...type.quiet}>
        {typeof entry === 'string' ? entry : entry.description}
      </CustomText>
    ))}
  </View>
);

function Clinic({ location: { healthcareFacility, timings } }: { location: DoctorLocation }) {
  const { name, address, phoneNumber, email, notes } = healthcareFacility;
  const line = addressLine(address);
  const pattern = useSelector(timePatternSelector);
  return (
    <Card style={styles.clinic}>
      <View style={styles.place}>
        <Icon name="map-pin" size={20} color={tones.quiet} />
        <View style={styles.words}>
          <CustomText {...type.value}>{name}</CustomText>
          {!!line && <CustomText {...type.quiet}>{line}</CustomText>}
        </View>
      </View>
      <ContactWays {...{ name, phoneNumber, email }} />
      <Notes text={notes} />
      {timings.length > 0 && <Separator />}
      {timings.map(({ days, timing }) => (
        <View key={days} style={styles.hours}>
          <CustomText {...type.quiet} style={styles.days}>
            {hoursText(days, pattern)}
          </CustomText>
          <CustomText {...type.quiet} color={colors.secondary} style={styles.times}>
            {hoursText(timing.join(', '), pattern) || localize('appointment.closed')}
          </CustomText>
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  profile: { gap: RfH(12) },
  entries: { gap: RfH(4) },
  clinic: { gap: RfH(6) },
  place: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: 44 },
  words: { flex: 1, gap: 2 },
  hours: { flexDirection: 'row', gap: RfW(12) },
  days: { width: RfW(80) },
  times: { flex: 1 },
});
