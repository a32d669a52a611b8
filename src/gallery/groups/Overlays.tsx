import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { ActivityCommonSuccessModal } from '@/components/dialogs/ActivityCommonSuccessModal';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { ImageWithCTAModal } from '@/components/dialogs/ImageWithCTAModal';
import { PermissionDialog } from '@/components/dialogs/PermissionDialog';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { permissionTypeList } from '@/foundation/config';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { Specimen, say } from '../Specimen';

type Overlay = ComponentType<{ open: boolean; close: () => void }>;
const OVERLAYS: Record<string, Overlay> = {
  ActivityCommonSuccessModal: ({ open, close }) => (
    <ActivityCommonSuccessModal
      show={open}
      onClose={close}
      title={say('sleep saved', 'नींद सेव हो गई')}
      subTitle={say('1 hr 24 min for Mia. Sweet dreams.', 'मिया 1 घंटा 24 मिनट सोई। मीठे सपने।')}
      buttonTitle={localize('common.continue')}
      onPress={close}
    />
  ),
  'ActivityCommonSuccessModal, isError': ({ open, close }) => (
    <ActivityCommonSuccessModal
      show={open}
      onClose={close}
      isError
      title={say('This overlaps another sleep', 'इस समय की नींद पहले से दर्ज है')}
      subTitle={say('From 8:10 to 9:20 AM Mia was already asleep.', 'सुबह 8:10 से 9:20 तक मिया पहले से सो रही थी।')}
      buttonTitle={localize('common.okay')}
      onPress={close}
    />
  ),
  'ActivityCommonSuccessModal, party': ({ open, close }) => (
    <ActivityCommonSuccessModal
      show={open}
      onClose={close}
      backgroundAnimatedLottie
      title={say('First steps!', 'पहले कदम!')}
      buttonTitle={localize('common.continue')}
      onPress={close}
    />
  ),
  ConfirmationModal: ({ open, close }) => (
    <ConfirmationModal
      confirmModal={open}
      modalText={say('Leave this page? What you entered will be lost.', 'क्या यह पेज छोड़ दें? आपने जो भरा है वह मिट जाएगा।')}
      buttonTextNo={say('Stay', 'यहीं रहें')}
      buttonTextYes={say('Leave', 'छोड़ें')}
      noButtonTransparent={false}
      yesButtonTransparent
      onPressNo={close}
      onPressYes={close}
    />
  ),
  'ResultCard, something to know': ({ open, close }) => (
    <ResultCard
      visible={open}
      onClose={close}
      badge="info"
      title={say('Mia is allergic to peanuts', 'मिया को मूँगफली से एलर्जी है')}
      text={say('This meal contains them. Log it all the same?', 'इस खाने में मूँगफली है। फिर भी दर्ज करें?')}
      buttons={[
        { title: say('Log the meal', 'खाना दर्ज करें'), onPress: close },
        { title: localize('common.close'), onPress: close },
      ]}
    />
  ),
  Sheet: ({ open, close }) => (
    <Sheet visible={open} onClose={close} title={say('Fever in babies', 'बच्चों में बुखार')}>
      <CustomRenderHtml
        source={say(
          '<p>Call at once when a baby under 3 months has 38 °C or more.</p>',
          '<p>अगर 3 महीने से छोटे बच्चे को 38 °C या ज़्यादा बुखार हो, तो तुरंत डॉक्टर को फ़ोन करें।</p>',
        )}
      />
    </Sheet>
  ),
  PermissionDialog: ({ open, close }) => (
    <PermissionDialog
      isPermissionModalVisible={open}
      permissionType={permissionTypeList.camera}
      onRequestClose={close}
    />
  ),
  ImageWithCTAModal: ({ open, close }) => (
    <ImageWithCTAModal
      isModalVisible={open}
      onRequestClose={close}
      isShowCrossIcon
      primaryButtonTitle={say('Share', 'शेयर करें')}
      isShareOption
    />
  ),
  alertBox: ({ open, close }) => {
    if (!open) return null;
    close();
    alertBox(
      say('Switch sleep on?', 'क्या नींद चालू करें?'),
      say('Sleep is not among the activities of Mia.', 'नींद मिया की गतिविधियों में नहीं है।'),
      {
        positiveText: say('Switch on', 'चालू करें'),
        middleText: say('Later', 'बाद में'),
        negativeText: say('Never', 'कभी नहीं'),
        cancelable: true,
      },
    );
    return null;
  },
};

export default function Overlays() {
  const [open, setOpen] = useState('');
  return (
    <Specimen name="Dialogs and sheets">
      {Object.entries(OVERLAYS).map(([name, Overlay]) => (
        <View key={name}>
          <RoundedButton look="outline" title={name} onPress={() => setOpen(name)} />
          <Overlay open={open === name} close={() => setOpen('')} />
        </View>
      ))}
    </Specimen>
  );
}
