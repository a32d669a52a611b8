import type { Baby } from '@contract/babies';
import type { PlanItem } from '@contract/schedules';
import { useState } from 'react';
import { SearchSheet } from '@/components/choices/SearchSheet';
import { CustomTextInputModal } from '@/components/entries/CustomTextInputModal';
import { FormHeading } from '@/components/layout/FormRows';
import { birthOf, differenceInMonth } from '@/foundation/dates';
import { isMeant } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { createMilestones, getMilestonePlan } from './calls';
import { isReached, reachOf, stagesOf, waitsFor } from './plan';
import { categoryName, categoryPicture, milestoneTitle } from './words';

interface MilestonesModalProps {
  visible: boolean;
  baby: Baby;
  /** What one of the parent's own is to be called. */
  searchText?: string;
  onClose: () => void;
  /** With the age that a milestone of a later stage has to wait for. */
  onPick: (item: PlanItem, minAge?: string) => void;
}

/** Finds the milestone to log: what comes next, any other by a word of it, or one of the parent's own. */
export function MilestonesModal({ visible, baby, searchText = '', onClose, onPick }: MilestonesModalProps) {
  const { data, ...query } = useQuery(getMilestonePlan, { patientId: baby.id });
  const [create, isCreating] = useCall(createMilestones);
  const [text, setText] = useState(searchText);
  const [isNaming, setNaming] = useState(!!searchText);
  const typed = text.trim();
  const plan = data?.results.filter(({ details }) => !details.bornMilestone) ?? [];
  const [stages, age] = [stagesOf(plan), differenceInMonth(birthOf(baby))];
  const { stage } = reachOf(stages, age);
  const monthsOf = ({ details }: PlanItem) => details.ageGroup?.metaData.value ?? 0;
  // Who is through with the present stage goes on to the next.
  const open = plan.filter((item) => stage && !isReached(item) && monthsOf(item) >= stage.months);
  const next = open.filter((item) => monthsOf(item) === monthsOf(open[0]!));

  async function addOwn(title: string) {
    if (isCreating) return;
    const answer = await create({ data: { title, draftId: undefined } });
    if (!answer.ok) return;
    setNaming(false);
    const stored = plan.find(({ details }) => details.id === answer.data.id);
    onPick(stored ?? { activityType: 'milestone', details: answer.data });
  }
  const own = typed
    ? { title: localize('label.addSearchValue', { searchValue: typed }), onPress: () => setNaming(true) }
    : { title: localize('activity.add_new_milestone'), onPress: () => setNaming(true) };
  return (
    <>
      <SearchSheet
        visible={visible && !isNaming}
        onClose={onClose}
        title={localize('milestone.find')}
        text={text}
        onChangeText={setText}
        placeholder={localize('activity.searchmilestone')}
        found={{
          ...query,
          items: typed ? plan.filter(({ details }) => isMeant(typed, milestoneTitle(details))) : next,
        }}
        header={typed ? undefined : <FormHeading title={localize('activity.upcomingMilestones')} />}
        keyOf={({ details }) => details.id}
        row={({ details, ...item }) => ({
          title: milestoneTitle(details),
          note: [
            isReached({ details, ...item }) && localize('activity.reached'),
            details.ageGroup?.name,
            categoryName(details.category?.name),
          ]
            .filter(Boolean)
            .join(', '),
          image: categoryPicture(details.category?.name),
        })}
        onPick={(item) => onPick(item, waitsFor(stages, age, item.details.ageGroup?.metaData.value))}
        own={own}
        nothing={localize('noData.noMilestonesFound')}
      />
      <CustomTextInputModal
        visible={isNaming}
        onClose={() => setNaming(false)}
        title={localize('activity.add_new_milestone')}
        placeholder={localize('activity.enter_Milestone', { babyName: baby.firstName })}
        value={typed}
        loader={isCreating}
        onSave={addOwn}
      />
    </>
  );
}
