import type { Baby } from '@contract/babies';
import { useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { useBabyOfForm } from '@/features/babies/useBaby';
import type { LogParams } from './log';

export interface LogProps {
  /** Whose log it is, whoever becomes the current baby meanwhile. */
  baby: Baby;
  params: LogParams;
  /** What opens the form again, beside what its screen was given. */
  reopensWith?: object;
  /** The forms of the same screen: a tab each. */
  kinds?: FormKinds;
  /** Notes that were typed before somebody else's entry was found: they are added to it. */
  typed?: string;
  /** In place of the title that all logs of the activity have. */
  title?: string;
}

interface FormKinds {
  /** The titles are keys. */
  all: readonly { id: string; title: string }[];
  shown: string;
  show: (id: string) => void;
}

/** Makes a form the screen of a route. Asked for another baby or another record, it starts anew. */
export const logRoute = (Form: ComponentType<LogProps>) =>
  function LogRoute() {
    const params: LogParams = useRoute().params ?? {};
    const baby = useBabyOfForm();
    return <Form key={`${baby.id} ${params.updateData?.id}`} baby={baby} params={params} />;
  };
