import type { Activity } from '@contract/activities';
import type { Appointment } from '@contract/appointments';
import type { Baby } from '@contract/babies';
import type { Id } from '@contract/types';
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useDayNames } from '@/components/dates/useDayNames';
import { MoreOptionCardWithIcon } from '@/components/dialogs/MoreOptionCardWithIcon';
import { Card } from '@/components/layout/Card';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useStack } from '@/components/navigation';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ActivityIcon } from '@/features/activities/ActivityIcon';
import { TimeLineItemDetail } from '@/features/activities/TimeLineItemDetail';
import { activityVisual } from '@/features/activities/visual';
import { AddedMemoryComponent } from '@/features/memories/AddedMemoryComponent';
import { defaultUnitsSelector, getNetworkStateSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { linkRecord, unlinkRecord } from './calls';
import { isAhead } from './checkIn';
import { kindOf, titleOf } from './kinds';
import { askToTakeOff, LINKED, type LinkedKind, type LinkedRecord, linkedName, openForm, wayBack } from './linked';
import { chips, RecordChip, RecordRow } from './RecordRow';

/** Links what the forms hand back. What could not be linked waits here for the connection. */
function useReturnedRecords(appointmentId: Id) {
  const navigation = useStack();
  const params = (useRoute().params ?? {}) as Record<string, Activity | undefined>;
  const isOnline = useSelector(getNetworkStateSelector);
  const [link] = useCall(linkRecord, { quiet: true });
  const [hasFailed, setFailed] = useState(false);
  const returned = LINKED.find(({ param }) => params[param]);

  async function take() {
    if (!returned) return;
    setFailed(false);
    const recordId = params[returned.param]!.id;
    // One that was deleted in its form has taken its link along.
    const isThere = typeof recordId === 'string';
    const outcome = isThere ? await link({ appointmentId, link: returned.link, recordId }) : { ok: true };
    if (outcome.ok) navigation.setParams({ [returned.param]: undefined });
    else setFailed(true);
  }
  useEffect(() => {
    take();
  }, [returned && params[returned.param], isOnline]);
  return { returned, hasFailed, retry: take };
}

interface Linked {
  kind: LinkedKind;
  record: LinkedRecord;
}

interface LinkedRecordsProps {
  visit: Appointment;
  baby: Baby;
  now: Date;
  /** Asks to check in, and goes on from there. */
  afterCheckIn: (then: () => void) => void;
  reload: () => void;
}

/** What was measured, given and planned at a visit, and what can be added to it. */
export function LinkedRecords({ visit, baby, now, afterCheckIn, reload }: LinkedRecordsProps) {
  const navigation = useStack();
  const { routes, words } = kindOf(visit);
  const back = wayBack(visit, routes.details);
  const { returned, hasFailed, retry } = useReturnedRecords(visit.id);
  const [unlink, isUnlinking] = useCall(unlinkRecord);
  const [opened, setOpened] = useState<Linked>();
  const [isOpen, setOpen] = useState(false);
  const units = useSelector(defaultUnitsSelector);
  const { dayAndTime } = useDayNames();

  const { followUp, memories, isEvent, isCheckedIn } = visit;
  const reader = { units, baby };
  const kinds = LINKED.filter(({ isOfEvent = false }) => isOfEvent === isEvent);
  const records = kinds.flatMap((kind) => kind.recordsOf(visit, reader).map((record) => ({ kind, record })));
  const missing = kinds.filter((kind) => kind.isList || !kind.recordsOf(visit, reader).length);
  const mayFollowUp = !followUp && !isEvent;

  const atTheVisit = (open: () => void) => () => (isCheckedIn ? open() : afterCheckIn(open));
  const planFollowUp = () =>
    navigation.navigate('APPOINTMENTS_ADD_EDIT', {
      babyDetails: baby,
      followUpAppointment: true,
      appointmentId: visit.id,
      selectedDoctor: visit.doctor,
      location: visit.doctorLocation,
    });

  async function takeOff({ kind, record }: Linked) {
    const outcome = await unlink({ appointmentId: visit.id, link: kind.link, recordId: record.id });
    if (outcome.ok) setOpen(false);
  }
  const ask = (linked: Linked) => askToTakeOff(linked.record.name ?? linked.record.title, () => takeOff(linked));

  return (
    <>
      {returned && hasFailed && (
        <Card>
          <LoadFailed
            text={localize('appointment.notLinked', { activityName: linkedName(returned) })}
            onRetry={retry}
          />
        </Card>
      )}
      {(records.length > 0 || followUp) && (
        <View style={styles.section}>
          <SectionHeading title={localize(`${words}.fromThis`)} />
          {memories ? (
            <AddedMemoryComponent memoryData={memories} baby={baby} removeFromAppointment={() => ask(records[0]!)} />
          ) : (
            <Card style={styles.card}>
              {records.map(({ kind, record }, index) => (
                <RecordRow
                  key={record.id}
                  isFirst={index === 0}
                  picture={<ActivityIcon of={record.log ?? kind.type} />}
                  title={record.title}
                  text={record.text}
                  onPress={() => {
                    setOpened({ kind, record });
                    setOpen(true);
                  }}
                />
              ))}
              {followUp && (
                <RecordRow
                  isFirst={!records.length}
                  picture={<ActivityIcon of={kindOf(followUp).type} />}
                  title={titleOf(followUp)}
                  text={dayAndTime(followUp.startDate)}
                  onPress={() => navigation.push(routes.details, { appointmentId: followUp.id })}
                />
              )}
            </Card>
          )}
        </View>
      )}
      {!isAhead(visit, now) && (missing.length > 0 || mayFollowUp) && (
        <View style={styles.section}>
          <SectionHeading title={localize(`${words}.addToThis`)} />
          <View style={chips}>
            {missing.map((kind) => {
              const add = () => openForm(kind, baby, back);
              return (
                <RecordChip
                  key={kind.type}
                  title={linkedName(kind)}
                  picture={activityVisual(kind.type).picture}
                  onPress={kind.isReason ? add : atTheVisit(add)}
                />
              );
            })}
            {mayFollowUp && (
              <RecordChip
                title={localize('appointment.followUpAppointment')}
                picture={activityVisual(kindOf(visit).type).picture}
                onPress={atTheVisit(planFollowUp)}
              />
            )}
          </View>
        </View>
      )}
      {opened?.record.log && (
        <TimeLineItemDetail
          visible={isOpen}
          activityId={opened.record.id}
          record={opened.record.log}
          babyDetails={baby}
          onCloseModal={() => setOpen(false)}
          onDeleteTimeLine={reload}
          editParams={back}
        >
          <RoundedButton
            look="text"
            title={localize('appointment.removeFromAppointment')}
            loader={isUnlinking}
            onPress={() => ask(opened)}
          />
        </TimeLineItemDetail>
      )}
      {opened && !opened.record.log && (
        <MoreOptionCardWithIcon
          visible={isOpen}
          onClose={() => setOpen(false)}
          title={opened.record.name ?? opened.record.title}
          options={[
            { title: localize('appointment.open'), icon: 'eye', onPress: opened.record.open },
            {
              title: localize('appointment.removeFromAppointment'),
              icon: 'trash',
              danger: true,
              onPress: () => ask(opened),
            },
          ]}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: RfH(10) },
  card: { paddingVertical: RfH(4) },
});
