import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { localize } from '@/foundation/texts';
import type { ImageValue } from '../pictures/Picture';
import { OwnCard, ResultCard, ResultPicture } from './ResultCard';

interface CustomConfirmationModalProps {
  show: boolean;
  /** The back key; the argument is always false. */
  onClose?: (show: boolean) => void;
  /** Asks whether to delete, unless it says otherwise. */
  title?: string;
  subTitle?: string;
  modalText?: StyleProp<TextStyle>;
  modalSubText?: StyleProp<TextStyle>;
  isError?: boolean;
  lottiefile?: object | null | false;
  defaultSuccessIcon?: ImageValue;
  isHideImage?: boolean;
  showBottomImageSection?: boolean;
  showButtonOne?: boolean;
  buttonOneTitle?: string;
  onPressButtonOne?: () => void;
  buttonOneTitleStyle?: StyleProp<TextStyle>;
  buttonOneViewStyle?: StyleProp<ViewStyle>;
  showButtonTwo?: boolean;
  buttonTwoTitle?: string;
  onPressButtonTwo?: () => void;
  buttonTwoTitleStyle?: StyleProp<TextStyle>;
  buttonTwoViewStyle?: StyleProp<ViewStyle>;
  /** In place of the whole card. */
  customModalView?: () => ReactNode;
  /** Any value: there is something to celebrate. */
  backgroundAnimatedLottie?: unknown;
  /** A tap beside the card while it celebrates. */
  onPress?: () => void;
}

export function CustomConfirmationModal({
  show,
  onClose,
  title = localize('validation.areYouSure'),
  subTitle = localize('validation.areYouSureYouWantToDelete'),
  modalText,
  modalSubText,
  isError = false,
  lottiefile,
  defaultSuccessIcon,
  isHideImage = false,
  showBottomImageSection = false,
  showButtonOne = true,
  buttonOneTitle = localize('common.yes'),
  onPressButtonOne,
  buttonOneTitleStyle,
  buttonOneViewStyle,
  showButtonTwo = true,
  buttonTwoTitle = localize('common.no'),
  onPressButtonTwo,
  buttonTwoTitleStyle,
  buttonTwoViewStyle,
  customModalView,
  backgroundAnimatedLottie,
  onPress,
}: CustomConfirmationModalProps) {
  const frame = {
    visible: show,
    onClose: () => onClose?.(!show),
    closes: { outside: !!backgroundAnimatedLottie },
    onTap: onPress,
    party: !!backgroundAnimatedLottie,
  };
  if (customModalView) return <OwnCard {...frame}>{customModalView()}</OwnCard>;
  const picture = () => {
    if (isError) return { badge: 'warning' as const };
    if (lottiefile) return { animation: lottiefile };
    return defaultSuccessIcon ? { image: defaultSuccessIcon } : { badge: 'question' as const };
  };
  return (
    <ResultCard
      {...frame}
      {...(!isHideImage && picture())}
      title={title}
      text={subTitle}
      titleStyle={modalText}
      textStyle={modalSubText}
      extra={showBottomImageSection && <ResultPicture {...picture()} />}
      buttons={[
        showButtonOne && {
          title: buttonOneTitle,
          onPress: onPressButtonOne,
          titleStyle: buttonOneTitleStyle,
          style: buttonOneViewStyle,
        },
        showButtonTwo && {
          title: buttonTwoTitle,
          onPress: onPressButtonTwo,
          titleStyle: buttonTwoTitleStyle,
          style: buttonTwoViewStyle,
          look: 'outline',
        },
      ]}
    />
  );
}
