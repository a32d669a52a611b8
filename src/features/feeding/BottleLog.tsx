import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { TabBar } from '@/components/layout/TabBar';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import type { LogProps } from '@/features/activityLog/logRoute';
import { localize } from '@/foundation/texts';
import { feedLog } from './feedLog';

/** Its form is on its way. */
export const BottleLog = ({ kinds }: LogProps) => (
  <Screen header={<CustomHeader titleText={localize(feedLog.texts.add)} />}>
    {kinds && <TabBar tabList={kinds.all} selectedTab={kinds.shown} onPress={kinds.show} />}
    <ActivityPlaceholder titleText={localize('shell.stillToCome')} />
  </Screen>
);
