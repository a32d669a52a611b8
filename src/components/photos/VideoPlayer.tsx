import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors } from '@/foundation/theme';
import { leaveVideo, Video } from '@/platform/video';
import { Stage, StageBar } from '../layout/Stage';
import { Loader } from '../waiting/Loader';

/** A video full screen; phones may be turned meanwhile. */
export default function VideoPlayer({ uri, onClose }: { uri: string; onClose: () => void }) {
  const [busy, setBusy] = useState(true);
  const close = () => leaveVideo().then(onClose);
  const label = localize('media.video');
  return (
    <Stage visible onClose={close} label={label}>
      <View style={styles.fill}>
        <StageBar onClose={close} />
        <Video uri={uri} onBusy={setBusy} label={label} style={styles.video} />
        {busy && (
          <View style={styles.busy} pointerEvents="none">
            <Loader size="large" color={colors.white} />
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
