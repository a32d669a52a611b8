import { images } from '@/assets/images';
import { AlarmCard } from '@/features/activityLog/AlarmCard';
import { localize } from '@/foundation/texts';

/** What to do where a baby has reacted to its food, or to whatever else was logged. */
export const allergyAlarm = (reaction?: string | null) =>
  reaction === 'allergic-reaction' && (
    <AlarmCard
      picture={images['activity-symptoms']}
      title={localize('feeding.severeReaction')}
      text={localize('feeding.mildReaction')}
    />
  );
