import { alertBox } from '@/foundation/helpers';
import { type Outcome, wasChangedMeanwhile } from '@/foundation/store/outcome';
import { localize } from '@/foundation/texts';

interface Correction<Shown, Data> {
  /** The state of the entry that the form began with, or when it began something new. */
  shown?: Shown;
  /** Without a state it replaces whatever is there. */
  send: (shown?: Shown) => Promise<Outcome<Data>>;
  /** Gives up what was entered. */
  keepTheirs: () => void;
  /** Keys, where it isn't called an entry. */
  title?: string;
  text?: string;
}

/** Saves what two people may be changing at once. Where somebody else was faster, the parent says whose changes hold. */
export async function correct<Shown, Data>({
  shown,
  send,
  keepTheirs,
  title = 'forms.changedMeanwhile',
  text = 'forms.changedMeanwhileText',
}: Correction<Shown, Data>): Promise<Outcome<Data>> {
  const outcome = await send(shown);
  if (outcome.ok || !wasChangedMeanwhile(outcome.error)) return outcome;
  return new Promise((settle) => {
    const wasTold = () => settle({ ...outcome, superseded: true });
    alertBox(localize(title), localize(text), {
      positiveText: localize('forms.keepTheirs'),
      onPositiveClick() {
        keepTheirs();
        wasTold();
      },
      negativeText: localize('forms.saveMine'),
      onNegativeClick: () => settle(send()),
      danger: true, // what the others have changed is lost
      cancelable: true,
      onCancel: wasTold,
    });
  });
}
