import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { colors, RfH, RfW, tones } from '@/foundation/theme';

interface TopUserCardProps {
  icon: IconName;
  titleText: string;
  subTitleText: string;
  onPress: () => void;
}

/** One of the two places that most people open the menu for. */
export function TopUserCard({ icon, titleText, subTitleText, onPress }: TopUserCardProps) {
  function press() {
    trackEvent(AnalyticsEvents.more.item_pressed, { value: titleText });
    onPress();
  }
  return (
    <Touch onPress={press} style={styles.card}>
      <View style={styles.top}>
        <Icon name={icon} color={colors.primary} />
        <Icon name="chevron-right" size={20} color={colors.primary} />
      </View>
      <CustomText {...type.value}>{titleText}</CustomText>
      <CustomText {...type.caption}>{subTitleText}</CustomText>
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    gap: RfH(2),
    padding: RfW(14),
    borderRadius: RfH(16),
    backgroundColor: tones.tint,
  },
  top: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: RfH(8) },
});
