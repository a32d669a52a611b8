import { Animated, StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, SCREEN_HEIGHT, SCREEN_WIDTH, tones } from '@/foundation/theme';
import type { Area, MediaFile } from '@/platform/media';
import { RoundedButton } from '../buttons/RoundedButton';
import { Touch } from '../buttons/Touch';
import { Sheet } from '../dialogs/Sheet';
import { CustomImage } from '../pictures/CustomImage';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { useZoom } from './useZoom';
import { ownGestures } from './ZoomImage';
import { areaShown, sizeIn } from './zoom';

interface CropProps {
  photo: MediaFile;
  /** Nothing when the user gave up. */
  onDone: (area?: Area) => void;
}

/** Lets the user choose the square part of a photo that is kept. */
export const CropSheet = ({
  visible,
  photo,
  onDone,
}: Partial<CropProps> & Pick<CropProps, 'onDone'> & { visible: boolean }) => (
  <Sheet
    visible={visible}
    onClose={() => onDone()}
    closes={{ outside: false }}
    title={localize('media.crop')}
    scrolls={false}
  >
    {photo && <Crop key={photo.uri} photo={photo} onDone={onDone} />}
  </Sheet>
);

const SIDE = Math.min(SCREEN_WIDTH - RfW(36), SCREEN_HEIGHT * 0.55);

function Crop({ photo, onDone }: CropProps) {
  const size = { width: photo.width ?? SIDE, height: photo.height ?? SIDE };
  const frame = { width: SIDE, height: SIDE };
  const picture = sizeIn(frame, size, 'cover');
  const { view, handlers, moved, zoomBy, current } = useZoom({ frame, picture, alwaysMoves: true });
  return (
    <View style={styles.body}>
      <View ref={view} {...handlers} style={[styles.frame, ownGestures]}>
        <Animated.View style={moved}>
          <CustomImage image={photo.uri} {...picture} alt={localize('media.yourPhoto')} />
        </Animated.View>
        {/* what a round profile photo will show */}
        <View style={styles.circle} pointerEvents="none" />
      </View>
      <View style={styles.tools}>
        <Touch label={localize('media.smaller')} onPress={() => zoomBy(0.8)} style={styles.tool}>
          <Icon name="zoom-out" />
        </Touch>
        <CustomText {...type.quiet} style={styles.hint}>
          {localize('media.cropHint')}
        </CustomText>
        <Touch label={localize('media.larger')} onPress={() => zoomBy(1.25)} style={styles.tool}>
          <Icon name="zoom-in" />
        </Touch>
      </View>
      <RoundedButton title={localize('media.usePhoto')} onPress={() => onDone(areaShown(size, SIDE, current()))} />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: RfW(16), paddingBottom: RfH(18), gap: RfH(14) },
  frame: {
    width: SIDE,
    height: SIDE,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: RfH(16),
    backgroundColor: tones.bone,
  },
  circle: {
    ...StyleSheet.absoluteFill,
    borderRadius: SIDE / 2,
    borderWidth: 2,
    borderColor: getColorWithOpacity(colors.white, 0.8),
  },
  tools: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: RfW(8) },
  tool: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  hint: { flex: 1, textAlign: 'center' },
});
