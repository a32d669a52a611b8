import { StyleSheet } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, SCREEN_HEIGHT } from '@/foundation/theme';
import { Touch } from '../buttons/Touch';
import { Sheet } from '../dialogs/Sheet';
import { useNavigationAround } from '../navigation';
import { CustomImage, type ImageValue } from '../pictures/CustomImage';
import { Icon, type IconName } from '../pictures/Icon';
import { catchError } from '../waiting/catchError';
import { CustomText, type } from '../words/CustomText';

export interface MenuOption {
  title: string;
  icon?: ImageValue;
  /** One of the line icons, in place of a picture. */
  line?: IconName;
  tintColor?: string;
  color?: string;
  onPress?: () => void;
  /** Without an action of its own: opens the questions and answers of the module. */
  isOpenFaqPage?: boolean;
  module?: string;
  subModule?: string;
}

interface MoreOptionCardWithIconProps {
  modalVisible?: boolean;
  closeModal?: () => void;
  data?: MenuOption[];
  showHeader?: boolean;
  modalTitle?: string;
  isRightButtonVisible?: boolean;
}

/** The menu behind the three dots. */
export const MoreOptionCardWithIcon = catchError(function MoreOptionCardWithIcon({
  modalVisible = false,
  closeModal,
  data = [],
  showHeader = false,
  modalTitle = '',
  isRightButtonVisible = false,
}: MoreOptionCardWithIconProps) {
  const navigation = useNavigationAround();
  const choose = ({ onPress, isOpenFaqPage, module = '', subModule = '' }: MenuOption) => {
    if (!onPress && !isOpenFaqPage) return;
    closeModal?.();
    if (onPress) onPress();
    else navigation?.navigate('FaqList', { subModule, module });
  };
  return (
    <Sheet
      visible={modalVisible}
      onClose={closeModal}
      title={showHeader ? modalTitle : undefined}
      action={showHeader && !isRightButtonVisible ? null : undefined}
      maxHeight={SCREEN_HEIGHT - RfH(70)}
      label={modalTitle || localize('common.moreOptions')}
    >
      {data.map((option, index) => (
        <Touch
          key={index}
          onPress={() => choose(option)}
          style={[styles.option, !index && !showHeader && { marginTop: RfH(12) }]}
        >
          {option.line ? (
            <Icon name={option.line} color={option.tintColor ?? option.color ?? colors.secondary} />
          ) : (
            !!option.icon && <CustomImage image={option.icon} width={24} tint={option.tintColor ?? colors.secondary} />
          )}
          <CustomText {...type.body} color={option.color ?? colors.secondary} style={{ flex: 1 }}>
            {option.title}
          </CustomText>
        </Touch>
      ))}
    </Sheet>
  );
});

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: RfW(14), minHeight: RfH(50) },
});
