import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, SCREEN_HEIGHT, SCREEN_WIDTH, tones } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { Card } from '../layout/Card';
import { Icon } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';

interface FrameProps {
  children?: ReactNode;
  /** 1: a card, 2: a box that invites to upload, 3: the content alone. */
  viewType?: number;
  title?: string;
  showAddButton?: boolean;
  onPress?: () => void;
  /** Files held. */
  count?: number;
  maxNumberOfDocument?: number;
  isShowSubtext?: boolean;
  /** Of the upload box. */
  height?: number;
  wrapperStyle?: StyleProp<ViewStyle>;
}

const BOX_HEIGHT = SCREEN_HEIGHT * 0.6;

/** The frame around a list of files. */
export function CustomDocumentSelectWrapper({
  children,
  viewType = 1,
  title,
  showAddButton = false,
  onPress,
  count = 0,
  maxNumberOfDocument = 6,
  isShowSubtext = false,
  height = BOX_HEIGHT,
  wrapperStyle,
}: FrameProps) {
  const frame = [wrapperStyle, { marginTop: RfH(14) }];
  if (viewType === 3) return <View style={frame}>{children}</View>;
  if (viewType === 2) {
    return (
      <View style={frame}>
        {count < 1 && (
          <Touch onPress={onPress} style={[styles.box, { height }]}>
            <View style={styles.row}>
              <Icon name="upload" color={colors.primary} />
              <CustomText {...type.link}>{localize('document.uploadDocument')}</CustomText>
            </View>
            <CustomText {...type.quiet}>{localize('document.pdfOrImageFormat')}</CustomText>
          </Touch>
        )}
        {children}
      </View>
    );
  }
  return (
    <View style={frame}>
      <Card style={styles.card}>
        <View style={styles.heading}>
          <CustomText {...type.value} style={styles.title}>
            {title}
          </CustomText>
          {showAddButton && (
            <Touch onPress={onPress} label={title || localize('common.add')} hitSlop={4} style={styles.add}>
              <Icon name="plus" size={20} color={colors.primary} />
            </Touch>
          )}
        </View>
        {children}
      </Card>
      {isShowSubtext && maxNumberOfDocument !== 1 && (
        <View style={styles.subtext}>
          <CustomText {...type.caption}>{localize('document.addUptoImages', { maxNumberOfDocument })}</CustomText>
          <CustomText {...type.caption}>{`${count}/${maxNumberOfDocument}`}</CustomText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: SCREEN_WIDTH - RfW(40),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: RfH(8),
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: getColorWithOpacity(colors.primary, 0.4),
    borderRadius: RfH(16),
    backgroundColor: tones.tint,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(10) },
  card: { gap: RfH(12) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: RfW(12), minHeight: 36 },
  title: { flex: 1 },
  add: {
    width: 36,
    height: 36,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.tint,
  },
  subtext: { flexDirection: 'row', justifyContent: 'space-between', gap: RfW(12), padding: RfH(8) },
});
