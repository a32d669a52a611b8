import type { Id } from '@contract/types';
import type { FileRecord } from '@/foundation/app/calls';
import { alertBox } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { babyProfileImageAddToDatabase } from './calls';

/** Makes an uploaded picture the photo of a baby, everywhere. */
export function useBabyPhoto() {
  const [store] = useCall(babyProfileImageAddToDatabase);

  async function storePhoto(patientId: Id, data: FileRecord) {
    const stored = await store({ patientId, data });
    if (stored.ok || stored.superseded || stored.error) return; // a refusal was told already
    alertBox(localize('baby.photoNotSaved'), '', {
      positiveText: localize('common.tryAgain'),
      onPositiveClick: () => storePhoto(patientId, data),
      negativeText: localize('common.notnow'),
    });
  }
  return storePhoto;
}
