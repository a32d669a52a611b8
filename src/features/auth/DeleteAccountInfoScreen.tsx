import type { User } from '@contract/account';
import { NOTES_LENGTH } from '@contract/codes';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { useErrorDialog } from '@/components/dialogs/useErrorDialog';
import { CustomTextInput } from '@/components/entries/CustomTextInput';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useParams, useStack } from '@/components/navigation';
import { CustomImage } from '@/components/pictures/CustomImage';
import { Icon } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { deleteUser } from '@/foundation/app/calls';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { showToast } from '@/foundation/toast';
import { endSession } from './calls';

const PAUSE = 2000;
const CONSEQUENCES = ['auth.deleteAuthenticationData', 'auth.removeAllAssociatedData', 'auth.logoutOfAnySessions'];

function registeredWith({ googleId, appleId }: Partial<User>) {
  if (googleId && appleId) return localize('auth.registeredWithGoogleAndApple');
  const loginType = googleId ? 'auth.google' : appleId ? 'auth.apple' : 'auth.email';
  return localize('auth.registeredWithType', { loginType: localize(loginType) });
}

export default function DeleteAccountInfoScreen() {
  const { accountInfo = {} as Partial<User>, token: proof = '' } = useParams<'DeleteAccountInfo'>();
  const [reason, setReason] = useState('');
  const [isDeleting, setDeleting] = useState(false);
  const [remove] = useCall(deleteUser, { quiet: true });
  const { dialog, showRefusal } = useErrorDialog();
  const navigation = useStack();

  const proveAgain = () => navigation.replace('AuthoriseLogin');
  useEffect(() => {
    if (proof) return () => endSession(proof);
    proveAgain(); // opened by its address: nobody has proved anything
  }, []);

  async function deleteAccount() {
    setDeleting(true);
    await new Promise((done) => setTimeout(done, PAUSE));
    const deleted = await remove({ proof, reasonForDelete: reason });
    // The signed-out screens take over.
    if (deleted.ok) return showToast({ text1: localize('auth.accountIsDeleted') });
    setDeleting(false);
    if (deleted.error?.status === 401 || deleted.error?.status === 403) return proveAgain(); // it has taken too long
    showRefusal(deleted, deleteAccount);
  }

  return (
    <Screen
      header={<CustomHeader titleText={localize('auth.deleteYourAccount')} />}
      footer={
        <RoundedButton
          title={localize('profile.deleteAccount')}
          loader={isDeleting}
          onPress={deleteAccount}
          style={{ backgroundColor: colors.red }}
        />
      }
    >
      <Card style={styles.account}>
        <View style={styles.row}>
          <CustomText {...type.quiet}>{localize('auth.fullName')}</CustomText>
          <CustomText {...type.value} style={styles.name}>
            {accountInfo.displayName || '-'}
          </CustomText>
        </View>
        <View style={styles.line} />
        <View style={styles.row}>
          {accountInfo.googleId && <CustomImage image={images.google} width={24} />}
          {accountInfo.appleId && <CustomImage image={images.apple} width={24} />}
          <View style={{ flex: 1 }}>
            <CustomText {...type.quiet}>{registeredWith(accountInfo)}</CustomText>
            {accountInfo.email && <CustomText {...type.value}>{accountInfo.email}</CustomText>}
          </View>
        </View>
      </Card>
      <Card style={styles.account}>
        <View style={styles.row}>
          <Icon name="trash" size={20} color={tones.danger} />
          <CustomText {...type.value} color={tones.danger} style={{ flex: 1 }}>
            {localize('auth.deletingYourAccountWill')}
          </CustomText>
        </View>
        {CONSEQUENCES.map((key) => (
          <View key={key} style={[styles.row, { alignItems: 'flex-start' }]}>
            <View style={styles.dot} />
            <CustomText {...type.body} style={{ flex: 1 }}>
              {localize(key)}
            </CustomText>
          </View>
        ))}
      </Card>
      <CustomTextInput
        label={localize('auth.reasonForDelete')}
        hint={localize('auth.reasonIsKept')}
        value={reason}
        onChangeText={setReason}
        maxLength={NOTES_LENGTH}
        multiline
        numberOfLines={3}
      />
      {dialog}
    </Screen>
  );
}

const styles = StyleSheet.create({
  account: { gap: RfH(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: RfW(10) },
  name: { flex: 1, textAlign: 'right' },
  line: { height: 1, backgroundColor: tones.separator },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: tones.danger, marginTop: RfH(7), marginHorizontal: 7 },
});
