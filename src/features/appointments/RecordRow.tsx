import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch, TouchIf } from '@/components/buttons/Touch';
import { Separator } from '@/components/layout/FormRows';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon, Onward } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';

interface RecordRowProps {
  isFirst: boolean;
  picture: ReactNode;
  title: string;
  text?: string;
  onPress?: () => void;
  /** Takes it off; the entry itself stays. */
  onRemove?: () => void;
}

/** What belongs to a visit, in a line. */
export const RecordRow = ({ isFirst, picture, title, text, onPress, onRemove }: RecordRowProps) => (
  <>
    {!isFirst && <Separator />}
    <View style={styles.row}>
      <TouchIf onPress={onPress} style={styles.record}>
        {picture}
        <View style={styles.words}>
          <CustomText {...type.quiet}>{title}</CustomText>
          {!!text && <CustomText {...type.value}>{text}</CustomText>}
        </View>
        {onPress && <Onward />}
      </TouchIf>
      {onRemove && (
        <Touch
          onPress={onRemove}
          label={`${localize('appointment.removeFromAppointment')}: ${title}`}
          style={styles.delete}
        >
          <Icon name="trash" size={20} color={tones.quiet} />
        </Touch>
      )}
    </View>
  </>
);

interface RecordChipProps {
  title: string;
  picture: Parameters<typeof CustomImage>[0]['image'];
  onPress: () => void;
}

/** Adds something to a visit. */
export const RecordChip = ({ title, picture, onPress }: RecordChipProps) => (
  <Touch
    onPress={() => {
      trackEvent(AnalyticsEvents.babyProfile.item_pressed, { value: title });
      onPress();
    }}
    style={styles.chip}
  >
    <CustomImage image={picture} width={20} />
    <CustomText {...type.quiet} color={colors.secondary}>
      {title}
    </CustomText>
  </Touch>
);

export const chips = { flexDirection: 'row', flexWrap: 'wrap', gap: RfW(8) } as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  record: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(12),
    minHeight: RfH(60),
    paddingVertical: RfH(8),
  },
  words: { flex: 1, gap: 2 },
  delete: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RfW(8),
    minHeight: 44,
    paddingHorizontal: RfW(14),
    borderRadius: 22,
    borderWidth: 1,
    borderColor: tones.fieldEdge,
    backgroundColor: colors.white,
  },
});
