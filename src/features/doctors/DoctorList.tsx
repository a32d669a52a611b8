import type { Doctor } from '@contract/doctors';
import { StackActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { CustomSearch } from '@/components/entries/CustomSearch';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams, useStack } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon, Onward } from '@/components/pictures/Icon';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { babyDetailSelector, userSelector } from '@/foundation/app/selectors';
import { isMeant } from '@/foundation/helpers';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { useAddDoctor } from './AddDoctor';
import { getAllDoctors, OWN_DOCTORS } from './calls';
import { DoctorRow } from './DoctorRow';
import { DoctorSheet } from './DoctorSheet';
import { doctorName, expertiseText } from './doctor';

/** From so many on a search helps. */
const MANY = 4;

/** The family's doctors: to choose one for an appointment, or to look after the list. */
export default function DoctorList() {
  const { navigateFrom, addedDoctor } = useParams<'APPOINTMENTS_DOCTORS_LIST'>();
  const navigation = useStack();
  const mayAdd = checkPrimaryOrGuardian(useSelector(babyDetailSelector));
  const { id: userId } = useSelector(userSelector);
  const { data, hasFailed, reload } = useQuery(getAllDoctors, OWN_DOCTORS);
  const [text, setText] = useState('');
  const [looked, setLooked] = useState<Doctor>();
  const [isLooking, setLooking] = useState(false);
  const press = navigateFrom ? choose : look;
  const adding = useAddDoctor(press);
  useEffect(() => {
    if (!addedDoctor) return;
    navigation.setParams({ addedDoctor: undefined }); // or it would open again with each reload
    press(addedDoctor);
  }, [addedDoctor]);

  function choose(selectedDoctor: Doctor) {
    navigation.dispatch(StackActions.popTo(navigateFrom!, { selectedDoctor, location: undefined }, { merge: true }));
  }
  function look(doctor: Doctor) {
    setLooked(doctor);
    setLooking(true);
  }

  const all = [...(data?.results ?? [])].sort((one, other) => doctorName(one).localeCompare(doctorName(other)));
  const found = all.filter((doctor) => isMeant(text, doctorName(doctor)));
  return (
    <Screen
      header={<CustomHeader titleText={localize(navigateFrom ? 'appointment.selectDoctor' : 'appointment.doctors')} />}
      footer={
        mayAdd && (
          <RoundedButton
            look={all.length && navigateFrom ? 'outline' : 'filled'}
            title={localize('appointment.addDoctor')}
            onPress={adding.start}
          />
        )
      }
    >
      {all.length >= MANY && (
        <CustomSearch value={text} onChangeText={setText} placeholder={localize('appointment.searchDoctor')} />
      )}
      {hasFailed && !data ? (
        <LoadFailed onRetry={reload} />
      ) : !data ? (
        <ListViewSkeleton lines={4} height={RfH(76)} />
      ) : (
        !found.length && (
          <View style={styles.nobody}>
            <CustomImage image={images.empty_user} width={RfH(72)} />
            <CustomText {...type.quiet} style={styles.center}>
              {localize(text ? 'common.nothingFound' : 'noData.noDoctorsAdded')}
            </CustomText>
          </View>
        )
      )}
      {found.map((doctor) => (
        <Card key={doctor.id} style={styles.card}>
          <View style={styles.line}>
            <Touch onPress={() => press(doctor)} label={doctorName(doctor)} style={styles.doctor}>
              <DoctorRow doctor={doctor} note={noteOf(doctor)}>
                {!navigateFrom && <Onward />}
              </DoctorRow>
            </Touch>
            {navigateFrom && (
              <Touch
                onPress={() => look(doctor)}
                label={localize('common.moreAbout', { title: doctorName(doctor) })}
                style={styles.info}
              >
                <Icon name="info" size={22} color={colors.primary} />
              </Touch>
            )}
          </View>
        </Card>
      ))}
      <DoctorSheet
        visible={isLooking}
        onClose={() => setLooking(false)}
        doctor={looked}
        onAppointment={
          navigateFrom ? undefined : () => navigation.navigate('APPOINTMENTS_ADD_EDIT', { selectedDoctor: looked })
        }
        onAddClinic={
          looked?.createdById === userId
            ? () => navigation.navigate('APPOINTMENTS_ADDCLINIC', { selectedDoctor: looked })
            : undefined
        }
      />
      {adding.sheets}
    </Screen>
  );
}

/** What they know most about, and where they work. */
const noteOf = ({ areaOfExpertise, locations }: Doctor) => {
  const [first, ...others] = locations;
  const place = others.length
    ? localize('appointment.clinics', { count: locations.length })
    : first?.healthcareFacility.name;
  return [expertiseText(areaOfExpertise), place].filter(Boolean).join(', ');
};

const styles = StyleSheet.create({
  card: { paddingVertical: RfH(6) },
  line: { flexDirection: 'row', alignItems: 'center' },
  doctor: { flex: 1 },
  info: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -RfW(10) },
  nobody: { alignItems: 'center', gap: RfH(10), paddingVertical: RfH(40) },
  center: { textAlign: 'center' },
});
