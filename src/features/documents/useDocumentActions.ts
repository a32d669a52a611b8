import type { HealthDocument } from '@contract/documents';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { MenuOption } from '@/components/dialogs/MoreOptionCardWithIcon';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { useClosing } from '@/components/navigation';
import { useBaby } from '@/features/babies/useBaby';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { userSelector } from '@/foundation/app/selectors';
import { downloadFile, shareFile } from '@/foundation/files';
import { alertBox, askToDelete, askToLose } from '@/foundation/helpers';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { showToast } from '@/foundation/toast';
import { deleteDocument, getUploadedAttachment, updateDocumentUpload } from './calls';

export const tellMissing = () => alertBox(localize('common.alert'), localize('document.fileNotFound'));

/** What can be done with a document. */
export function useDocumentActions({ id, refId, title, isPrivate, createdById, attachment }: HealthDocument) {
  const closePage = useClosing();
  const user = useSelector(userSelector);
  const isManager = checkPrimaryOrGuardian(useBaby({ id: refId }));
  const isOwn = createdById === user.id;
  const errors = useErrorDialog();
  const [findLink] = useCall(getUploadedAttachment, { quiet: true });
  const [change, isChanging] = useCall(updateDocumentUpload, { quiet: true });
  const [remove, isRemoving] = useCall(deleteDocument, { quiet: true });
  const [isFetching, setFetching] = useState(false);
  const extension = attachment.type.split('/')[1]!;

  /** Each time anew: an address ends after some minutes. */
  async function withLink(use: (link: string) => Promise<unknown>) {
    setFetching(true);
    const link = await findLink({ attachmentId: String(attachment.id) });
    if (link.ok) await use(link.data).catch(tellMissing);
    else if (!link.superseded) tellMissing();
    setFetching(false);
  }
  const download = (link: string) => downloadFile(link, title, extension);
  async function share(link: string) {
    const outcome = await shareFile(link, title, extension);
    if (outcome === 'copied') showToast({ text1: localize('document.inDownloads') });
  }

  const ask = (text: string, answer: string, next: boolean) =>
    askToLose(title, localize(text), localize(answer), () => setPrivate(next));
  async function setPrivate(next: boolean) {
    const answer = await change({ documentId: id, data: { isPrivate: next } });
    if (answer.ok) closePage();
    else errors.showRefusal(answer, () => setPrivate(next));
  }
  async function deleteIt() {
    const answer = await remove({ documentId: id });
    if (answer.ok) {
      showToast({
        text1: localize('document.deletedMessage', { docTitle: title }),
        text2: localize('document.deletionStatus'),
      });
      closePage();
    } else errors.showRefusal(answer, deleteIt);
  }

  const privacy: MenuOption = isPrivate
    ? {
        title: localize('document.removePrivate'),
        icon: 'lock-open',
        onPress: () => ask('constantMessages.markUnPrivateMessageDescription', 'document.removePrivate', false),
      }
    : {
        title: localize('document.makePrivate'),
        icon: 'lock',
        onPress: () => ask('constantMessages.markPrivateMessageDescription', 'document.makePrivate', true),
      };
  const deletion: MenuOption = {
    title: localize('common.delete'),
    icon: 'trash',
    danger: true,
    onPress: () => askToDelete(title, deleteIt),
  };
  const options: MenuOption[] = [
    { title: localize('common.download'), icon: 'download', onPress: () => withLink(download) },
    { title: localize('common.share'), icon: 'share', onPress: () => withLink(share) },
    ...(isOwn && isManager ? [privacy] : []),
    ...(isOwn || isManager ? [deletion] : []),
  ];
  return { options, isBusy: isFetching || isChanging || isRemoving, dialog: errors.dialog };
}
