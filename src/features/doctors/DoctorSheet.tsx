import type { Doctor } from '@contract/doctors';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { getDoctorById, getDoctorByIdInHealthCare } from './calls';
import { DoctorProfile } from './DoctorProfile';
import { upToDate } from './doctor';

interface DoctorSheetProps {
  visible: boolean;
  onClose: () => void;
  /** One of the family's own. */
  doctor?: Doctor;
  /** Ways on from here; without them there is only something to read. */
  onAppointment?: () => void;
  onAddClinic?: () => void;
}

/** A doctor of the family: where to reach them, when, and what they tell about themselves. */
export function DoctorSheet({ visible, onClose, doctor, onAppointment, onAddClinic }: DoctorSheetProps) {
  const own = useQuery(getDoctorById, doctor && { doctorId: doctor.id }, { isShown: visible });
  // Whoever was copied from the directory keeps their profile there.
  const directoryId = doctor?.isSystemDefined ? doctor.refId : undefined;
  const listed = useQuery(getDoctorByIdInHealthCare, directoryId ? { directoryId } : undefined, { isShown: visible });
  const known = own.data ?? doctor;
  const then = (go?: () => void) =>
    go &&
    (() => {
      onClose();
      go();
    });
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={localize('appointment.doctor')}
      footer={
        (onAppointment || onAddClinic) && (
          <Footer>
            {onAppointment && (
              <RoundedButton title={localize('appointment.addAppointment')} onPress={then(onAppointment)} />
            )}
            {onAddClinic && (
              <RoundedButton look="text" title={localize('appointment.addNewClinic')} onPress={then(onAddClinic)} />
            )}
          </Footer>
        )
      }
    >
      {known && <DoctorProfile doctor={upToDate(known, listed.data)} />}
      {own.hasFailed && <LoadFailed onRetry={own.reload} />}
    </Sheet>
  );
}
