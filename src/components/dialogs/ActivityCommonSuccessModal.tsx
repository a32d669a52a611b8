import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { animations } from '@/assets/animations';
import { crashReporterRecordError } from '@/foundation/analytics';
import { setOpenBabyConfirmation } from '@/foundation/app/routines';
import { babyDetailSelector } from '@/foundation/app/selectors';
import { capitalizeFirstLetter } from '@/foundation/helpers';
import { getFromStorage, LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import type { ImageValue } from '../pictures/CustomImage';
import { OwnCard, ResultCard, ResultPicture } from './ResultCard';

interface ActivityCommonSuccessModalProps {
  show: boolean;
  /** The back key; the argument is always false. */
  onClose?: (show: boolean) => void;
  title?: string;
  subTitle?: string;
  buttonTitle?: string;
  onPress?: () => void;
  showBottomButton?: boolean;
  showSecondBottomButton?: boolean;
  buttonTitleSecond?: string;
  onPressSecondButton?: () => void;
  /** Something went wrong or needs attention. */
  isError?: boolean;
  /** Empty shows `defaultSuccessIcon` instead. */
  lottiefile?: object | null | false;
  defaultSuccessIcon?: ImageValue;
  isHideImage?: boolean;
  showBottomImageSection?: boolean;
  /** Any value: confetti, and a tap anywhere goes on. */
  backgroundAnimatedLottie?: unknown;
  /** `titleSection` draws the card about high fever, which takes the subtitle's place. */
  isShowHighFeverCard?: boolean;
  titleSection?: () => ReactNode;
  /** In place of the whole card. */
  customModalView?: () => ReactNode;
  modalText?: StyleProp<TextStyle>;
  modalSubText?: StyleProp<TextStyle>;
  buttonTitleStyle?: StyleProp<ViewStyle>;
  buttonTitleTextStyle?: StyleProp<TextStyle>;
  buttonTitleSecondStyle?: StyleProp<ViewStyle>;
  buttonTitleSecondTextStyle?: StyleProp<TextStyle>;
}

/** So many logs show that the parent stays: time to make sure of the date of birth. */
const LOGS_BEFORE_QUESTION = 3;

/** Goes on, and once for each baby asks the app to have the date of birth confirmed. */
function useFirstActivityCheck() {
  const dispatch = useDispatch();
  const { id } = useSelector(babyDetailSelector);
  return (goOn: () => void) => {
    const records = getFromStorage(LOCAL_STORAGE_DATA_KEY.FIRST_TIME_ACTIVITY_LOG) ?? {};
    const record = records[id];
    if (record?.isOpenedModal || record?.activityCount !== LOGS_BEFORE_QUESTION) return goOn();
    try {
      saveToStorage(LOCAL_STORAGE_DATA_KEY.FIRST_TIME_ACTIVITY_LOG, {
        ...records,
        [id]: { ...record, isOpenedModal: true },
      });
    } catch (error) {
      crashReporterRecordError(error); // a full store: the question comes again, the button goes on
    }
    dispatch(setOpenBabyConfirmation(true));
    setTimeout(goOn, 200);
  };
}

/** How it went: after a record is saved, and wherever the app has something to say. */
export function ActivityCommonSuccessModal({
  show,
  onClose,
  title,
  subTitle,
  buttonTitle,
  onPress = () => {},
  showBottomButton = true,
  showSecondBottomButton = false,
  buttonTitleSecond,
  onPressSecondButton,
  isError = false,
  lottiefile = animations['activity-lottie-success'],
  defaultSuccessIcon,
  isHideImage = false,
  showBottomImageSection = false,
  backgroundAnimatedLottie,
  isShowHighFeverCard = false,
  titleSection,
  customModalView,
  modalText,
  modalSubText,
  buttonTitleStyle,
  buttonTitleTextStyle,
  buttonTitleSecondStyle,
  buttonTitleSecondTextStyle,
}: ActivityCommonSuccessModalProps) {
  const checkForFirstActivity = useFirstActivityCheck();
  const party = !!backgroundAnimatedLottie;
  const frame = {
    visible: show,
    onClose: () => onClose?.(!show),
    closes: { outside: party, inside: party },
    onTap: onPress,
    party,
  };
  if (customModalView) return <OwnCard {...frame}>{customModalView()}</OwnCard>;

  const picture = () => {
    if (!lottiefile) return defaultSuccessIcon ? { image: defaultSuccessIcon } : { badge: 'done' as const };
    return isError ? { badge: 'warning' as const } : { animation: lottiefile };
  };
  const first = {
    title: buttonTitle,
    onPress: party || isError ? onPress : () => checkForFirstActivity(onPress),
    style: buttonTitleStyle,
    titleStyle: buttonTitleTextStyle,
  };
  const second = {
    title: buttonTitleSecond,
    onPress: onPressSecondButton,
    look: 'outline' as const,
    style: buttonTitleSecondStyle,
    titleStyle: buttonTitleSecondTextStyle,
  };
  return (
    <ResultCard
      {...frame}
      {...(!isHideImage && picture())}
      title={capitalizeFirstLetter(title)}
      text={isShowHighFeverCard ? undefined : subTitle}
      titleStyle={modalText}
      textStyle={modalSubText}
      extra={
        <>
          {titleSection?.()}
          {showBottomImageSection && <ResultPicture {...picture()} />}
        </>
      }
      buttons={[showBottomButton && first, showSecondBottomButton && second]}
    />
  );
}
