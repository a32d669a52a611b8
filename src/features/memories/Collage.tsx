import type { Attachment } from '@contract/files';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { pictureUrl } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, tones } from '@/foundation/theme';

const GAP = 3;
/** As high as a single photo may be, and as flat. */
const TALLEST = 1.2;
const FLATTEST = 0.62;
const VEIL = getColorWithOpacity('#1C1B26', 0.55);

const isTall = ({ width = 4, height = 3 }: Attachment) => height > width;

interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** One photo as it is; two one above the other, or side by side where they are tall; four in a square. */
function layoutOf(media: readonly Attachment[], width: number): { height: number; places: Place[] } {
  const [first] = media;
  if (!first) return { height: 0, places: [] };
  if (media.length === 1) {
    const ratio = (first.height ?? 3) / (first.width ?? 4);
    const height = Math.round(width * Math.min(TALLEST, Math.max(FLATTEST, ratio)));
    return { height, places: [{ left: 0, top: 0, width, height }] };
  }
  const half = (width - GAP) / 2;
  if (media.length > 3) {
    const places = [0, 1, 2, 3].map((at) => ({
      left: (at % 2) * (half + GAP),
      top: Math.floor(at / 2) * (half + GAP),
      width: half,
      height: half,
    }));
    return { height: width, places };
  }
  if (media.slice(0, 2).every(isTall)) {
    const height = Math.round(half * 1.3);
    return { height, places: [0, 1].map((at) => ({ left: at * (half + GAP), top: 0, width: half, height })) };
  }
  const height = Math.round(width * 0.5);
  return {
    height: 2 * height + GAP,
    places: [0, 1].map((at) => ({ left: 0, top: at * (height + GAP), width, height })),
  };
}

/** The photos and films of a memory at a glance. Each is loaded in the size that it has here. */
export function Collage({ media, width }: { media: readonly Attachment[]; width: number }) {
  const { height, places } = layoutOf(media, width);
  const hidden = media.length - places.length;
  return (
    <View style={{ width, height }}>
      {places.map((place, at) => {
        const one = media[at]!;
        const isLast = at === places.length - 1;
        return (
          <View key={one.id} style={[styles.place, place, { backgroundColor: one.averageColor ?? tones.tint }]}>
            <CustomImage
              image={pictureUrl(one, Math.max(place.width, place.height))}
              placeholder={images.dummyMemory}
              width={place.width}
              height={place.height}
              fit="cover"
            />
            {isLast && hidden > 0 ? (
              <View style={[styles.mark, styles.more]}>
                <CustomText {...type.section} color={colors.white}>
                  {`+${hidden}`}
                </CustomText>
              </View>
            ) : (
              one.type.includes('video/') && (
                <View style={[styles.mark, styles.film]}>
                  <Icon
                    name="play"
                    size={22}
                    color={colors.white}
                    fill={colors.white}
                    label={localize('media.video')}
                  />
                </View>
              )
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute', alignItems: 'center', justifyContent: 'center', backgroundColor: VEIL },
  more: { width: 48, height: 48, borderRadius: 14 },
  film: { width: 52, height: 52, borderRadius: 26 },
});
