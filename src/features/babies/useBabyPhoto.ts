import type { Id } from '@contract/types';
import type { FileRecord } from '@/foundation/app/calls';
import { alertBox } from '@/foundation/helpers';
import { refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { babyProfileImageAddToDatabase } from './calls';

/** Makes an uploaded picture the photo of a baby, everywhere. */
export function useBabyPhoto() {
  const [store] = useCall(babyProfileImageAddToDatabase, { quiet: true });

  async function storePhoto(patientId: Id, data: FileRecord) {
    const stored = await store({ patientId, data });
    if (stored.ok || stored.superseded) return;
    alertBox(localize('baby.photoNotSaved'), refusalMessage(stored.error), {
      positiveText: localize('common.tryAgain'),
      onPositiveClick: () => storePhoto(patientId, data),
      negativeText: localize('common.notnow'),
    });
  }
  return storePhoto;
}
