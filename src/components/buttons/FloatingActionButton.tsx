import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { ActivityIcon } from '../pictures/activityIcons';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { Touch } from './Touch';

interface FloatingActionButtonProps {
  onPress?: () => void;
  /** Shows the drawing of this activity. */
  activityType?: string;
  /** The kind of feed. */
  subActivityType?: string;
  image?: ImageValue;
  placement?: 'left' | 'right';
  color?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  customContainerStyle?: StyleProp<ViewStyle>;
  title?: string;
  /** What it does, for those who can't see its icon. */
  label?: string;
}

/** Floats in the corner of a screen, in reach of the thumb. */
export const FloatingActionButton = ({
  onPress,
  activityType,
  subActivityType = '',
  image,
  placement = 'right',
  color = colors.primary,
  buttonStyle,
  customContainerStyle,
  title = '',
  label = title || localize('common.add'),
}: FloatingActionButtonProps) => (
  <View style={[styles.place, { [placement]: RfW(16) }, customContainerStyle]} pointerEvents="box-none">
    <Touch
      onPress={onPress}
      label={label}
      style={[
        styles.face,
        { backgroundColor: color, boxShadow: `0 8px 20px ${getColorWithOpacity(color, 0.36)}` },
        buttonStyle,
      ]}
    >
      {activityType ? (
        <ActivityIcon
          item={{
            activityType,
            feeding: { feedType: subActivityType },
            otherActivityType: activityType === BTActivityTypeEnum.OTHER ? 'indoor-play' : undefined,
          }}
          isWithBackground={false}
          iconColor={colors.white}
        />
      ) : image ? (
        <CustomImage image={image} width={RfH(28)} />
      ) : (
        <Icon name="plus" size={28} color={colors.white} strokeWidth={2.2} />
      )}
      {!!title && (
        <CustomText {...type.value} color={colors.white}>
          {title}
        </CustomText>
      )}
    </Touch>
  </View>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: RfH(20), zIndex: 10 },
  face: {
    minWidth: 56,
    height: 56,
    borderRadius: 28,
    paddingHorizontal: RfW(14),
    flexDirection: 'row',
    gap: RfW(8),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
