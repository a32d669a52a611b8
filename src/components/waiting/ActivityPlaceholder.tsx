import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { images } from '@/assets/images';
import { activityTypeColorCode } from '@/foundation/activity';
import { BTActivityTypeEnum, FeedTypeEnum } from '@/foundation/enums';
import { getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { CustomText, type } from '../words/CustomText';

interface ActivityPlaceholderProps {
  titleText?: string;
  titleTextStyle?: StyleProp<TextStyle>;
  subTitleText?: string;
  subTitleTextStyle?: StyleProp<TextStyle>;
  /** Shows the activity's own picture on its colour. */
  renderCustomImageSection?: boolean;
  activityType?: string;
  /** The kind of feed or growth; "all" and "summary" stand for the whole activity. */
  subType?: string;
  placeHolderMainImage?: ImageValue;
  placeHolderMainImageStyle?: StyleProp<ViewStyle>;
  mainContainerStyle?: StyleProp<ViewStyle>;
}

const HAVE_KINDS: string[] = [BTActivityTypeEnum.FEEDING, BTActivityTypeEnum.GROWTH];

/** Nothing here yet: what it would be, and what to do next. */
export const ActivityPlaceholder = memo(function ActivityPlaceholder({
  titleText,
  titleTextStyle,
  subTitleText,
  subTitleTextStyle,
  renderCustomImageSection = false,
  activityType = '',
  subType = FeedTypeEnum.NURSING,
  placeHolderMainImage,
  placeHolderMainImageStyle,
  mainContainerStyle,
}: ActivityPlaceholderProps) {
  const hasKind = HAVE_KINDS.includes(activityType) && !['all', 'summary'].includes(subType);
  const color = activityTypeColorCode(hasKind ? subType : activityType);
  const picture = images[`activity-${activityType}${hasKind ? `-${subType}` : ''}`];
  return (
    <View style={[styles.block, mainContainerStyle]}>
      {renderCustomImageSection && (
        <View style={[styles.tile, { backgroundColor: getColorWithOpacity(color, 0.16) }]}>
          <CustomImage image={picture} width={RfH(38)} />
        </View>
      )}
      {!!placeHolderMainImage && (
        <View style={placeHolderMainImageStyle}>
          <CustomImage image={placeHolderMainImage} width={RfH(96)} />
        </View>
      )}
      <CustomText {...type.section} numberOfLines={2} style={[styles.text, titleTextStyle]}>
        {titleText}
      </CustomText>
      {!!subTitleText && (
        <CustomText {...type.quiet} numberOfLines={2} style={[styles.text, subTitleTextStyle]}>
          {subTitleText}
        </CustomText>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: RfH(8), paddingTop: RfH(30), paddingBottom: RfH(50), paddingHorizontal: RfW(24) },
  tile: {
    width: RfH(76),
    height: RfH(76),
    borderRadius: RfH(24),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: RfH(8),
  },
  text: { textAlign: 'center' },
});
