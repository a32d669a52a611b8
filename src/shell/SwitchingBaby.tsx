import type { Baby } from '@contract/types';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText, type } from '@/components/CustomText';
import { Sheet } from '@/components/Sheet';
import { ageCalculator } from '@/foundation/dates';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';

const SHOWN_FOR = 500;

/** Says for whom the next screen is, when a link has changed the baby. */
export function SwitchingBaby({ baby, onDone }: { baby: Baby; onDone: () => void }) {
  useEffect(() => {
    const timer = setTimeout(onDone, SHOWN_FOR);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Sheet visible at="center" closes={{ back: false, outside: false }} label={localize('common.switchingBaby')}>
      <View style={styles.words}>
        <CustomText {...type.quiet}>{localize('common.switchingBaby')}</CustomText>
        <CustomText {...type.page}>{baby.firstName}</CustomText>
        <CustomText {...type.caption}>{ageCalculator(baby.dob)}</CustomText>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ words: { alignItems: 'center', gap: RfH(6), paddingVertical: RfH(28) } });
