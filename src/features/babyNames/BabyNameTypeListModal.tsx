import { tall } from '@/components/choices/OnSelectModal';
import { Sheet } from '@/components/dialogs/Sheet';
import { localize } from '@/foundation/texts';
import type { BabyNameFilterRecord } from './filters';
import { KINDS, type KindKey, NameChoices } from './NameChoices';

interface BabyNameTypeListModalProps {
  /** Open as long as there is one. */
  kind?: KindKey;
  onClose: () => void;
  onPick: (filter: BabyNameFilterRecord) => void;
}

/** Asks for an origin, a letter or the like. The tap that chooses closes it. */
export const BabyNameTypeListModal = ({ kind, onClose, onPick }: BabyNameTypeListModalProps) => (
  <Sheet visible={!!kind} onClose={onClose} title={kind && localize(KINDS[kind])} scrolls={false} style={tall}>
    {kind && (
      <NameChoices
        kind={kind}
        onPick={(filter) => {
          onPick(filter);
          onClose();
        }}
      />
    )}
  </Sheet>
);
