import { useState } from 'react';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { localize } from '@/foundation/texts';

interface SaveMealModalProps {
  visible: boolean;
  onClose: () => void;
  onDone: () => void;
}

const LONGEST = 38;

/** Asks what a meal is to be called. */
export function SaveMealModal({ visible, onClose, onDone }: SaveMealModalProps) {
  const [title, setTitle] = useState('');
  const [isTried, setTried] = useState(false);
  const isMissing = !title.trim();
  function close() {
    setTitle('');
    setTried(false);
    onClose();
  }
  function done() {
    if (isMissing) return setTried(true);
    close();
    onDone();
  }
  return (
    <Sheet
      visible={visible}
      onClose={close}
      title={localize('dietPlan.saveMeal')}
      footer={
        <Footer>
          <RoundedButton title={localize('common.done')} onPress={done} />
        </Footer>
      }
    >
      <CustomTextInput
        label={localize('dietPlan.titleName')}
        value={title}
        onChangeText={setTitle}
        maxLength={LONGEST}
        error={isTried && isMissing ? localize('dietPlan.titleRequired') : undefined}
        onSubmitEditing={done}
        autoFocus
      />
    </Sheet>
  );
}
