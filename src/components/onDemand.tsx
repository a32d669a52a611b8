import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ifConnected } from '@/foundation/connection';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { restartApp } from '@/platform/restart';
import { RoundedButton } from './buttons/RoundedButton';
import { CustomText, type } from './words/CustomText';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

const here = new Map<Load<any>, ComponentType<any>>();

function Fetched({ load, props }: { load: Load<any>; props: object }) {
  const [Screen, setScreen] = useState(() => here.get(load));
  useEffect(() => {
    if (Screen) return;
    const show = ({ default: loaded }: { default: ComponentType<any> }) => {
      here.set(load, loaded);
      setScreen(() => loaded);
    };
    const fail = (error: unknown) =>
      setScreen(() => {
        throw error; // to whatever catches the errors of this screen
      });
    load().then(show, fail);
  }, []);
  return Screen ? <Screen {...props} /> : <Loading />;
}

/**
 * A screen whose code is fetched when it is first opened. It shows as soon as that is there, which React's `lazy`
 * doesn't do: once a loading sign is up, that keeps it up for a third of a second.
 */
export const onDemand =
  <Props extends object>(load: Load<Props>): ComponentType<Props> =>
  (props) => <Fetched load={load} props={props} />;

const PATIENCE = 6000;

/** Until the code of a screen is there. It is fetched again and again; a newer build may have taken its place, though. */
export function Loading() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.middle}>
      <ActivityIndicator color={colors.primary} />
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
