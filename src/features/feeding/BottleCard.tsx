import type { Bottle } from '@contract/activities';
import { View } from 'react-native';
import { Choices } from '@/components/choices/Choices';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { Card } from '@/components/layout/Card';
import { CustomText, type } from '@/components/words/CustomText';
import { trackEvent } from '@/foundation/analytics';
import { getTitleFromList } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { bottleStashList } from './options';

type Marks = Pick<Bottle, 'bottleLabel' | 'stash'>;

interface BottleCardProps {
  bottle: Marks;
  onChange: (changes: Marks) => void;
  /** Sent when a place is pressed. */
  event: string;
}

const LONGEST = 100;

/** Where the milk was kept, or goes, and what stands on its bottle. */
export function BottleCard({ bottle: { bottleLabel, stash }, onChange, event }: BottleCardProps) {
  const place = localize('label.stash');
  return (
    <Card style={{ gap: RfH(14) }}>
      <View style={{ gap: RfH(10) }}>
        <CustomText {...type.body}>{place}</CustomText>
        <Choices
          label={place}
          items={bottleStashList.map(({ value, translationKey }) => ({ value, title: localize(translationKey) }))}
          isOn={(value) => value === stash}
          onPress={(value) => {
            trackEvent(event, { title: getTitleFromList(value, bottleStashList, 'value', 'title') });
            onChange({ stash: value });
          }}
        />
      </View>
      <CustomTextInput
        label={localize('label.bottleLabel')}
        value={bottleLabel}
        onChangeText={(text) => onChange({ bottleLabel: text })}
        maxLength={LONGEST}
      />
    </Card>
  );
}
