import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CustomText, type } from '@/components/CustomText';
import { MenuCard } from '@/components/MenuCard';
import { ResultCard } from '@/components/ResultCard';
import { Touch } from '@/components/Touch';
import { DeleteAccountConfirmationModal } from '@/features/auth/DeleteAccountConfirmationModal';
import { userLogout } from '@/foundation/app/routines';
import { navigate } from '@/foundation/navigation';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { tones } from '@/foundation/theme';

/** Out for now, or for good. */
export function Leaving() {
  const [asked, setAsked] = useState<'signOut' | 'delete'>();
  const [signOut, isSigningOut] = useCall(userLogout, { quiet: true });
  const close = () => setAsked(undefined);
  function leaveFor(route: string, params?: object) {
    close();
    navigate(route, params);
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
            onPress: () => setAsked('signOut'),
          },
        ]}
      />
      <Touch onPress={() => setAsked('delete')} style={styles.delete}>
        <CustomText {...type.quiet}>{localize('profile.deleteAccount')}</CustomText>
      </Touch>
      <ResultCard
        visible={asked === 'signOut'}
        onClose={close}
        badge="question"
        title={localize('profile.logoutQuestion')}
        text={localize('profile.logoutKeepsRecords')}
        buttons={[
          { title: localize('profile.logout'), loader: isSigningOut, onPress: () => signOut() },
          { title: localize('common.cancel'), disabled: isSigningOut, onPress: close },
        ]}
      />
      <DeleteAccountConfirmationModal
        isVisible={asked === 'delete'}
        onClose={close}
        onPressDeleteNow={() => leaveFor('AuthoriseLogin', { directionFrom: 'deleteAccountPopup' })}
        onPressContactTheWrenfold={() => leaveFor('HelpAndSupport')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  delete: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
});
