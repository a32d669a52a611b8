import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { publicPage } from '@/foundation/files';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';

interface SignUpAccountProps {
  text1?: string;
  text2?: string;
  onPress?: () => void;
  disabled?: boolean;
}

/** A question and its answer in one line that can be pressed. */
export const SignUpAccount = ({
  text1 = localize('auth.dontHaveAnAccount'),
  text2 = localize('auth.signUp'),
  onPress,
  disabled = false,
}: SignUpAccountProps) => (
  <Touch onPress={onPress} disabled={disabled} label={`${text1} ${text2}`} style={styles.line}>
    <CustomText {...type.quiet} fontSize={responsiveFontSize(15)} style={styles.center}>
      {text1}{' '}
      <CustomText
        fontSize={responsiveFontSize(15)}
        fontFamily={fonts.fontMedium}
        color={disabled ? tones.quiet : colors.primary}
      >
        {text2}
      </CustomText>
    </CustomText>
  </Touch>
);

/** What can be done about the sentence above it. */
export const NextStep = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touch onPress={onPress} style={styles.next}>
    <CustomText {...type.link}>{title}</CustomText>
  </Touch>
);

/** What is agreed to by signing in, with both pages to read. */
export function TermsAndPrivacy() {
  const navigation = useStack();
  const page = (name: string, path: string) => (
    <Touch
      role="link"
      style={styles.link}
      onPress={() => navigation.navigate('CommonWebView', { title: localize(name), uri: publicPage(path) })}
    >
      <CustomText {...type.caption} fontFamily={fonts.fontMedium} color={colors.primary}>
        {localize(name)}
      </CustomText>
    </Touch>
  );
  return (
    <View style={styles.terms}>
      <CustomText {...type.caption}>{localize('auth.bySigningUpYouAgreeToTheWrenfold')}</CustomText>
      {page('auth.termsAndConditions', '/terms-of-use')}
      <CustomText {...type.caption}>{localize('common.and')}</CustomText>
      {page('auth.privacyPolicy', '/privacy-policy')}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 44, justifyContent: 'center' },
  next: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start', marginVertical: RfH(-8) },
  // The sentence keeps its lines: the links reach over the room around it.
  link: { minWidth: 44, minHeight: 44, margin: -14, padding: 14, alignItems: 'center', justifyContent: 'center' },
  center: { textAlign: 'center' },
  terms: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: RfW(4),
    paddingVertical: RfH(14),
  },
});
