import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { MenuCard } from '@/components/layout/MenuCard';
import { Loader } from '@/components/waiting/Loader';
import { isUnlockOn, useBiometricOffer } from '@/features/auth/biometricOffer';
import { useCodeByMail } from '@/features/auth/useCodeByMail';
import { userSelector } from '@/foundation/app/selectors';
import { LOCAL_STORAGE_DATA_KEY, saveToStorage } from '@/foundation/storage';
import { localize } from '@/foundation/texts';

const OFFER_TEXTS = {
  later: 'user.youCanSetFaceAndTouchId',
  error: 'user.authenticationError',
  failed: 'user.authenticationFailedYouCanSetFace',
  failedAgain: 'user.authenticationFailed',
};

/** Who gets into the account. */
export function Security() {
  const [isOn, switchUnlock, offer] = useUnlock();
  const [changePassword, isSending, dialog] = usePasswordChange();
  return (
    <>
      <MenuCard
        screen="profile"
        title={localize('profile.securityC')}
        items={[
          {
            title: localize('profile.biometric'),
            iconName: 'fingerprint',
            isToggleShow: true,
            toggleValue: isOn,
            onTogglePress: switchUnlock,
          },
          {
            title: localize('profile.changePassword'),
            iconName: 'key',
            onPress: changePassword,
            isHideRightIcon: isSending,
            rightImageComponent: isSending && <Loader />,
          },
        ]}
      />
      {offer}
      {dialog}
    </>
  );
}

/** On only once the device has recognised its owner; off without a question. */
function useUnlock() {
  const [isOn, setOn] = useState(isUnlockOn);
  const { offerUnlock, offer } = useBiometricOffer(OFFER_TEXTS);

  async function switchUnlock(wanted: boolean) {
    if (wanted) return setOn((await offerUnlock({ isAskedFor: true })) === 'enabled');
    saveToStorage(LOCAL_STORAGE_DATA_KEY.IS_BIOMETRIC_ENABLE, '');
    setOn(false);
  }
  return [isOn, switchUnlock, offer] as const;
}

/** A code by e-mail stands in for the old password. */
function usePasswordChange() {
  const { email } = useSelector(userSelector);
  const { dialog, showRefusal } = useErrorDialog();
  const [sendCode, isSending] = useCodeByMail(showRefusal);
  const changePassword = () => {
    if (!isSending) sendCode(email);
  };
  return [changePassword, isSending, dialog] as const;
}
