import { BANNER_SLUG } from '@contract/codes';
import type { Medicine } from '@contract/medicines';
import { StyleSheet, View } from 'react-native';
import { Sheet } from '@/components/dialogs/Sheet';
import { Card } from '@/components/layout/Card';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { AdhocBanners } from '@/features/banners/AdhocBanners';
import { useAdhocBanner } from '@/features/banners/useBanners';
import { openExternalUrl, publicPage } from '@/foundation/files';
import { buildQueryParamsUrl } from '@/foundation/helpers';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { getMedicineDetailByIdInHealthCare } from './calls';
import { formName } from './forms';
import { Ingredients } from './Ingredients';
import { MedicineInformation } from './MedicineInformation';

interface MedicineInfoSheetProps {
  visible: boolean;
  onClose: () => void;
  medicine: Medicine;
}

/** Everything that there is to know of a medicine. One of the family's own has no more than its pack says. */
export function MedicineInfoSheet({ visible, onClose, medicine }: MedicineInfoSheetProps) {
  const { isSystemDefined, refId, id, name, medicineTypeString, compositionData, notes } = medicine;
  const directoryId = isSystemDefined ? (refId ?? id) : undefined;
  const { data, hasFailed, reload } = useQuery(
    getMedicineDetailByIdInHealthCare,
    directoryId && visible ? { directoryId } : undefined,
  );
  return (
    <Sheet visible={visible} onClose={onClose} title={name}>
      <View style={styles.sheet}>
        <CustomText {...type.quiet}>
          {[formName(medicineTypeString), data?.rxRequried].filter(Boolean).join(' · ')}
        </CustomText>
        {compositionData.length > 0 && (
          <Card style={styles.box}>
            <CustomText {...type.quiet}>{localize('medicine.composition')}</CustomText>
            <Ingredients of={compositionData} />
          </Card>
        )}
        {!!notes && <CustomText {...type.body}>{notes}</CustomText>}
        {data && <MedicineInformation medicine={data} />}
        {!data &&
          !!directoryId &&
          (hasFailed ? <LoadFailed onRetry={reload} /> : <ListViewSkeleton lines={3} height={RfH(90)} />)}
        <BuyMedicineBanner medicine={medicine} onLeave={onClose} />
      </View>
    </Sheet>
  );
}

/** Leads to where the medicine can be had, outside the app. */
export function BuyMedicineBanner({ medicine, onLeave }: { medicine: Medicine; onLeave?: () => void }) {
  const banner = useAdhocBanner(BANNER_SLUG.BUY_MEDICINE);
  const { isSystemDefined, refId, id, name } = medicine;
  function buy() {
    onLeave?.();
    const wanted = isSystemDefined ? { id: refId ?? id } : { name };
    openExternalUrl(buildQueryParamsUrl(publicPage('/medicines/buy'), wanted));
  }
  return <AdhocBanners banner={banner} onPress={buy} />;
}

const styles = StyleSheet.create({
  sheet: { gap: RfH(14) },
  box: { gap: RfH(8) },
});
