import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ask, graphqlOutdated } from '@/foundation/store/operations';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { EntityItem } from './EntityItem';
import { COMMUNITY_MEMBER_UN_BLOCKUSER } from './memberDocuments';
import type { Member } from './members';
import { Face } from './posts/Face';

/** Somebody whose words are hidden, until they may be seen again. */
export function BlockedItem({ member: { id, name, photo } }: { member: Member }) {
  const dispatch = useDispatch();
  const [isSending, setSending] = useState(false);
  async function unblock() {
    setSending(true);
    const outcome = await ask(COMMUNITY_MEMBER_UN_BLOCKUSER, { blockedUserId: id });
    setSending(false);
    if (outcome.ok) dispatch(graphqlOutdated());
    const done = id > 0 ? 'success.user_unblocked_successfully' : 'community.postShownAgain';
    showToast({ text1: localize(outcome.ok ? done : 'common.couldNotReachUs') });
  }
  return (
    <EntityItem
      picture={<Face name={name} author={id > 0 ? { profileImage: photo } : undefined} size={48} />}
      title={name}
      count={localize(id > 0 ? 'community.memberBlocked' : 'community.postHidden')}
      action={
        <RoundedButton
          look="outline"
          title={localize('community.unblocked')}
          label={localize('community.unblockMember', { name })}
          loader={isSending}
          onPress={unblock}
        />
      }
    />
  );
}
