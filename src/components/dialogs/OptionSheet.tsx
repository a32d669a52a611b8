import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';
import { RoundedButton } from '../buttons/RoundedButton';
import { Touch } from '../buttons/Touch';
import { Icon, type IconName } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { Sheet, type SheetProps } from './Sheet';

export interface SheetOption {
  title: string;
  icon: IconName;
  danger?: boolean;
  onPress?: () => void;
}

interface OptionSheetProps extends Pick<SheetProps, 'visible' | 'onClose' | 'title'> {
  options: (SheetOption | false)[];
}

/** Where a photo or file is to come from. */
export const OptionSheet = ({ options, ...sheet }: OptionSheetProps) => (
  <Sheet
    {...sheet}
    action={null}
    footer={
      <RoundedButton title={localize('common.cancel')} look="text" onPress={sheet.onClose} style={styles.cancel} />
    }
  >
    {options
      .filter((option) => !!option)
      .map(({ title, icon, danger, onPress }, index) => {
        const color = danger ? tones.danger : colors.primary;
        return (
          <Touch
            key={title}
            onPress={() => {
              if (!onPress) return;
              trackEvent(AnalyticsEvents.filePicker.item_pressed, { title });
              onPress();
            }}
            style={[styles.row, index > 0 && styles.separated]}
          >
            <View style={[styles.icon, { backgroundColor: getColorWithOpacity(color, 0.1) }]}>
              <Icon name={icon} size={20} color={color} />
            </View>
            <CustomText {...type.value} color={danger ? tones.danger : colors.secondary} style={styles.title}>
              {title}
            </CustomText>
          </Touch>
        );
      })}
  </Sheet>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(14), minHeight: RfH(62), paddingVertical: RfH(8) },
  separated: { borderTopWidth: 1, borderTopColor: tones.separator },
  icon: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1 },
  cancel: { marginBottom: RfH(10) },
});
