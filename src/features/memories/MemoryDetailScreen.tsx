import type { Baby } from '@contract/babies';
import { FAQ_MODULE } from '@contract/codes';
import type { Memory } from '@contract/memories';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { helpMenu, type MenuOption } from '@/components/dialogs/MoreOptionCardWithIcon';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useClosing, useParams, useStack } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { Gone } from '@/components/waiting/LoadFailed';
import { useBaby } from '@/features/babies/useBaby';
import { milestonePicture, milestoneText } from '@/features/milestone/words';
import { isUserEditDeleteActivity } from '@/foundation/activity';
import { userSelector } from '@/foundation/app/selectors';
import { dropChangesOf } from '@/foundation/drafts';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { askToDelete } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, RfH, tones } from '@/foundation/theme';
import { deleteMemories, getMemoriesDetails } from './calls';
import { MemoryPhotos } from './MemoryPhotos';
import { MemoryShareSheet } from './MemoryShareSheet';
import { MemoryWords, type MemoryWordsProps } from './MemoryWords';

/** One memory, as large as the screen. */
export default function MemoryDetailScreen() {
  const { editData: known, babyDetails } = useParams<'MemoryDetailScreen'>();
  const { data, isGone } = useQuery(getMemoriesDetails, known && { memoryId: known.id });
  const memory = data ?? known;
  const baby = useBaby(babyDetails ?? { id: memory?.patientId });
  if (memory && !isGone) return <Shown memory={memory} baby={baby} />;
  return (
    <Screen header={<CustomHeader titleText={localize('memories.memoryDetails')} />}>
      <Gone />
    </Screen>
  );
}

function Shown({ memory, baby }: MemoryWordsProps) {
  const [page, setPage] = useState(0);
  const [isSharing, setSharing] = useState(false);
  const { options, isDeleting, dialog } = useMemoryMenu(memory, baby, () => setSharing(true));
  const medium = memory.images[page];
  return (
    <>
      {memory.images.length ? (
        <MemoryPhotos {...{ memory, baby, page, setPage, options }} share={() => setSharing(true)} />
      ) : (
        <Screen header={<CustomHeader titleText={localize('memories.memoryDetails')} dataForMoreOption={options} />}>
          <View style={styles.plain}>
            <CustomImage image={milestonePicture(memory.milestone)} width={RfH(120)} />
          </View>
          <MemoryWords memory={memory} baby={baby} color={colors.secondary} />
        </Screen>
      )}
      <MemoryShareSheet
        visible={isSharing}
        onClose={() => setSharing(false)}
        memory={memory}
        baby={baby}
        medium={medium}
      />
      <InPlaceLoader isLoading={isDeleting} />
      {dialog}
    </>
  );
}

/** What may be done with a memory, by this user. */
function useMemoryMenu(memory: Memory, baby: Baby, share: () => void) {
  const navigation = useStack();
  const closePage = useClosing();
  const user = useSelector(userSelector);
  const [remove, isDeleting] = useCall(deleteMemories, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();

  async function drop() {
    const answer = await remove({ memoryId: memory.id });
    if (!answer.ok) return showRefusal(answer, drop);
    dropChangesOf(memory.id);
    closePage();
  }
  const ask = () =>
    askToDelete(milestoneText(memory.milestone, memory.details), drop, localize('memories.photosGoToo'));
  const toShare: MenuOption = { title: localize('memories.shareMemory'), icon: 'share', onPress: share };
  const options: MenuOption[] = isUserEditDeleteActivity(baby, user, memory)
    ? [
        {
          title: localize('memories.editMemory'),
          icon: 'pencil',
          onPress: () => navigation.navigate('Memories_Add_Edit', { editData: memory, babyDetails: baby }),
        },
        toShare,
        ...helpMenu({ module: FAQ_MODULE.MEMORIES, subModule: Type.MEMORIES }),
        { title: localize('memories.deleteMemory'), icon: 'trash', danger: true, onPress: ask },
      ]
    : [toShare];
  return { options, isDeleting, dialog };
}

const styles = StyleSheet.create({
  plain: { alignItems: 'center', padding: RfH(36), borderRadius: RfH(20), backgroundColor: tones.tint },
});
