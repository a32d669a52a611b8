import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { alertBox } from '@/foundation/helpers';
import { shareMessage } from '@/foundation/share';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { captureView } from '@/platform/capture';
import { Footer, RoundedButton } from '../buttons/RoundedButton';
import { Sheet, type SheetProps } from './Sheet';

interface SharedProps {
  /** What is drawn and sent, as it stands here. */
  children: ReactNode;
  /** What messengers put before the picture. */
  subject: string;
  message?: string;
  /** Goes in place of the picture: a film, as a data address. */
  file?: () => Promise<string | undefined>;
  /** What can still be changed. */
  action?: ReactNode;
}

/** Shows what is about to be sent as a picture, then hands it to the phone. */
export const ShareSheet = ({
  visible,
  onClose,
  title,
  ...shared
}: SharedProps & Pick<SheetProps, 'visible' | 'onClose' | 'title'>) => (
  <Sheet visible={visible} onClose={onClose} title={title} scrolls={false}>
    <Shared {...shared} />
  </Sheet>
);

function Shared({ children, subject, message, file, action }: SharedProps) {
  const card = useRef<View>(null);
  const [isBusy, setBusy] = useState(false);

  async function send() {
    setBusy(true);
    try {
      await shareMessage({ title: subject, message, url: file ? await file() : await captureView(card, 0.9) });
    } catch {
      alertBox(localize('common.couldNotShare'));
    }
    setBusy(false);
  }
  return (
    <>
      <ScrollView style={styles.stage} contentContainerStyle={styles.middle}>
        <View ref={card} collapsable={false}>
          {children}
        </View>
      </ScrollView>
      <Footer>
        {action}
        <RoundedButton title={localize('common.share')} loader={isBusy} onPress={send} />
      </Footer>
    </>
  );
}

const styles = StyleSheet.create({
  stage: {
    flexGrow: 0,
    flexShrink: 1,
    marginHorizontal: RfW(16),
    borderRadius: RfH(16),
    backgroundColor: tones.trough,
  },
  middle: { alignItems: 'center', paddingVertical: RfH(10) },
});
