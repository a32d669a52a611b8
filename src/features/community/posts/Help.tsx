import dayjs from 'dayjs';
import { lazy, Suspense, useState } from 'react';
import { useSelector } from 'react-redux';
import { useSearchText } from '@/components/entries/useSearchText';
import { useBaby } from '@/features/babies/useBaby';
import { userSelector } from '@/foundation/app/selectors';
import type { Comment } from '../types';

// It knows thousands of emergencies, and comes along with the assistant: a part of its own would be fetched by everybody.
const UrgentCard = lazy(() =>
  import('@/features/assistant/AskKivoScreen')
    .then((loaded) => ({ default: loaded.UrgentCard }))
    .catch(() => ({ default: () => null })),
);

interface HelpProps {
  text: string;
  /** Whether it tells of danger. */
  onHeard?: (isUrgent: boolean) => void;
}

/** Where help is, if these words tell of danger. They may be posted all the same. */
function Help({ text, onHeard }: HelpProps) {
  const baby = useBaby();
  return (
    <Suspense fallback={null}>
      <UrgentCard question={text} baby={baby} isStory onHeard={onHeard} />
    </Suspense>
  );
}

/** While it is being written. */
export function HelpBeside({ text, onHeard }: HelpProps) {
  const typed = useSearchText(text, 1); // half a sentence may sound worse than the whole
  return typed ? <Help text={typed} onHeard={onHeard} /> : null;
}

type Written = Pick<Comment, 'createdById' | 'createdDate' | 'content'> & { title?: string };

/** For a day, and for those alone who wrote it. */
export function HelpForWriter({ written: { createdById, createdDate, title = '', content } }: { written: Written }) {
  const { id: me } = useSelector(userSelector);
  const [isNew] = useState(() => dayjs().diff(createdDate, 'day') < 1);
  return isNew && createdById === me ? <Help text={`${title}\n${content}`} /> : null;
}
