import { createContext, type PropsWithChildren, use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { CloseButton, Sheet } from '@/components/dialogs/Sheet';
import { CustomImage, type ImageValue } from '@/components/pictures/CustomImage';
import { CustomText, type } from '@/components/words/CustomText';
import { RfH, RfW } from '@/foundation/theme';

interface Content {
  image?: ImageValue;
  headerText?: string;
  containText?: string;
  footerText?: string;
}

const nothing = (_value?: any) => {};

export const NotificationModalContext = createContext({
  showNotification: false as boolean | null,
  notificationData: {} as Content,
  /** The notification of this device that started the app, until the home screen has answered it. */
  localNotificationData: {} as { id?: string },
  onCloseNotification: nothing as () => void,
  setShowNotification: nothing as (show: boolean) => void,
  setNotificationData: nothing as (data: Content) => void,
  setLocalNotificationData: nothing as (data: { id?: string }) => void,
});

export function NotificationModalState({ children }: PropsWithChildren) {
  const [showNotification, setShowNotification] = useState<boolean | null>(null);
  const [notificationData, setNotificationData] = useState<Content>({});
  const [localNotificationData, setLocalNotificationData] = useState<{ id?: string }>({});
  const value = {
    showNotification,
    setShowNotification,
    onCloseNotification: () => setShowNotification(!showNotification),
    notificationData,
    setNotificationData,
    localNotificationData,
    setLocalNotificationData,
  };
  return <NotificationModalContext value={value}>{children}</NotificationModalContext>;
}

/** A card at the foot of any screen. */
export function CustomNotificationModal() {
  const { showNotification, notificationData, onCloseNotification } = use(NotificationModalContext);
  const { image, headerText, containText, footerText } = notificationData;
  return (
    <Sheet
      visible={showNotification === true}
      onClose={onCloseNotification}
      closes={{ outside: false }}
      label={headerText}
    >
      <View style={styles.row}>
        <CustomImage image={image ?? images.notificationDefault} width={RfW(88)} fit="cover" />
        <View style={styles.words}>
          {!!headerText && <CustomText {...type.section}>{headerText}</CustomText>}
          {!!containText && <CustomText {...type.body}>{containText}</CustomText>}
          {!!footerText && <CustomText {...type.value}>{footerText}</CustomText>}
        </View>
        <CloseButton onPress={onCloseNotification} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: RfW(14), paddingTop: RfH(16) },
  words: { flex: 1, gap: RfH(4) },
});
