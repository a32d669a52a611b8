import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, type View } from 'react-native';
import { localize } from '@/foundation/texts';
import { RfH, RfW, tones } from '@/foundation/theme';
import { captureView } from '@/platform/capture';
import { Captured } from '@/platform/capture/Captured';
import { Footer, RoundedButton } from '../buttons/RoundedButton';
import { Sheet, type SheetProps } from './Sheet';
import { useSharing } from './useSharing';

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
  const [send, isBusy] = useSharing(async () => ({
    title: subject,
    message,
    url: await (file ? file() : captureView(card, 0.9)),
  }));
  return (
    <>
      <ScrollView style={styles.stage} contentContainerStyle={styles.middle}>
        <Captured ref={card}>{children}</Captured>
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
