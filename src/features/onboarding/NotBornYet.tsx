import { useState } from 'react';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { localize } from '@/foundation/texts';

/** Parents sign up before the birth, too, and find questions that nobody can answer yet. */
export function NotBornYet() {
  const [isShown, setShown] = useState(false);
  const close = () => setShown(false);
  return (
    <>
      <RoundedButton look="text" title={localize('onBoarding.notBornYet')} onPress={() => setShown(true)} />
      <ResultCard
        visible={isShown}
        onClose={close}
        title={localize('onBoarding.comeBack')}
        text={localize('onBoarding.comeBackText')}
        buttons={[{ title: localize('common.ok'), onPress: close }]}
      />
    </>
  );
}
