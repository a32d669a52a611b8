import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ifConnected } from '@/foundation/connection';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { arePartsLost } from '@/platform/parts';
import { restartApp } from '@/platform/restart';
import { RoundedButton } from '../buttons/RoundedButton';
import { CustomText, type } from '../words/CustomText';
import { Loader } from './Loader';

const PATIENCE = 6000;
/** A first visit over a slow line takes its time, and begins anew with every other try. */
const LONG_PATIENCE = 30_000;

/** Until the code of a screen is there. It is fetched again and again; a newer build may have taken its place, though. */
export function Loading() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timers = [
      setTimeout(() => setLate(arePartsLost()), PATIENCE),
      setTimeout(() => setLate(true), LONG_PATIENCE),
    ];
    return () => timers.forEach(clearTimeout);
  }, []);
  return (
    <View style={styles.middle}>
      <Loader />
      {isLate && (
        <>
          <CustomText {...type.quiet} role="alert" style={styles.text}>
            {localize('loading.takesLong')}
          </CustomText>
          <RoundedButton look="text" title={localize('common.tryAgain')} onPress={() => ifConnected(restartApp)} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(12),
    paddingHorizontal: RfW(32),
    backgroundColor: colors.pageBackground,
  },
  text: { textAlign: 'center' },
});
