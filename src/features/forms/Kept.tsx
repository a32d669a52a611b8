import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomText, type } from '@/components/words/CustomText';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { askToLose } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import type { useKeptForm } from './useKeptForm';
import { enteredText } from './words';

interface KeptProps {
  form: Partial<Pick<ReturnType<typeof useKeptForm>, 'keptSince' | 'startsAnother'>> & { startOver: () => void };
}

/** Says that the form isn't new: its time may be that of an earlier diaper. */
export function Kept({ form: { keptSince, startsAnother, startOver } }: KeptProps) {
  const units = useSelector(defaultUnitsSelector);
  if (!keptSince) return null;
  const title = localize('forms.startOver');
  const press = () =>
    startsAnother ? askToLose(localize('forms.notSavedYet'), localize(startsAnother), title, startOver) : startOver();
  return (
    <View style={styles.row}>
      <CustomText {...type.quiet} style={styles.text}>
        {enteredText(keptSince, units)}
      </CustomText>
      <RoundedButton look="text" title={title} onPress={press} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' }, text: { flex: 1 } });
