import { StyleSheet, View } from 'react-native';
import { RfW, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';

interface SectionHeadingProps {
  title: string;
  /** A quiet line under it. */
  text?: string;
  /** What can be done about the section, at the right: see all of it, change it. */
  action?: string;
  /** The action in words that say what it is about, where a page has several of the kind. */
  actionLabel?: string;
  /** The action opens a list to choose from. */
  opensList?: boolean;
  onPress?: () => void;
}

/** Over a part of a page. */
export const SectionHeading = ({
  title,
  text,
  action,
  actionLabel,
  opensList = false,
  onPress,
}: SectionHeadingProps) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <CustomText {...type.section} role="heading">
        {title}
      </CustomText>
      {!!text && <CustomText {...type.quiet}>{text}</CustomText>}
    </View>
    {!!action && (
      <Touch onPress={onPress} label={actionLabel ?? action} style={styles.action}>
        <CustomText {...(opensList ? type.value : type.link)}>{action}</CustomText>
        {opensList && <Icon name="chevron-down" size={18} color={tones.quiet} />}
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: RfW(12) },
  words: { flexShrink: 1, gap: 2 },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: RfW(8),
    minWidth: 44,
    minHeight: 44,
  },
});
