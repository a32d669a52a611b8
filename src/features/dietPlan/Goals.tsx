import { View } from 'react-native';
import { FormLine } from '@/components/layout/FormRows';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { ExampleCard } from './example';
import { goalData } from './sample';

/** What is aimed at each day. */
export const Goals = () => (
  <ExampleCard picture="icon_water" title={localize('dietPlan.goals')}>
    <View>
      {goalData.map(({ slug, goal }) => (
        <FormLine key={slug} label={localize(slug)} value={localize(goal)} onPress={() => navigate('Configuration')} />
      ))}
    </View>
  </ExampleCard>
);
