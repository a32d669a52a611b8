import type { TrackedActivity } from '@contract/activities';
import type { Baby } from '@contract/babies';
import { MenuCard } from '@/components/layout/MenuCard';
import { ActivityIcon } from '@/features/activities/ActivityIcon';
import { getActivityGroupList } from '@/features/activities/groups';
import { openActivity } from '@/features/activities/open';
import { isGroup, withOthersAsOne } from '@/features/activities/useActivityTypes';
import { activityName } from '@/features/activities/visual';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

interface BabyActivityListProps {
  babyDetails: Baby;
  activityTypeList: TrackedActivity[];
}

/** What the baby tracks, each with the way to its records. */
export const BabyActivityList = ({ babyDetails, activityTypeList }: BabyActivityListProps) =>
  getActivityGroupList(withOthersAsOne(activityTypeList))
    .filter(({ data }) => data.length)
    .map(({ title, data }) => (
      <MenuCard
        key={title}
        title={title}
        screen="more"
        items={data.map((activity) => ({
          title: isGroup(activity) ? localize('activity.othersActivities') : activityName(activity.slug),
          leftImageComponent: <ActivityIcon of={activity} size={RfH(36)} />,
          onPress: () => openActivity(activity.slug, 'detail', { babyDetails, activity }),
        }))}
      />
    ));
