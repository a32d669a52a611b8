import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import { images } from '@/assets/images';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { CustomDropDown } from '@/components/choices/CustomDropDown';
import { ActivityCommonSuccessModal } from '@/components/dialogs/ActivityCommonSuccessModal';
import { ActivitySuccessPromptModal } from '@/components/dialogs/ActivitySuccessPromptModal';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { CustomBottomSheet } from '@/components/dialogs/CustomBottomSheet';
import { CustomCommonModal } from '@/components/dialogs/CustomCommonModal';
import { CustomConfirmationAlert } from '@/components/dialogs/CustomConfirmationAlert';
import { CustomConfirmationModal } from '@/components/dialogs/CustomConfirmationModal';
import { CustomInfoModel } from '@/components/dialogs/CustomInfoModel';
import { CustomUniversalModal } from '@/components/dialogs/CustomUniversalModal';
import { ImageWithCTAModal } from '@/components/dialogs/ImageWithCTAModal';
import { PermissionDialog } from '@/components/dialogs/PermissionDialog';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { permissionTypeList } from '@/foundation/config';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { Specimen, say } from '../Specimen';

const SIDES = ['left', 'right', 'both'].map((value) => ({ value, title: value }));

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
  ActivitySuccessPromptModal: ({ open, close }) => (
    <ActivitySuccessPromptModal
      show={open}
      onClose={close}
      title={say('Vaccination saved', 'टीका सेव हो गया')}
      subTitle={say('Hepatitis B, first dose', 'हेपेटाइटिस बी, पहली खुराक')}
      babyDetails={{ firstName: 'Mia' }}
      selectedCondition="completed"
      buttonTitle={localize('common.yes')}
      onPress={close}
      onClick={close}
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
  CustomConfirmationAlert: ({ open, close }) => (
    <CustomConfirmationAlert
      visible={open}
      image={images.memories}
      mainTitle={say('Delete this memory?', 'क्या यह याद हटा दें?')}
      subtitle={say('Photos and text will be gone for the whole family.', 'फ़ोटो और शब्द पूरे परिवार के लिए हट जाएँगे।')}
      confirmButtonText={localize('common.yes')}
      cancelButtonText={localize('common.no')}
      onPress={close}
      close={close}
    />
  ),
  CustomConfirmationModal: ({ open, close }) => (
    <CustomConfirmationModal show={open} onClose={close} onPressButtonOne={close} onPressButtonTwo={close} />
  ),
  CustomInfoModel: ({ open, close }) => (
    <CustomInfoModel
      show={open}
      onClose={close}
      title={say('Mia is allergic to peanuts', 'मिया को मूँगफली से एलर्जी है')}
      subTitle={say('This meal contains them.', 'इस खाने में मूँगफली है।')}
      message={say('Log it all the same?', 'फिर भी दर्ज करें?')}
      buttonTitle={localize('common.continue')}
      onPress={close}
      showCloseButton
    />
  ),
  PermissionDialog: ({ open, close }) => (
    <PermissionDialog
      isPermissionModalVisible={open}
      permissionType={permissionTypeList.camera}
      onRequestClose={close}
    />
  ),
  CustomCommonModal: ({ open, close }) => (
    <CustomCommonModal modalVisible={open} closeModal={close} headerText={say('Fever in babies', 'शिशुओं में बुख़ार')}>
      <CustomRenderHtml
        source={say(
          '<p>Call at once when a baby under 3 months has 38 °C or more.</p>',
          '<p>अगर 3 महीने से छोटे शिशु को 38 °C या ज़्यादा बुख़ार हो, तो तुरंत डॉक्टर को फ़ोन करें।</p>',
        )}
      />
    </CustomCommonModal>
  ),
  CustomBottomSheet: ({ open, close }) => (
    <CustomBottomSheet isVisible={open} onRequestClose={close} title={say('Filters', 'फ़िल्टर')} isAbleToOutsideClose>
      <View style={{ padding: RfW(18) }}>
        <CustomText {...type.body}>{say('Whatever the caller needs.', 'यहाँ कुछ भी आ सकता है।')}</CustomText>
      </View>
    </CustomBottomSheet>
  ),
  CustomUniversalModal: ({ open, close }) => (
    <CustomUniversalModal show={open} onClose={close} title={say('Which side?', 'कौन सी तरफ़?')}>
      <View style={{ padding: RfW(18), gap: RfH(10) }}>
        <RoundedButton title={say('Left', 'बाईं')} look="outline" onPress={close} />
        <RoundedButton title={say('Right', 'दाईं')} look="outline" onPress={close} />
      </View>
    </CustomUniversalModal>
  ),
  CustomDropDown: ({ open, close }) => <CustomDropDown data={SIDES} visible={open} onClose={close} />,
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
