import { BANNER_SCREEN } from '@contract/codes';
import { ActivityDetailScreen } from '@/features/activityDetails/ActivityDetailScreen';
import { LastRecordCard } from '@/features/activityDetails/LastRecordCard';
import { Trends } from '@/features/activityDetails/Trends';
import { useActivityDetails } from '@/features/activityDetails/useActivityDetails';
import { useExportEntry } from '@/features/babies/exports';
import { ReminderCard } from './ReminderCard';
import { temperatureReview } from './review';
import { TemperatureLineChart } from './TemperatureLineChart';

/** How the temperature of a baby went. */
export default function TemperatureDetails() {
  const review = useActivityDetails(temperatureReview);
  const [exportEntry, exporting] = useExportEntry('temperature', 'temperature.asPdf', review.baby);
  return (
    <>
      <ActivityDetailScreen review={review} banners={BANNER_SCREEN.TEMPERATURE_DASHBOARD} menu={[exportEntry]}>
        <LastRecordCard review={review} />
        <TemperatureLineChart review={review} />
        <ReminderCard review={review} />
        <Trends review={review} />
      </ActivityDetailScreen>
      {exporting}
    </>
  );
}
