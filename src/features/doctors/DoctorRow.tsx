import type { DirectoryDoctor, Doctor } from '@contract/doctors';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { ThumbnailTypeEnum } from '@/foundation/enums';
import { thumbnailUrl } from '@/foundation/files';
import { RfH, RfW } from '@/foundation/theme';
import { doctorName, plainName } from './doctor';

export type AnyDoctor = Pick<Doctor | DirectoryDoctor, 'firstName' | 'lastName' | 'profileImage'>;

/** The photo, else the first letters of the name. */
export const DoctorAvatar = ({ doctor, size = 44 }: { doctor: AnyDoctor; size?: number }) => (
  <CustomImage
    image={thumbnailUrl(doctor.profileImage, size > 60 ? ThumbnailTypeEnum.MEDIUM : ThumbnailTypeEnum.SMALL)}
    name={plainName(doctor)}
    width={size}
    fit="cover"
    style={{ borderRadius: size / 2 }}
  />
);

interface DoctorRowProps {
  doctor: AnyDoctor;
  /** Quietly under the name: what the doctor knows most about, or where. */
  note?: string;
  size?: number;
  /** At the end of the row. */
  children?: ReactNode;
}

/** A doctor, wherever the app names one. */
export const DoctorRow = ({ doctor, note, size, children }: DoctorRowProps) => (
  <View style={styles.row}>
    <DoctorAvatar doctor={doctor} size={size} />
    <View style={styles.words}>
      <CustomText {...type.value}>{doctorName(doctor)}</CustomText>
      {!!note && <CustomText {...type.quiet}>{note}</CustomText>}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: RfH(56), paddingVertical: RfH(6) },
  words: { flex: 1, gap: 2 },
});
