import type { Baby } from '@contract/babies';
import { MEMORY_CATEGORY } from '@contract/codes';
import type { Milestone } from '@contract/milestones';
import type { Iso } from '@contract/types';
import { useState } from 'react';
import { View } from 'react-native';
import { ChipRow } from '@/components/choices/ChipRow';
import { SearchSheet } from '@/components/choices/SearchSheet';
import { CustomTextInputModal } from '@/components/entries/CustomTextInputModal';
import { createMilestones, getSearchMilestones } from '@/features/milestone/calls';
import { milestonePicture, milestoneTitle } from '@/features/milestone/words';
import { formatDate } from '@/foundation/dates';
import { capitalizeFirstLetter, isMeant, sortByNumber } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfW } from '@/foundation/theme';
import { isBeforeBirth } from './when';

const LONGEST_TITLE = 40;

/** All that a memory may be about, among it what the parent has made up. */
export const useMemoryMilestones = (baby: Baby) =>
  useQuery(getSearchMilestones, {
    patientId: baby.id,
    data: { page: 1, size: 500, sortBy: 'slug', sortOrder: 0, isDevelopmentMilestone: false },
  });

/** The categories of these milestones, each once, in their order, named as a sentence begins. */
export function categoriesOf(milestones: readonly Milestone[]) {
  const categories = new Map(milestones.flatMap(({ category }) => (category ? [[category.slug, category]] : [])));
  return [...categories.values()]
    .sort((one, other) => one.order - other.order)
    .map((category) => ({ ...category, name: capitalizeFirstLetter(category.name.toLowerCase()) }));
}

interface MilestoneMemoryModalProps {
  visible: boolean;
  baby: Baby;
  onClose: () => void;
  onPick: (milestone: Milestone) => void;
  /** When it was: before the birth there is only the pregnancy to remember. */
  date: Iso;
}

/** Chooses what a memory is about. */
export function MilestoneMemoryModal({ visible, baby, onClose, onPick, date }: MilestoneMemoryModalProps) {
  const { data, ...query } = useMemoryMilestones(baby);
  const [create, isCreating] = useCall(createMilestones);
  const [text, setText] = useState('');
  const [chosen, choose] = useState<string>();
  const [isNaming, setNaming] = useState(false);

  const isBefore = isBeforeBirth(baby, date);
  const offered = (data?.results ?? []).filter(
    ({ category }) => !isBefore || category?.slug === MEMORY_CATEGORY.PREGNANCY,
  );
  const categories = categoriesOf(offered);
  const isOffered = categories.some(({ slug }) => slug === chosen);
  const shown = isOffered
    ? chosen
    : categories.find(({ slug }) => isBefore || slug !== MEMORY_CATEGORY.PREGNANCY)?.slug;
  const typed = text.trim();
  const items = offered.filter((milestone) =>
    typed ? isMeant(typed, milestoneTitle(milestone)) : milestone.category?.slug === shown,
  );

  async function addOwn(title: string) {
    if (isCreating) return;
    const answer = await create({ data: { title, draftId: undefined } });
    if (!answer.ok) return;
    setNaming(false);
    onPick(answer.data);
  }
  const own =
    typed && typed.length <= LONGEST_TITLE
      ? { title: localize('label.addSearchValue', { searchValue: typed }), onPress: () => addOwn(typed) }
      : { title: localize('memories.createYourOwn'), onPress: () => setNaming(true) };
  return (
    <>
      <SearchSheet
        browses
        visible={visible && !isNaming}
        onClose={onClose}
        title={localize('memories.selectTheMilestoneFromTheList')}
        text={text}
        onChangeText={setText}
        placeholder={localize('memories.findForMilestones')}
        filters={
          !typed &&
          categories.length > 1 && (
            <View style={{ paddingBottom: RfW(6) }}>
              <ChipRow
                label={localize('common.category')}
                items={categories.map(({ slug, name }) => ({ value: slug, title: name }))}
                selected={shown}
                onPress={choose}
              />
            </View>
          )
        }
        found={{ ...query, items: sortByNumber(items) }}
        keyOf={({ id }) => id}
        row={(milestone) => ({
          title: milestoneTitle(milestone),
          note: milestone.details?.date && formatDate(milestone.details.date),
          image: milestonePicture(milestone),
        })}
        onPick={onPick}
        own={own}
        nothing={localize('noData.noMilestonesFound')}
      />
      <CustomTextInputModal
        visible={isNaming}
        onClose={() => setNaming(false)}
        title={localize('memories.createYourOwn')}
        maxLength={LONGEST_TITLE}
        value={typed.slice(0, LONGEST_TITLE)}
        loader={isCreating}
        onSave={addOwn}
      />
    </>
  );
}
