import type { CommunityReaction } from '@contract/codes';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Touch } from '@/components/buttons/Touch';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomImage } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { leadsOn } from '@/platform/place';
import { ReactionOptions } from '../options';

export const reactionName = (reaction: CommunityReaction) => localize(`community.reaction.${reaction}`);

interface ReactionPickerProps {
  visible: boolean;
  chosen?: CommunityReaction;
  onClose: () => void;
  /** Nothing when the chosen one is taken back. */
  onChoose: (reaction?: CommunityReaction) => void;
}

export const ReactionPicker = ({ visible, chosen, onClose, onChoose }: ReactionPickerProps) => (
  <Sheet visible={visible} onClose={onClose} title={localize('community.chooseReaction')}>
    <View style={styles.row} role="radiogroup" aria-label={localize('community.chooseReaction')} {...leadsOn}>
      {ReactionOptions.map((reaction) => (
        <Touch
          key={reaction}
          role="radio"
          aria-checked={reaction === chosen}
          onPress={() => {
            onClose();
            onChoose(reaction === chosen ? undefined : reaction);
          }}
          style={[styles.choice, reaction === chosen && styles.chosen]}
        >
          <CustomImage image={images[reaction]} width={36} />
          <CustomText {...type.caption}>{reactionName(reaction)}</CustomText>
        </Touch>
      ))}
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: RfW(4) },
  choice: {
    flexGrow: 1,
    alignItems: 'center',
    gap: RfH(6),
    minWidth: RfW(96),
    paddingVertical: RfH(14),
    borderRadius: RfH(16),
  },
  chosen: { backgroundColor: tones.tint },
});
