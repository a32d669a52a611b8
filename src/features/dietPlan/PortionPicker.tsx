import { useState } from 'react';
import { View } from 'react-native';
import { Counter } from '@/components/choices/Counter';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { FormRows } from '@/components/layout/FormRows';
import { localize } from '@/foundation/texts';
import { SERVINGS } from './sample';

/** How much of something: so many portions, and what one of them is. */
export function PortionPicker({ step = 1 }: { step?: number }) {
  const [count, setCount] = useState(step);
  const [serving, setServing] = useState(SERVINGS[0]!);
  const [isOpen, setOpen] = useState(false);
  const title = localize('dietPlan.quantity');
  return (
    <View>
      <FormRows
        rows={[
          {
            key: 'count',
            label: title,
            control: <Counter name={title} value={count} min={step} step={step} onChange={setCount} />,
          },
          {
            key: 'serving',
            label: localize('dietPlan.portion'),
            value: localize(serving),
            onPress: () => setOpen(true),
          },
        ]}
      />
      <OnSelectModal
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={localize('dietPlan.portion')}
        items={SERVINGS.map((value) => ({ value, translationKey: value }))}
        value={serving}
        onSelect={({ value }) => setServing(value)}
      />
    </View>
  );
}
