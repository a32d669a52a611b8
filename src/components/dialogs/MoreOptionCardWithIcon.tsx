import { StyleSheet, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW, tones } from '@/foundation/theme';
import { RoundedButton } from '../buttons/RoundedButton';
import { Touch } from '../buttons/Touch';
import { useNavigationAround } from '../navigation';
import { Icon, type IconName } from '../pictures/Icon';
import { CustomText, type } from '../words/CustomText';
import { Sheet, type SheetProps } from './Sheet';

export interface MenuOption {
  title: string;
  icon: IconName;
  danger?: boolean;
  onPress?: () => void;
  /** In place of an action: opens the questions and answers about this. */
  faq?: { module: string; subModule?: string };
}

/** With these a menu ends: questions and answers, and what a part of the app is for. */
export function helpMenu(faq: MenuOption['faq'], about?: { name: string; show: () => void }): MenuOption[] {
  const help: MenuOption = { title: localize('common.gethelp'), icon: 'help', faq };
  if (!about) return [help];
  const title = localize('common.getModuleInfo', { activityType: about.name });
  return [help, { title, icon: 'info', onPress: about.show }];
}

interface MoreOptionCardWithIconProps extends Pick<SheetProps, 'visible' | 'title' | 'children' | 'onGone'> {
  onClose: () => void;
  options: readonly (MenuOption | false)[];
  /** In place of closing, once something was chosen. */
  onChoose?: () => void;
}

/** A menu: what can be done with a record, where a photo is to come from. Children stand above it. */
export function MoreOptionCardWithIcon({
  visible,
  onClose,
  title,
  options,
  onChoose = onClose,
  children,
  onGone,
}: MoreOptionCardWithIconProps) {
  const navigation = useNavigationAround();
  function choose({ onPress, faq }: MenuOption) {
    onChoose();
    if (faq) navigation?.navigate('FaqList', { subModule: '', ...faq });
    else onPress?.();
  }
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      onGone={onGone}
      title={title}
      action={title ? null : undefined}
      label={title ?? localize('common.moreOptions')}
      footer={<RoundedButton title={localize('common.cancel')} look="text" onPress={onClose} style={styles.cancel} />}
    >
      {children}
      {options
        .filter((option) => !!option)
        .map((option, index) => (
          <Touch key={option.title} onPress={() => choose(option)} style={[styles.row, index > 0 && styles.separated]}>
            <Face {...option} />
          </Touch>
        ))}
    </Sheet>
  );
}

function Face({ title, icon, danger }: MenuOption) {
  const color = danger ? tones.danger : colors.primary;
  return (
    <>
      <View style={[styles.icon, { backgroundColor: getColorWithOpacity(color, 0.1) }]}>
        <Icon name={icon} size={20} color={color} />
      </View>
      <CustomText {...type.value} color={danger ? color : colors.secondary} style={styles.title}>
        {title}
      </CustomText>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(14), minHeight: RfH(62), paddingVertical: RfH(8) },
  separated: { borderTopWidth: 1, borderTopColor: tones.separator },
  icon: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1 },
  cancel: { marginBottom: RfH(10) },
});
