import type { Activity } from '@contract/activities';
import { ERROR_CODE, MILESTONE_STATUS } from '@contract/codes';
import type { Milestone } from '@contract/milestones';
import type { PlanItem } from '@contract/schedules';
import type { Id } from '@contract/types';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { Choices } from '@/components/choices/Choices';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { useDayNames } from '@/components/dates/useDayNames';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { FormRows } from '@/components/layout/FormRows';
import { Screen } from '@/components/layout/Screen';
import { useParams, useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { TimeLineItemDetail } from '@/features/activities/TimeLineItemDetail';
import { DeleteEntry } from '@/features/activityLog/DeleteEntry';
import { LogForm } from '@/features/activityLog/LogForm';
import { type LogProps, logRoute } from '@/features/activityLog/logRoute';
import { useActivityLog } from '@/features/activityLog/useActivityLog';
import { ArticleCard } from '@/features/articles/ArticleCard';
import { BabyTag } from '@/features/babies/BabyTag';
import { isUserEditDeleteActivity } from '@/foundation/activity';
import { userSelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { getMilestonePlan } from './calls';
import { MilestoneCard } from './MilestoneCard';
import { MilestonesModal } from './MilestonesModal';
import { milestoneLog } from './milestoneLog';
import { isLogged, isReached } from './plan';
import { milestoneTitle } from './words';

const itemOf = (record?: Activity): PlanItem | undefined => record?.milestone && { ...record, active: true };

/** Says how a milestone stands: found first, where none was given. */
export default logRoute(function MilestoneDetailsEdit(props: LogProps) {
  const { data, minAgeForUpdate, searchText } = useParams<'MilestoneDetailsEdit'>();
  const { baby, params } = props;
  const navigation = useStack();
  const user = useSelector(userSelector);
  const [item, setItem] = useState(itemOf(params.updateData) ?? data);
  const [minAge, setMinAge] = useState(minAgeForUpdate);

  const [findPlan] = useCall(getMilestonePlan);
  const [typed, setTyped] = useState('');

  /** Somebody else was faster: what was typed goes along to their entry. */
  async function openStored(milestoneId: Id, notes: string) {
    const plan = await findPlan({ patientId: baby.id });
    const stored = plan.ok && plan.data.results.find(({ details, id }) => id && details.id === milestoneId);
    if (!stored) return false;
    setTyped(notes);
    setItem(stored);
    return true;
  }
  function pick(next: PlanItem, waitsFor?: string) {
    setItem(next);
    setMinAge(waitsFor);
  }
  if (item && isLogged(item) && isReached(item) && !isUserEditDeleteActivity(baby, user, item)) {
    return (
      <Empty>
        <TimeLineItemDetail
          visible
          activityId={item.id}
          record={item}
          babyDetails={baby}
          onCloseModal={navigation.goBack}
        />
      </Empty>
    );
  }
  if (item && minAge && !isLogged(item)) return <TooEarly {...props} milestone={item.details} minAge={minAge} />;
  if (item) {
    return (
      <MilestoneForm
        key={`${item.details.id} ${item.id}`}
        {...props}
        item={item}
        typed={typed}
        openStored={openStored}
      />
    );
  }
  return (
    <Empty>
      <MilestonesModal visible baby={baby} searchText={searchText} onClose={navigation.goBack} onPick={pick} />
    </Empty>
  );
});

const Empty = ({ children }: { children: React.ReactNode }) => (
  <Screen header={<CustomHeader titleText={localize('activity.logMilestone')} />}>{children}</Screen>
);

const STATUSES = [
  { value: MILESTONE_STATUS.REACHED, title: 'activity.reached' },
  { value: MILESTONE_STATUS.NOT_YET, title: 'activity.not_yet' },
  { value: MILESTONE_STATUS.NOT_SURE, title: 'activity.not_sure' },
];

interface MilestoneFormProps extends LogProps {
  item: PlanItem;
  openStored: (milestoneId: Id, notes: string) => Promise<boolean>;
}

function MilestoneForm({ item, openStored, ...props }: MilestoneFormProps) {
  const { baby, params } = props;
  const record = isLogged(item) ? item : undefined;
  const kind = {
    ...milestoneLog(item.details, params.appointmentStartDate),
    afterwards: sayWhatStays,
    once: {
      refusal: ERROR_CODE.MILESTONE_ALREADY_TRACKED,
      open: (notes: string) => openStored(item.details.id, notes),
    },
  };
  const log = useActivityLog(kind, {
    ...props,
    params: { ...params, updateData: record },
    reopensWith: { data: item },
  });
  const [isPicking, setPicking] = useState(false);
  const { dayName } = useDayNames();
  const { status, date } = log.values;
  return (
    <LogForm log={log} end={record && <DeleteEntry log={log} record={record} name={milestoneTitle(item.details)} />}>
      <MilestoneCard milestone={item.details} />
      <Choices
        look="segments"
        label={localize('common.status')}
        items={STATUSES.map(({ value, title }) => ({ value, title: localize(title) }))}
        isOn={(value) => value === status}
        onPress={(next) => log.set({ status: next })}
      />
      {status === MILESTONE_STATUS.REACHED && (
        <FormRows
          rows={[
            {
              key: 'date',
              label: localize('activity.reachedOn'),
              value: dayName(date),
              onPress: () => setPicking(true),
            },
          ]}
        />
      )}
      <DateTimePicker
        mode="date"
        modalOpen={isPicking}
        setOpen={setPicking}
        title={localize('activity.reachedOn')}
        date={date}
        minimumDate={baby.dob}
        maximumDate={log.latest ?? 'now'}
        setDate={(next) => log.set({ date: next.toISOString() })}
      />
    </LogForm>
  );
}

const sayWhatStays = ({ milestone }: Activity) =>
  milestone?.status !== MILESTONE_STATUS.REACHED && (
    <CustomText {...type.quiet} style={{ textAlign: 'center' }}>
      {localize('milestone.mayChange')}
    </CustomText>
  );

/** Not to be logged yet, but there to be read. */
function TooEarly({ baby, milestone, minAge }: LogProps & { milestone: Milestone; minAge: string }) {
  const navigation = useStack();
  const openArticles = () =>
    navigation.navigate('ArticleListScreen', { data: { name: 'Child Development', slug: 'child-development' } });
  return (
    <Empty>
      <BabyTag baby={baby} />
      <CustomText {...type.body} role="status">
        {localize('activity.milestone_age_requirement', { babyName: baby.firstName, minAgeForUpdate: minAge })}
      </CustomText>
      <MilestoneCard milestone={milestone} />
      <ArticleCard
        title={localize('articles.relatedArticles')}
        categories={['child-development']}
        screen="milestone-details"
        onSeeAll={openArticles}
      />
    </Empty>
  );
}
