import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { images } from '@/assets/images';
import { BTActivityTypeEnum, FeedTypeEnum } from '@/foundation/enums';
import { colors, fonts, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { Touch, TouchIf } from '../buttons/Touch';
import { CustomText } from '../words/CustomText';
import { ActivityIcon } from './activityIcons';
import { Icon } from './Icon';
import { type ImageValue, Picture } from './Picture';
import { type IconFamily, Icon as VectorIcon } from './VectorIcon';

interface CustomBadgeProps {
  badgeEnable?: boolean;
  badgeColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The tick on what is chosen. */
export const CustomBadge = ({
  badgeEnable = false,
  badgeColor = colors.primary,
  containerStyle,
}: CustomBadgeProps): ReactNode =>
  badgeEnable && (
    <View style={[styles.badge, { backgroundColor: badgeColor }, containerStyle]}>
      <Icon name="check" size={12} color={colors.white} strokeWidth={3} />
    </View>
  );

interface CustomBadgeImageProps {
  badgeEnable?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  image?: ImageValue;
  onClick?: () => void;
}

/** The sign on what the baby is allergic to. */
export const CustomBadgeImage = ({
  badgeEnable = false,
  containerStyle,
  image = images.infoIcon,
  onClick,
}: CustomBadgeImageProps): ReactNode =>
  badgeEnable && (
    <TouchIf onPress={onClick} style={containerStyle}>
      <Picture image={image} width={RfW(22)} />
    </TouchIf>
  );

interface CircleIconBoxProps {
  onPress?: () => void;
  data?: { title?: string | null; image?: ImageValue };
  title?: string;
  image?: ImageValue;
  imageHeight?: number;
  imageWidth?: number;
  /** A photo that fills the circle. */
  imageCover?: boolean;
  iconName?: string;
  iconFamily?: IconFamily;
  circleHeight?: number;
  circleWidth?: number;
  circleBackground?: string;
  circleStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textFontSize?: number;
  textfontFamily?: string;
  textStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  badgeEnable?: boolean;
  badgeColor?: string;
  badgeStyle?: StyleProp<ViewStyle>;
  isAllergic?: boolean;
  loading?: boolean;
}

/** A tile to choose: a picture in a circle with its name under it, four in a row. */
export function CircleIconBox({
  onPress,
  data,
  title,
  image,
  imageHeight = RfH(26),
  imageWidth = RfH(26),
  imageCover = false,
  iconName,
  iconFamily = 'FontAwesome',
  circleHeight = RfH(56),
  circleWidth = RfH(56),
  circleBackground = colors.white,
  circleStyle,
  containerStyle,
  textFontSize = responsiveFontSize(13),
  textfontFamily = fonts.fontMedium,
  textStyle,
  numberOfLines = 2,
  badgeEnable = false,
  badgeColor,
  badgeStyle,
  isAllergic = false,
  loading = false,
}: CircleIconBoxProps) {
  const picture = image ?? data?.image;
  const name = data?.title ?? title;
  const corner = [styles.corner, badgeStyle];
  const chooses = !!badgeColor || badgeEnable;
  return (
    <Touch
      onPress={onPress}
      label={name}
      role={chooses ? 'checkbox' : 'button'}
      aria-checked={chooses ? badgeEnable : undefined}
      style={[styles.tile, containerStyle]}
    >
      <View
        style={[
          styles.circle,
          {
            width: circleWidth,
            height: circleHeight,
            borderRadius: Math.max(circleHeight, circleWidth),
            backgroundColor: circleBackground,
          },
          badgeEnable && { borderColor: badgeColor ?? colors.primary },
          circleStyle,
        ]}
      >
        {!!iconName && <VectorIcon name={iconName} iconFamily={iconFamily} size={24} color={colors.primary} />}
        {picture ? (
          <Picture
            image={picture}
            width={imageWidth}
            height={imageHeight}
            fit={imageCover ? 'cover' : 'contain'}
            style={imageCover && { borderRadius: imageWidth }}
          />
        ) : (
          !iconName && (
            <ActivityIcon
              item={{ activityType: BTActivityTypeEnum.FEEDING, feeding: { feedType: FeedTypeEnum.SOLIDS } }}
              isWithBackground={false}
              iconColor={colors.primary}
            />
          )
        )}
        {loading && <ActivityIndicator aria-hidden color={colors.blue} style={StyleSheet.absoluteFill} />}
        {isAllergic ? (
          <CustomBadgeImage badgeEnable containerStyle={corner} />
        ) : (
          <CustomBadge badgeEnable={badgeEnable} badgeColor={badgeColor} containerStyle={corner} />
        )}
      </View>
      <CustomText
        fontSize={textFontSize}
        fontFamily={textfontFamily}
        color={isAllergic ? colors.red : colors.secondary}
        numberOfLines={numberOfLines}
        style={[styles.name, textStyle]}
      >
        {name}
      </CustomText>
    </Touch>
  );
}

const styles = StyleSheet.create({
  tile: { width: '25%', alignItems: 'center', gap: RfH(6), paddingHorizontal: RfW(3) },
  circle: { borderWidth: 1, borderColor: tones.edge, alignItems: 'center', justifyContent: 'center' },
  name: { width: '100%', textAlign: 'center' },
  corner: { position: 'absolute', top: -3, right: -3 },
  badge: { width: 20, height: 20, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
});
