import type { ReactNode } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, fonts, RfH, RfW, responsiveFontSize, tones } from '@/foundation/theme';
import { RoundedButton } from '../buttons/RoundedButton';
import { ModalSheet, type ModalSheetProps } from '../dialogs/ModalSheet';
import { CustomText, type } from '../words/CustomText';

/** Takes one value. Its content starts afresh at every opening. */
export const EntrySheet = ({ children, ...sheet }: ModalSheetProps & { children: ReactNode }) => (
  <ModalSheet {...sheet}>
    <View style={styles.content}>{children}</View>
  </ModalSheet>
);

interface EntryFootProps {
  title?: string;
  error?: string;
  disabled?: boolean;
  onSave: () => void;
}

export const EntryFoot = ({ title = localize('common.save'), error, disabled, onSave }: EntryFootProps) => (
  <>
    {!!error && (
      <CustomText {...type.quiet} color={tones.danger} role="alert" style={styles.error}>
        {error}
      </CustomText>
    )}
    <RoundedButton title={title} disabled={disabled} onPress={onSave} />
  </>
);

interface AmountInputProps extends TextInputProps {
  /** Stands under the number. */
  unit?: string;
}

/** A number large enough to read without glasses. */
export const AmountInput = ({ unit = '', ...input }: AmountInputProps) => (
  <View style={styles.amount}>
    <TextInput
      inputMode="decimal"
      selectTextOnFocus
      placeholderTextColor={tones.quiet}
      selectionColor={colors.primary}
      underlineColorAndroid="transparent"
      autoComplete="off"
      aria-label={localize(unit)}
      {...input}
      style={styles.number}
    />
    {!!unit && <CustomText {...type.body}>{localize(unit)}</CustomText>}
  </View>
);

const styles = StyleSheet.create({
  content: { gap: RfH(18), paddingTop: RfH(6) },
  error: { textAlign: 'center' },
  amount: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: RfH(96),
    padding: RfW(12),
    borderRadius: RfH(16),
    backgroundColor: tones.tint,
  },
  number: {
    width: '100%',
    padding: 0,
    textAlign: 'center',
    fontFamily: fonts.fontSemibold,
    fontSize: responsiveFontSize(36),
    color: colors.secondary,
    fontVariant: ['tabular-nums'],
    outlineWidth: 0,
  },
});
