import { NAME_GENDER } from '@contract/codes';
import { localize } from '@/foundation/texts';
import { Cells } from './Cells';
import { ChoicesPage } from './ChoicesPage';
import { EntryChoices } from './EntryChoices';
import { alphabet, type BabyNameFilterRecord, NUMBERS } from './filters';

/** What names can be chosen by, and the title under which that is asked. */
export const KINDS = {
  girlName: 'baby.babyNames.girlName',
  boyName: 'baby.babyNames.boyName',
  origin: 'baby.babyNames.selectOrigin',
  religion: 'baby.babyNames.selectReligion',
  nakshatra: 'baby.babyNames.selectNakshatra',
  rashi: 'baby.babyNames.selectRashi',
  numerology: 'baby.babyNames.numerology',
} as const;
export type KindKey = keyof typeof KINDS;

interface NameChoicesProps {
  kind: KindKey;
  onPick: (filter: BabyNameFilterRecord) => void;
}

/** A letter, an origin or the like: the first filter of a search. */
export function NameChoices({ kind, onPick }: NameChoicesProps) {
  if (kind === 'girlName') return <Letters whose="Girl" gender={NAME_GENDER.GIRL} onPick={onPick} />;
  if (kind === 'boyName') return <Letters whose="Boy" gender={NAME_GENDER.BOY} onPick={onPick} />;
  if (kind !== 'numerology') return <EntryChoices kind={kind} onPick={onPick} />;
  return (
    <ChoicesPage>
      <Cells
        title={localize('baby.babyNames.findBabyNamesBasedOnIndianNumerology')}
        items={NUMBERS}
        onPress={(number) => onPick({ indian_numerology: number })}
      />
    </ChoicesPage>
  );
}

interface LettersProps extends Pick<NameChoicesProps, 'onPick'> {
  whose: 'Girl' | 'Boy';
  gender: number;
}

const Letters = ({ whose, gender, onPick }: LettersProps) => (
  <ChoicesPage>
    <Cells
      title={localize(`baby.babyNames.baby${whose}NamesStartingWith`)}
      items={alphabet()}
      onPress={(alpha) => onPick({ alpha, position: 'starting', gender })}
    />
    <Cells
      title={localize(`baby.babyNames.baby${whose}NamesEndingWith`)}
      items={alphabet()}
      onPress={(alpha) => onPick({ alpha, position: 'ending', gender })}
    />
  </ChoicesPage>
);
