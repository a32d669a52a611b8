import { useEffect, useRef } from 'react';
import { useDraft } from '@/foundation/useDraft';
import { keptFiles } from '@/platform/keptFiles';
import type { PickedFile } from './pickedFile';

/**
 * Keeps files on the device while they go to the server. When the app is closed meanwhile, they go on once the same form
 * is opened again; when the form is left, nothing of them stays.
 */
export function useUnsent(form: string, goOn: (files: PickedFile[]) => void) {
  const draft = useDraft<PickedFile[]>(`files of ${form}`);
  const kept = useRef<PickedFile[]>(draft.found?.values ?? []);
  const last = useRef<Promise<unknown>>(Promise.resolve());

  function keep(files: PickedFile[]) {
    if (!files.length && !kept.current.length) return;
    const without = (those: PickedFile[]) => (file: PickedFile) => !those.some((one) => one.fileName === file.fileName);
    const gone = kept.current.filter(without(files));
    const added = files.filter(without(kept.current));
    kept.current = files;
    if (files.length) draft.keep(files, false);
    else draft.drop();
    last.current = last.current
      .then(() => Promise.all(added.map(({ fileName, path }) => keptFiles.keep(fileName, path))))
      .then(() => keptFiles.drop(gone.map(({ fileName }) => fileName)))
      .catch(() => {});
  }

  /** Their addresses are others after a restart. */
  async function find() {
    const paths = await Promise.all(
      kept.current.map(({ fileName }) => keptFiles.find(fileName).catch(() => undefined)),
    );
    const found = kept.current.flatMap((file, at) => (paths[at] ? [{ ...file, path: paths[at] }] : []));
    if (found.length) goOn(found);
  }
  useEffect(() => {
    if (kept.current.length) find();
    return () => keep([]);
  }, []);
  return keep;
}
