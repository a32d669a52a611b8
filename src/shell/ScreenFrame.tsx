import { type ReactElement, Suspense } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/foundation/theme';

/** Around every screen: it is loaded when it is first opened. */
export const ScreenFrame = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={<Loading />}>{children}</Suspense>
);

const Loading = () => (
  <View style={styles.middle}>
    <ActivityIndicator color={colors.primary} />
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.pageBackground },
});
