import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { MenuCard } from '@/components/layout/MenuCard';
import { Loader } from '@/components/waiting/Loader';
import { CustomText, type } from '@/components/words/CustomText';
import { DeleteAccountConfirmationModal } from '@/features/auth/DeleteAccountConfirmationModal';
import { userLogout } from '@/foundation/app/calls';
import { navigate } from '@/foundation/navigation';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';

/** Out for now, or for good. */
export function Leaving() {
  const [isDeleting, setDeleting] = useState(false);
  const [signOut, isSigningOut] = useCall(userLogout, { quiet: true });
  const close = () => setDeleting(false);
  function leaveFor(route: 'AuthoriseLogin' | 'HelpAndSupport') {
    close();
    navigate(route);
  }
  return (
    <>
      <MenuCard
        screen="profile"
        items={[
          {
            title: localize('profile.logout'),
            iconName: 'log-out',
            color: tones.danger,
            isHideRightIcon: true,
            rightImageComponent: isSigningOut && <Loader color={tones.danger} />,
            onPress: () => isSigningOut || signOut(),
          },
        ]}
      />
      <Touch onPress={() => setDeleting(true)} style={styles.delete}>
        <CustomText {...type.quiet}>{localize('profile.deleteAccount')}</CustomText>
      </Touch>
      <DeleteAccountConfirmationModal
        isVisible={isDeleting}
        onClose={close}
        onPressDeleteNow={() => leaveFor('AuthoriseLogin')}
        onPressContactTheWrenfold={() => leaveFor('HelpAndSupport')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  delete: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
});
