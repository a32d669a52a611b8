import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { images } from '@/assets/images';
import { activityTypeColorCode } from '@/foundation/activity';
import { getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { CustomText, type } from '../words/CustomText';

interface ActivityPlaceholderProps {
  titleText?: string;
  subTitleText?: string;
  /** Shows the activity's own picture on its colour. */
  renderCustomImageSection?: boolean;
  activityType?: string;
  /** The kind of feed or growth, where it is about one. */
  subType?: string;
  placeHolderMainImage?: ImageValue;
  mainContainerStyle?: StyleProp<ViewStyle>;
}

/** Nothing here yet: what it would be, and what to do next. */
export const ActivityPlaceholder = memo(function ActivityPlaceholder({
  titleText,
  subTitleText,
  renderCustomImageSection = false,
  activityType = '',
  subType = '',
  placeHolderMainImage,
  mainContainerStyle,
}: ActivityPlaceholderProps) {
  const ofKind = images[`activity-${activityType}-${subType}`];
  const color = activityTypeColorCode(ofKind ? subType : activityType);
  const picture = ofKind ?? images[`activity-${activityType}`];
  return (
    <View style={[styles.block, mainContainerStyle]}>
      {renderCustomImageSection && (
        <View style={[styles.tile, { backgroundColor: getColorWithOpacity(color, 0.16) }]}>
          <CustomImage image={picture} width={RfH(38)} />
        </View>
      )}
      {!!placeHolderMainImage && <CustomImage image={placeHolderMainImage} width={RfH(96)} />}
      <CustomText {...type.section} style={styles.text}>
        {titleText}
      </CustomText>
      {!!subTitleText && (
        <CustomText {...type.quiet} style={styles.text}>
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
