import { animations } from '@/assets/animations';
import { BTActivityStatusEnum } from '@/foundation/enums';
import { localize } from '@/foundation/texts';
import { CustomText, type } from '../words/CustomText';
import { ResultCard } from './ResultCard';

interface ActivitySuccessPromptModalProps {
  show: boolean;
  /** The back key; the argument is always false. */
  onClose?: (show: boolean) => void;
  title?: string;
  subTitle?: string;
  buttonTitle?: string;
  /** Goes on: the single button, "not now", and a tap anywhere. */
  onPress?: () => void;
  /** Yes to the question about growth. */
  onClick?: () => void;
  lottiefile?: object | null | false;
  babyDetails?: { firstName?: string };
  /** The growth question is asked for what was given, not for what was skipped. */
  selectedCondition?: unknown;
  showGrowthConfirmationView?: boolean;
}

/** How it went, and whether to record the baby's growth as well. */
export function ActivitySuccessPromptModal({
  show,
  onClose,
  title,
  subTitle,
  buttonTitle,
  onPress,
  onClick,
  lottiefile = animations['activity-lottie-success'],
  babyDetails,
  selectedCondition,
  showGrowthConfirmationView = true,
}: ActivitySuccessPromptModalProps) {
  const asks = selectedCondition === BTActivityStatusEnum.COMPLETED && showGrowthConfirmationView;
  return (
    <ResultCard
      visible={show}
      onClose={() => onClose?.(!show)}
      closes={{ inside: true }}
      onTap={onPress}
      {...(lottiefile ? { animation: lottiefile } : { badge: 'done' })}
      title={title}
      text={subTitle}
      extra={
        asks &&
        !!subTitle && (
          <CustomText {...type.value} style={{ textAlign: 'center' }}>
            {localize('validation.doYouWantToRecordGrowth', { babyFirstName: babyDetails?.firstName })}
          </CustomText>
        )
      }
      row={asks}
      buttons={
        asks
          ? [
              { title: localize('common.notNow'), onPress, look: 'outline' },
              { title: buttonTitle, onPress: onClick, look: 'filled' },
            ]
          : [{ title: buttonTitle, onPress }]
      }
    />
  );
}
