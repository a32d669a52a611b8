import { MoreOptionCardWithIcon } from '@/components/dialogs/MoreOptionCardWithIcon';
import { localize } from '@/foundation/texts';

/** One occurrence of a series, or the series from there on. */
export type Scope = '1' | '2';
export type Action = 'edit' | 'delete';

interface SeriesChoiceProps {
  visible: boolean;
  onClose: () => void;
  action: Action;
  onChoose: (scope: Scope) => void;
}

/** Asks what a change of one occurrence is meant for. */
export const SeriesChoice = ({ visible, onClose, action, onChoose }: SeriesChoiceProps) => (
  <MoreOptionCardWithIcon
    visible={visible}
    onClose={onClose}
    title={localize(action === 'edit' ? 'appointment.editWhich' : 'appointment.deleteWhich')}
    options={[
      { title: localize('appointment.thisOne'), icon: 'calendar', onPress: () => onChoose('1') },
      {
        title: localize(action === 'edit' ? 'appointment.allLater' : 'appointment.all'),
        icon: 'repeat',
        danger: action === 'delete',
        onPress: () => onChoose('2'),
      },
    ]}
  />
);
