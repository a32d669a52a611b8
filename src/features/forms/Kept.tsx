import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomText, type } from '@/components/words/CustomText';
import { defaultUnitsSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { enteredText } from './words';

interface KeptProps {
  form: { keptSince?: number; startOver: () => void };
}

/** Says that the form isn't new: its time may be that of an earlier diaper. */
export function Kept({ form: { keptSince, startOver } }: KeptProps) {
  const units = useSelector(defaultUnitsSelector);
  if (!keptSince) return null;
  return (
    <View style={styles.row}>
      <CustomText {...type.quiet} style={styles.text}>
        {enteredText(keptSince, units)}
      </CustomText>
      <RoundedButton look="text" title={localize('forms.startOver')} onPress={startOver} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' }, text: { flex: 1 } });
