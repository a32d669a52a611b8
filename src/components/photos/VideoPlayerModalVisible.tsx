import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { leaveVideo, Video } from '@/platform/video';
import { Stage, StageBar } from '../layout/Stage';

interface VideoPlayerProps {
  isVisible?: boolean;
  documentInfo?: { url?: string } | null;
  onRequestClose?: () => void;
}

export function VideoPlayerModalVisible({ isVisible = false, documentInfo, onRequestClose }: VideoPlayerProps) {
  const [busy, setBusy] = useState(true);
  const close = () => leaveVideo().then(onRequestClose);
  const label = localize('media.video');
  return (
    <Stage visible={isVisible} onClose={close} label={label}>
      <View style={styles.fill}>
        <StageBar onClose={close} />
        {!!documentInfo?.url && <Video uri={documentInfo.url} onBusy={setBusy} label={label} style={styles.video} />}
        {busy && !!documentInfo?.url && (
          <View style={styles.busy} pointerEvents="none">
            <ActivityIndicator size="large" color={colors.white} />
          </View>
        )}
      </View>
    </Stage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  video: { width: '100%', height: '100%' },
  busy: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
