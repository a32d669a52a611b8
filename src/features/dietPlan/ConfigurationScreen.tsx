import { REPEAT_FREQUENCY } from '@contract/codes';
import { useState } from 'react';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { RepeatContainer } from '@/components/dates/RepeatContainer';
import { noRepeat } from '@/components/dates/repeatChoice';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { FormRows } from '@/components/layout/FormRows';
import { Screen } from '@/components/layout/Screen';
import { SectionHeading } from '@/components/layout/SectionHeading';
import { useStack } from '@/components/navigation';
import { localize } from '@/foundation/texts';
import { ExampleNote, sayExample } from './example';

const HOURLY = { id: REPEAT_FREQUENCY.HOURLY, title: 'Hourly', translationKey: 'dietPlan.hourly', value: 'hourly' };

/** How much to drink, and how often to be reminded. */
export default function ConfigurationScreen() {
  const { canGoBack, goBack, navigate } = useStack();
  const [repeat, setRepeat] = useState(noRepeat);
  function save() {
    if (canGoBack()) goBack();
    else navigate('Diet_Plan');
    sayExample();
  }
  return (
    <Screen
      header={<CustomHeader titleText={localize('dietPlan.configuration')} />}
      footer={<RoundedButton title={localize('common.save')} onPress={save} />}
    >
      <ExampleNote />
      <SectionHeading title={localize('dietPlan.setGoals')} text={localize('dietPlan.notRecommended')} />
      <FormRows
        rows={[
          { key: 'glasses', label: localize('dietPlan.glassesPerDay'), value: '7' },
          { key: 'volume', label: localize('dietPlan.volumeOfGlass'), value: localize('dietPlan.glassVolume') },
        ]}
      />
      <SectionHeading title={localize('common.reminder')} />
      <RepeatContainer
        title={localize('dietPlan.remindMe')}
        value={repeat}
        onChange={setRepeat}
        frequencies={[HOURLY]}
      />
    </Screen>
  );
}
