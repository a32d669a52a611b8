import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { IconButton } from '@/components/buttons/IconButton';
import { Touch } from '@/components/buttons/Touch';
import { type MenuOption, MoreOptionCardWithIcon } from '@/components/dialogs/MoreOptionCardWithIcon';
import { OnceOpen } from '@/components/dialogs/OnceOpen';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { APP_SHARE_LINK } from '@/foundation/config';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { shareApps, shareWith } from '@/platform/share/apps';

interface ThreeDotIconProps {
  options: readonly (MenuOption | false)[];
  /** Of what: "More about: First steps". */
  label: string;
  /** A text that may go straight to one of the reader's apps. */
  shared?: string;
  /** In a header the dots stand upright. */
  isInHeader?: boolean;
}

/** The dots behind which everything stands that can be done with a post, a comment, a group or a member. */
export function ThreeDotIcon({ options, label, shared, isInHeader = false }: ThreeDotIconProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <IconButton
        icon={isInHeader ? 'ellipsis-vertical' : 'ellipsis'}
        label={label}
        size={22}
        circle={44}
        onPress={() => setOpen(true)}
      />
      <OnceOpen when={isOpen}>
        <MoreOptionCardWithIcon visible={isOpen} onClose={close} options={options}>
          {!!shared && (
            <View style={styles.share}>
              <CustomText {...type.caption}>{localize('community.shareTo')}</CustomText>
              <View style={styles.apps}>
                {shareApps.map((app) => (
                  <Touch
                    key={app}
                    onPress={() => {
                      close();
                      shareWith(app, { message: shared, link: APP_SHARE_LINK });
                    }}
                    style={styles.app}
                  >
                    <CustomImage image={images[`logo-${app}`]} width={32} />
                    <CustomText {...type.caption}>{localize(`community.${app}`)}</CustomText>
                  </Touch>
                ))}
              </View>
            </View>
          )}
        </MoreOptionCardWithIcon>
      </OnceOpen>
    </>
  );
}

const styles = StyleSheet.create({
  share: { padding: RfW(12), marginBottom: RfH(8), borderRadius: RfH(14), backgroundColor: tones.tint, gap: RfH(6) },
  apps: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
  app: { alignItems: 'center', gap: RfH(4), minWidth: 72, minHeight: 44, paddingVertical: RfH(6) },
});
