import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { toggled } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { PositionBar } from './PositionBar';
import { SongHeart, SongTitle } from './SongRow';
import { SoonNote } from './SoonNote';

const CONTROLS: IconName[] = ['shuffle', 'skip-back', 'circle-play', 'skip-forward', 'repeat'];

/** One song, with all that a player has but sound. */
export default function NowPlayingScreen() {
  const [isLiked, setLiked] = useState(false);
  const [on, setOn] = useState<IconName[]>([]);
  return (
    <Screen
      header={<CustomHeader titleText={localize('musicLibrary.nowPlaying')} />}
      footer={
        <View style={styles.controls}>
          {CONTROLS.map((control) => {
            const isOn = on.includes(control);
            const isPlay = control === 'circle-play';
            return (
              <Touch
                key={control}
                role="switch"
                aria-checked={isOn}
                label={localize(`musicLibrary.${control}`)}
                onPress={() => setOn(toggled(on, control))}
                style={styles.control}
              >
                <Icon
                  name={isPlay && isOn ? 'circle-pause' : control}
                  size={isPlay ? 44 : 24}
                  color={isOn ? colors.primary : colors.secondary}
                />
              </Touch>
            );
          })}
        </View>
      }
      contentStyle={styles.page}
    >
      <CustomImage image={images.icon_music} width="100%" height={RfH(300)} />
      <View style={styles.row}>
        <SongTitle />
        <SongHeart isLiked={isLiked} onPress={() => setLiked(!isLiked)} />
      </View>
      <PositionBar />
      <SoonNote />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: RfH(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(12) },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  control: { minWidth: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
