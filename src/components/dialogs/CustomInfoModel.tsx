import { memo, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { localize } from '@/foundation/texts';
import type { ImageValue } from '../pictures/Picture';
import { Icon } from '../pictures/VectorIcon';
import { CustomText, type } from '../words/CustomText';
import { ResultCard } from './ResultCard';

interface CustomInfoModelProps {
  show: boolean;
  /** The close button, and the back key with false. */
  onClose?: (show?: boolean) => void;
  /** An information sign unless given; false for none. */
  iconImage?: ImageValue | false;
  title?: string;
  subTitle?: string;
  customViewSection?: () => ReactNode;
  message?: string;
  buttonTitle?: string;
  onPress?: () => void;
  buttonStyle?: StyleProp<ViewStyle>;
  showCloseButton?: boolean;
  closeButtonTitle?: string;
  closeButtonStyle?: StyleProp<ViewStyle>;
  icon?: string;
}

/** Something to know before going on, with room for a section of the caller's own. */
export const CustomInfoModel = memo(function CustomInfoModel({
  show,
  onClose,
  iconImage,
  title,
  subTitle,
  customViewSection,
  message,
  buttonTitle = '',
  onPress,
  buttonStyle,
  showCloseButton = false,
  closeButtonTitle,
  closeButtonStyle,
  icon,
}: CustomInfoModelProps) {
  const close = {
    title: closeButtonTitle || localize('common.close'),
    onPress: () => onClose?.(),
    look: 'outline' as const,
    style: closeButtonStyle,
    right: !!icon && <Icon name={icon} iconFamily="MaterialCommunityIcons" />,
  };
  return (
    <ResultCard
      visible={show}
      onClose={() => onClose?.(!show)}
      closes={{ outside: false }}
      {...(iconImage === undefined ? { badge: 'info' } : { image: iconImage || undefined })}
      title={title}
      text={subTitle}
      extra={
        <>
          {customViewSection?.()}
          {!!message && (
            <CustomText {...type.value} style={{ textAlign: 'center' }}>
              {message}
            </CustomText>
          )}
        </>
      }
      buttons={[{ title: buttonTitle, onPress, style: buttonStyle }, showCloseButton && close]}
    />
  );
});
