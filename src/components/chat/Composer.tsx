import { type ReactNode, useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { localize } from '@/foundation/texts';
import { colors, fonts, getColorWithOpacity, RfH, RfW, TYPED_SIZE, tones } from '@/foundation/theme';
import { letterSizeLeft } from '@/platform/letters';
import { IconButton } from '../buttons/IconButton';
import { Touch } from '../buttons/Touch';
import { Disc } from '../pictures/Disc';
import { Icon } from '../pictures/Icon';
import { CustomText } from '../words/CustomText';

interface ComposerProps {
  text: string;
  setText: (text: string) => void;
  /** To whom one writes; also its name. */
  placeholder: string;
  send: () => void;
  canSend: boolean;
  /** Where something else than words can be sent. */
  attach?: () => void;
  /** Above the field: what goes along. */
  children?: ReactNode;
}

/** Where a message is written. It grows with its text, up to five lines. */
export function Composer({ text, setText, placeholder, send, canSend, attach, children }: ComposerProps) {
  const field = useRef<TextInput>(null);
  function sendOff() {
    const isByKey = globalThis.document?.activeElement?.matches(':focus-visible');
    send();
    // The button can't be pressed now, and browsers take the focus from it. A finger needs none: it would open the keys.
    if (isByKey) field.current?.focus();
  }
  return (
    <View style={styles.box}>
      {children}
      <View style={styles.line}>
        {attach && (
          <IconButton
            icon="plus"
            label={localize('media.addFile')}
            onPress={attach}
            size={24}
            circle={40}
            color={colors.primary}
          />
        )}
        <View style={styles.field}>
          <CustomText aria-hidden style={[styles.text, styles.measure]}>{`${text || placeholder}\u200b`}</CustomText>
          <TextInput
            ref={field}
            value={text}
            onChangeText={setText}
            placeholder={placeholder}
            placeholderTextColor={tones.quiet}
            aria-label={placeholder}
            multiline
            underlineColorAndroid="transparent"
            selectionColor={colors.primary}
            style={[styles.text, { fontSize: TYPED_SIZE * letterSizeLeft }, StyleSheet.absoluteFill, styles.input]}
          />
        </View>
        <Touch label={localize('chat.send')} onPress={sendOff} disabled={!canSend} style={styles.send}>
          <Disc size={CIRCLE} color={canSend ? colors.primary : getColorWithOpacity(colors.primary, 0.35)}>
            <Icon name="arrow-up" size={22} color={colors.white} strokeWidth={2.4} />
          </Disc>
        </Touch>
      </View>
    </View>
  );
}

const CIRCLE = RfH(40);

const styles = StyleSheet.create({
  box: { gap: RfH(10), padding: RfH(4), borderRadius: RfH(26), backgroundColor: tones.trough },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: RfW(4) },
  field: { flex: 1, minHeight: 44, maxHeight: 6 * TYPED_SIZE * 1.3, overflow: 'hidden' },
  text: {
    fontFamily: fonts.fontRegular,
    fontSize: TYPED_SIZE,
    color: colors.secondary,
    paddingHorizontal: RfW(12),
    paddingVertical: (44 - TYPED_SIZE * 1.3) / 2,
  },
  // Gives the field its height: browsers let no text field grow by itself.
  measure: { opacity: 0 },
  input: { margin: 0, textAlignVertical: 'top', outlineWidth: 0 },
  send: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
