import type { Baby } from '@contract/babies';
import { BANNER_SLUG } from '@contract/codes';
import type { Plan } from '@contract/medicines';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { FormRows } from '@/components/layout/FormRows';
import { ImageViewer } from '@/components/photos/ImageViewer';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { OnlyWhileOpen } from '@/components/words/OnlyWhileOpen';
import { AdhocBanners } from '@/features/banners/AdhocBanners';
import { useAdhocBanner } from '@/features/banners/useBanners';
import { todayDay } from '@/foundation/dates';
import { thumbnailUrl } from '@/foundation/files';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { courseOf, isAsNeeded } from './course';
import { formName } from './forms';
import { BuyMedicineBanner, MedicineInfoSheet } from './MedicineInfoSheet';
import { PlanHeadline } from './PlanHeadline';
import { TimeOfDayBox } from './TimeOfDayBox';

interface PlanViewProps {
  plan: Plan;
  baby: Baby;
  /** Called before it leads to another screen. */
  onLeave?: () => void;
}

const PHOTO = RfH(84);

/** All that a plan says. */
export function PlanView({ plan, baby, onLeave }: PlanViewProps) {
  const [isInfoOpen, setInfoOpen] = useState(false);
  const [shown, setShown] = useState<Plan['images'][number]>();
  const advice = useAdhocBanner(BANNER_SLUG.MEDICINE_INFO);
  const { medicine, prescription, notes, images, isCritical, isReminderOn } = plan;
  const course = courseOf(plan);
  const form = medicine.medicineTypeString;
  function openPrescription() {
    onLeave?.();
    navigate('DocumentDetail', { documentId: prescription?.id, viewOnlyMode: true });
  }
  return (
    <View style={styles.plan}>
      <CustomText {...type.quiet}>
        {[formName(form), ...medicine.compositionData.map(({ name, strength }) => `${name} ${strength}`)].join(' · ')}
      </CustomText>
      {isCritical && (
        <CustomText {...type.value} color={tones.danger}>
          {localize('medicine.critical')}
        </CustomText>
      )}
      <PlanHeadline baby={baby} course={course} isComplete form={form} />
      {!isAsNeeded(course) && (
        <TimeOfDayBox
          rows={course.doses.map((dose) => ({ ...dose, amount: String(dose.amount) }))}
          form={form}
          zone={plan.zone}
        />
      )}
      <FormRows
        rows={[
          ...(isAsNeeded(course)
            ? []
            : [
                {
                  key: 'reminder',
                  label: localize('medicine.remindme5minsbeforeSchedule'),
                  value: localize(isReminderOn ? 'common.yes' : 'common.no'),
                },
              ]),
          {
            key: 'prescription',
            label: localize('medicine.prescription'),
            value: prescription
              ? `${prescription.title}, ${todayDay(prescription.createdDate)}`
              : localize('medicine.noPrescriptionsAdded'),
            onPress: prescription && openPrescription,
          },
          { key: 'info', label: localize('medicine.viewMedicineinfo'), value: '', onPress: () => setInfoOpen(true) },
        ]}
      />
      {isReminderOn && !isAsNeeded(course) && <OnlyWhileOpen />}
      {!!notes && <CustomText {...type.body}>{notes}</CustomText>}
      {images.length > 0 && (
        <View style={styles.photos}>
          {images.map((image, at) => (
            <Touch
              key={image.id}
              label={localize('media.attachmentNumber', { number: at + 1 })}
              onPress={() => setShown(image)}
              style={styles.photo}
            >
              <CustomImage image={thumbnailUrl(image)} width={PHOTO} height={PHOTO} fit="cover" />
            </Touch>
          ))}
        </View>
      )}
      <BuyMedicineBanner medicine={medicine} onLeave={onLeave} />
      <AdhocBanners banner={advice} closeModalInAny={onLeave} />
      <ImageViewer
        visible={!!shown}
        onClose={() => setShown(undefined)}
        title={medicine.name}
        media={shown ? [{ ...shown, url: thumbnailUrl(shown) }] : []}
      />
      <MedicineInfoSheet visible={isInfoOpen} onClose={() => setInfoOpen(false)} medicine={medicine} />
    </View>
  );
}

const styles = StyleSheet.create({
  plan: { gap: RfH(14) },
  photos: { flexDirection: 'row', gap: RfW(10) },
  photo: { borderRadius: RfH(14), overflow: 'hidden' },
});
