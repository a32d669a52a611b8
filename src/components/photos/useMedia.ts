import type { FileFor } from '@contract/codes';
import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { submitFileAdd, submitFileUpload } from '@/foundation/app/calls';
import { getNetworkStateSelector } from '@/foundation/app/selectors';
import { refusalMessage } from '@/foundation/store/outcome';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { keptFiles } from '@/platform/keptFiles';
import { isWaiting, type Medium, pickedMedium } from './medium';
import { type PickedFile, toUpload } from './pickedFile';

type Change = (next: (media: Medium[]) => Medium[]) => void;

const FIRST_PAUSE = 2_000;
const LONGEST_PAUSE = 30_000;

/**
 * The photos and films of something being written. They go to the server one after the other meanwhile; a connection that
 * fails is tried again until it works, and the device keeps the files, for the case that the app is closed.
 */
export function useMedia(media: readonly Medium[], change: Change, forType: FileFor) {
  const [send] = useCall(submitFileUpload, { quiet: true });
  const [register] = useCall(submitFileAdd, { quiet: true });
  const isOnline = useSelector(getNetworkStateSelector);
  const [turn, setTurn] = useState(0);
  // Photos that were chosen take a moment until they are ready to be sent.
  const [isTaking, setTaking] = useState(false);
  const isSending = useRef(false);
  const pause = useRef(FIRST_PAUSE);

  const update = (key: string, news: Partial<Medium>) =>
    change((all) => all.map((one) => (one.key === key ? { ...one, ...news } : one)));

  async function upload({ key, picked }: Medium) {
    const sent = await send({ files: [toUpload(picked!)] });
    const answer = sent.ok ? await register({ data: sent.data.map((file) => ({ ...file, forType })) }) : sent;
    if (answer.ok) {
      update(key, { stored: answer.data[0] });
      keptFiles.drop([key]).catch(() => {});
      return true;
    }
    const { status = 0 } = answer.error ?? {};
    const mayPass = status === 0 || status === 429 || status >= 500;
    if (!mayPass) update(key, { refusal: refusalMessage(answer.error) || localize('media.notUploaded') });
    return !mayPass;
  }

  const next = media.find((one) => isWaiting(one) && one.picked?.path);
  useEffect(() => {
    if (!next || isSending.current || !isOnline) return;
    let waiting: ReturnType<typeof setTimeout> | undefined;
    const goOn = () => setTurn((count) => count + 1);
    isSending.current = true;
    upload(next).then((isSettled) => {
      isSending.current = false;
      pause.current = isSettled ? FIRST_PAUSE : Math.min(LONGEST_PAUSE, pause.current * 2);
      if (isSettled) goOn();
      else waiting = setTimeout(goOn, pause.current);
    });
    return () => clearTimeout(waiting);
  }, [next?.key, isOnline, turn]);

  // After a reload the addresses of picked files lead nowhere: the device says where they are now.
  useEffect(() => {
    for (const { key, picked } of media) {
      if (!picked || picked.path) continue;
      const found = keptFiles.find(key).catch(() => undefined);
      found.then((path) =>
        path ? update(key, { picked: { ...picked, path } }) : change((all) => all.filter((one) => one.key !== key)),
      );
    }
  }, []);

  return {
    isTaking,
    setTaking,
    /** So many are not on the server yet. */
    waiting: media.filter(isWaiting).length + (isTaking ? 1 : 0),
    /** Why one of them never will be. */
    refusal: media.find((one) => one.refusal)?.refusal,
    /** They show once the device has them for sure. */
    async add(files: PickedFile[]) {
      await Promise.all(files.map(({ fileName, path }) => keptFiles.keep(fileName, path).catch(() => {})));
      setTaking(false);
      change((all) => [...all, ...files.map(pickedMedium)]);
    },
    remove({ key, picked }: Medium) {
      if (picked) keptFiles.drop([key]).catch(() => {});
      change((all) => all.filter((one) => one.key !== key));
    },
    /** Once it is saved or given up, the device keeps nothing of it. */
    forget: () => keptFiles.drop(media.flatMap(({ key, picked }) => (picked ? [key] : []))).catch(() => {}),
  };
}
