import { ACTIVITY_TYPE, FEED_TYPE, type FeedType } from '@contract/codes';
import { type ComponentType, useEffect, useState } from 'react';
import { useParams } from '@/components/navigation';
import { activityName } from '@/features/activities/visual';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { localize } from '@/foundation/texts';
import { BottleLog } from './BottleLog';
import { NursingLog } from './NursingLog';
import { feedingOptionList, feedTypeOf } from './options';
import { SolidsLog } from './SolidsLog';
import { useUsualKind } from './useLastKind';

const FORMS: Record<FeedType, ComponentType<LogProps>> = {
  nursing: NursingLog,
  bottle: BottleLog,
  solids: SolidsLog,
};

/** Logs a feed, or changes one: each kind has a form of its own. */
export default logRoute(function FeedingScreen(props: LogProps) {
  const { updateData: record, scheduleItem, passedSelectedTitle, widgetDeepLinkData: link } = useParams<'Feeding'>();
  const asked = feedTypeOf(record?.feeding?.feedType ?? passedSelectedTitle);
  const usual = useUsualKind(props.baby.id);
  const [shown, setShown] = useState<FeedType>(asked ?? (link?.action ? FEED_TYPE.NURSING : usual));
  useEffect(() => {
    if (asked) setShown(asked);
  }, [asked, link]);

  const Form = FORMS[shown];
  const kinds = { all: feedingOptionList, shown, show: (id: string) => setShown(feedTypeOf(id) ?? shown) };
  const title =
    scheduleItem && `${activityName(ACTIVITY_TYPE.FEEDING)} - ${localize(`enum.feedingOptionList.${shown}`)}`;
  return <Form key={shown} {...props} title={title} kinds={record || scheduleItem ? undefined : kinds} />;
});
