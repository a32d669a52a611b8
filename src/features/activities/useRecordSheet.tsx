import type { Activity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { useState } from 'react';
import { TimeLineItemDetail } from './TimeLineItemDetail';

interface Options {
  /** After the record was deleted: time to load the list again. */
  onDeleted?: () => void;
}

/** `const [sheet, show] = useRecordSheet(baby)`: a press on a record shows it, with all that can be done to it. */
export function useRecordSheet(baby: Baby, { onDeleted }: Options = {}) {
  const [shown, setShown] = useState<{ record: Activity; isOpen: boolean }>();
  const sheet = shown && (
    <TimeLineItemDetail
      visible={shown.isOpen}
      activityId={shown.record.id}
      record={shown.record}
      babyDetails={baby}
      onCloseModal={() => setShown({ ...shown, isOpen: false })}
      onGone={() => setShown(undefined)}
      onDeleteTimeLine={onDeleted}
    />
  );
  return [sheet, (record: Activity) => setShown({ record, isOpen: true })] as const;
}
