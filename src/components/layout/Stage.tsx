import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { IconButton } from '../buttons/IconButton';
import { Sheet } from '../dialogs/Sheet';
import type { IconName } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';

const BLACK = '#000000';

interface StageProps {
  visible: boolean;
  onClose?: () => void;
  label: string;
  children: ReactNode;
}

/** The black full screen on which photos and videos are shown. */
export const Stage = ({ visible, onClose, label, children }: StageProps) => (
  <Sheet visible={visible} onClose={onClose} at="full" scrolls={false} label={label} dim={BLACK} style={styles.stage}>
    <StatusBar barStyle="light-content" />
    {children}
  </Sheet>
);

const Round = ({ icon, label, onPress }: { icon: IconName; label: string; onPress?: () => void }) => (
  <IconButton
    icon={icon}
    label={label}
    onPress={onPress}
    color={colors.white}
    circle={40}
    backgroundColor={getColorWithOpacity(colors.secondary, 0.8)}
  />
);

interface StageBarProps {
  title?: string;
  onClose?: () => void;
  onShare?: () => void;
}

/** Lies over the top of the picture. */
export function StageBar({ title, onClose, onShare }: StageBarProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { top: insets.top + RfH(14) }]} pointerEvents="box-none">
      <Round icon="x" label={localize('common.close')} onPress={onClose} />
      {!!title && (
        <CustomText {...type.title} color={colors.white} role="heading" aria-level={1} style={styles.title}>
          {title}
        </CustomText>
      )}
      {onShare ? (
        <Round icon="share" label={localize('common.share')} onPress={onShare} />
      ) : (
        <View style={styles.balance} pointerEvents="none" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { backgroundColor: BLACK, paddingTop: 0, paddingBottom: 0 },
  bar: {
    position: 'absolute',
    zIndex: 1,
    left: RfW(16),
    right: RfW(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: RfW(12),
  },
  title: { flex: 1, textAlign: 'center' },
  balance: { width: 40 },
});
