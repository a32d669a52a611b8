import type { TrackedActivity } from '@contract/activities';
import { StyleSheet, View } from 'react-native';
import { ChoiceList } from '@/components/choices/ChoiceList';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { LogForm } from '@/features/activityLog/LogForm';
import { type LogRow, LogRows } from '@/features/activityLog/LogRows';
import { changesOf, startingAt } from '@/features/activityLog/log';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { type ActivityLog, useActivityLog } from '@/features/activityLog/useActivityLog';
import { BabyTag } from '@/features/babies/BabyTag';
import { ReactionRow } from '@/features/feeding/ReactionRow';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { NothingTracked } from './NothingTracked';
import { type OtherValues, otherLog } from './otherLog';
import { SubjectRow, tilesOf } from './SubjectRow';
import { type Subject, useSubject } from './useSubject';

/** Logs one of the other activities, timed or by hand, or changes one. Whoever hasn't said which is asked first. */
export default logRoute(function OthersActivityScreen(props: LogProps) {
  const subject = useSubject(props);
  const { activity } = subject;
  return activity ? (
    <Log {...props} subject={subject} activity={activity} />
  ) : (
    <Question {...props} subject={subject} />
  );
});

type Row = LogRow<OtherValues>;

interface OfSubject extends LogProps {
  subject: Subject;
}

function Question({ baby, subject: { types, hasFailed, reload, choose } }: OfSubject) {
  const title = localize(types?.length ? 'activity.selectActivityLog' : 'common.logActivity');
  return (
    <Screen scrolls={false} header={<CustomHeader titleText={title} />}>
      <View style={styles.question}>
        <BabyTag baby={baby} />
        {!types && hasFailed && <LoadFailed onRetry={reload} />}
        {!types && !hasFailed && <ListViewSkeleton lines={3} height={RfH(96)} />}
        {types?.length === 0 && <NothingTracked baby={baby} />}
      </View>
      {!!types?.length && <ChoiceList {...tilesOf(types)} label={title} onPress={({ type }) => choose(type)} />}
    </Screen>
  );
}

function Log({ subject, activity, ...props }: OfSubject & { activity: TrackedActivity }) {
  const log = useActivityLog(otherLog(activity), props);
  const { trackReaction } = activity;
  return (
    <LogForm log={log} subject={<SubjectRow subject={subject} activity={activity} isFixed={!!log.record} />}>
      <LogRows log={log} rows={rowsFor(activity, log)} />
      {trackReaction && <ReactionRow value={log.values.reaction} onPress={(reaction) => log.set({ reaction })} />}
    </LogForm>
  );
}

/** A bath has a start and an end, a cup of water one moment and an amount. */
function rowsFor({ trackDuration, trackAmount }: TrackedActivity, log: ActivityLog<OtherValues>) {
  const { startDate, duration } = log.values;
  const changes = changesOf(log.values, log);
  const isMoment = trackAmount && !trackDuration;
  const start: Row = {
    asks: 'time',
    field: 'startDate',
    label: isMoment ? 'label.time' : 'label.startTime',
    change: (at) => (trackDuration ? changes.start(at) : startingAt(at, duration)),
  };
  const end: Row = {
    asks: 'time',
    field: 'endDate',
    label: 'label.endTime',
    from: changes.earliestEnd,
    change: changes.end,
  };
  const length: Row = {
    asks: 'duration',
    field: 'duration',
    label: 'label.duration',
    change: (seconds) => (trackDuration ? changes.length(seconds) : startingAt(startDate, seconds)),
  };
  const amount: Row = { asks: 'amount', field: 'amount', label: 'label.amount' };
  return [start, ...(trackDuration ? [end] : []), trackAmount ? amount : length];
}

const styles = StyleSheet.create({
  question: { padding: RfW(16), gap: RfH(16) },
});
