import { type ComponentType, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { images } from '@/assets/images';
import { AccordianListView } from '@/components/AccordianListView';
import { ActivityCommonSuccessModal } from '@/components/ActivityCommonSuccessModal';
import { ActivityPlaceholder } from '@/components/ActivityPlaceholder';
import { ActivitySuccessPromptModal } from '@/components/ActivitySuccessPromptModal';
import { BabyLottieLoader } from '@/components/BabyLottieLoader';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { CircleIconBox } from '@/components/CircleIconBox';
import { ConfirmationModal } from '@/components/ConfirmationModal';
import { CustomBottomSheet } from '@/components/CustomBottomSheet';
import { CustomButton } from '@/components/CustomButton';
import { CustomCommonModal } from '@/components/CustomCommonModal';
import { CustomConfirmationAlert } from '@/components/CustomConfirmationAlert';
import { CustomConfirmationModal } from '@/components/CustomConfirmationModal';
import { CustomDropDown } from '@/components/CustomDropDown';
import { CustomHeader } from '@/components/CustomHeader';
import { CustomImage } from '@/components/CustomImage';
import { CustomImageBackground } from '@/components/CustomImageBackground';
import { CustomInfoModel } from '@/components/CustomInfoModel';
import { CustomInitialLetterComponent } from '@/components/CustomInitialLetterComponent';
import { CustomRenderHtml } from '@/components/CustomRenderHtml';
import { CustomText, type } from '@/components/CustomText';
import { CustomTitleContainer } from '@/components/CustomTitleContainer';
import { CustomUniversalModal } from '@/components/CustomUniversalModal';
import { catchError } from '@/components/catchError';
import { FloatingActionButton } from '@/components/FloatingActionButton';
import { IconWrapper } from '@/components/IconWrapper';
import { ImageWithCTAModal } from '@/components/ImageWithCTAModal';
import { InPlaceLoader } from '@/components/InPlaceLoader';
import { ListViewSkeleton } from '@/components/ListViewSkeleton';
import { Loader } from '@/components/Loader';
import { PermissionDialog } from '@/components/PermissionDialog';
import { PrimaryButton } from '@/components/PrimaryButton';
import { PrimaryButtonOutLined } from '@/components/PrimaryButtonOutLined';
import { RemoteImage } from '@/components/RemoteImage';
import { RoundedButton } from '@/components/RoundedButton';
import { ScreenTitleHeading } from '@/components/ScreenTitleHeading';
import { ShadowBox } from '@/components/ShadowBox';
import { ShadowWrapperContainer } from '@/components/ShadowWrapperContainer';
import { TabBar } from '@/components/TabBar';
import { TimeLineSkeleton } from '@/components/TimeLineSkeleton';
import { Icon } from '@/components/VectorIcon';
import { VirtualizedList } from '@/components/VirtualizedList';
import { WrapperContainer } from '@/components/WrapperContainer';
import { permissionTypeList } from '@/foundation/config';
import { alertBox } from '@/foundation/helpers';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { Specimen } from '../Specimen';

const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: RfW(12), alignItems: 'center' }}>{children}</View>
);

const HTML = `<h2>When to call the doctor</h2>
<p>Call <strong>at once</strong> when a baby under 3&nbsp;months has <em>38&nbsp;°C or more</em>.</p>
<ul><li>Light clothes, a cool room</li><li>Small drinks, <u>often</u></li></ul>
<ol><li>Measure</li><li>Write it down</li></ol>
<blockquote>Trust your instinct.</blockquote>
<table><tr><th>Age</th><th>Fever</th></tr><tr><td>0 to 3 months</td><td>38 °C</td></tr></table>
<p>More at <a href="https://example.org">example.org</a>.<script>document.title = 'broken'</script></p>`;

const MENU = [
  { title: 'Edit', line: 'pencil' as const, onPress: () => {} },
  { title: 'Questions and answers', line: 'help' as const, isOpenFaqPage: true },
  { title: 'Delete', line: 'trash' as const, color: colors.red, onPress: () => {} },
];

const Broken = catchError(function Broken(): ReactNode {
  throw new Error('Shown on purpose');
});

const TABS = ['Day', 'Week', 'Month', 'Interval', 'All time', 'Photos'].map((title, at) => ({ id: at + 1, title }));

type Overlay = ComponentType<{ open: boolean; close: () => void }>;
const OVERLAYS: Record<string, Overlay> = {
  ActivityCommonSuccessModal: ({ open, close }) => (
    <ActivityCommonSuccessModal
      show={open}
      onClose={close}
      title="sleep saved"
      subTitle="1 hr 24 min for Mia. Sweet dreams."
      buttonTitle={localize('common.continue')}
      onPress={close}
    />
  ),
  'ActivityCommonSuccessModal, isError': ({ open, close }) => (
    <ActivityCommonSuccessModal
      show={open}
      onClose={close}
      isError
      title="This overlaps another sleep"
      subTitle="From 8:10 to 9:20 AM Mia was already asleep."
      buttonTitle={localize('common.okay')}
      onPress={close}
    />
  ),
  'ActivityCommonSuccessModal, party': ({ open, close }) => (
    <ActivityCommonSuccessModal
      show={open}
      onClose={close}
      backgroundAnimatedLottie
      title="First steps!"
      buttonTitle={localize('common.continue')}
      onPress={close}
    />
  ),
  ActivitySuccessPromptModal: ({ open, close }) => (
    <ActivitySuccessPromptModal
      show={open}
      onClose={close}
      title="Vaccination saved"
      subTitle="Hepatitis B, first dose"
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
      modalText="Leave this page? What you entered will be lost."
      buttonTextNo="Stay"
      buttonTextYes="Leave"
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
      mainTitle="Delete this memory?"
      subtitle="Photos and text will be gone for the whole family."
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
      title="Mia is allergic to peanuts"
      subTitle="This meal contains them."
      message="Log it all the same?"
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
    <CustomCommonModal modalVisible={open} closeModal={close} headerText="Fever in babies">
      <CustomRenderHtml source={HTML} />
    </CustomCommonModal>
  ),
  CustomBottomSheet: ({ open, close }) => (
    <CustomBottomSheet isVisible={open} onRequestClose={close} title="Filters" isAbleToOutsideClose>
      <View style={{ padding: RfW(18) }}>
        <CustomText {...type.body}>Whatever the caller needs.</CustomText>
      </View>
    </CustomBottomSheet>
  ),
  CustomUniversalModal: ({ open, close }) => (
    <CustomUniversalModal show={open} onClose={close} title="Which side?">
      <View style={{ padding: RfW(18), gap: RfH(10) }}>
        <Button title="Left" look="outline" onPress={close} />
        <Button title="Right" look="outline" onPress={close} />
      </View>
    </CustomUniversalModal>
  ),
  CustomDropDown: ({ open, close }) => (
    <CustomDropDown data={TABS.map((tab) => ({ ...tab, value: tab.id }))} visible={open} onClose={close} />
  ),
  ImageWithCTAModal: ({ open, close }) => (
    <ImageWithCTAModal
      isModalVisible={open}
      onRequestClose={close}
      isShowCrossIcon
      primaryButtonTitle="Share"
      isShareOption
    />
  ),
  alertBox: ({ open, close }) => {
    if (!open) return null;
    close();
    alertBox('Switch sleep on?', 'Sleep is not among the activities of Mia.', {
      positiveText: 'Switch on',
      middleText: 'Later',
      negativeText: 'Never',
      cancelable: true,
    });
    return null;
  },
};

function Overlays() {
  const [open, setOpen] = useState('');
  return (
    <View style={{ gap: RfH(8) }}>
      {Object.entries(OVERLAYS).map(([name, Overlay]) => (
        <View key={name}>
          <Button look="outline" title={name} onPress={() => setOpen(name)} />
          <Overlay open={open === name} close={() => setOpen('')} />
        </View>
      ))}
    </View>
  );
}

function Tabs({ count }: { count: number }) {
  const [tab, setTab] = useState<number>(1);
  return <TabBar tabList={TABS.slice(0, count)} selectedTab={tab} onPress={setTab} />;
}

export default function Base() {
  return (
    <>
      <Specimen name="CustomText">
        {Object.entries(type).map(([name, kind]) => (
          <CustomText key={name} {...kind}>
            {`${name}: ${localize('common.frequentlyAskedQuestions')}`}
          </CustomText>
        ))}
        <CustomText loading />
      </Specimen>
      <Specimen name="CustomHeader">
        <CustomHeader titleText="Sleep" isRightButtonVisible dataForMoreOption={MENU} />
        <CustomHeader titleText="Notifications" isRightButtonVisible rightText="Clear all" />
        <CustomHeader titleText="A long title that needs a second line to be read" isRightButtonVisible />
      </Specimen>
      <Specimen name="Button, PrimaryButton, PrimaryButtonOutLined, CustomButton, RoundedButton">
        <Button title={localize('common.continue')} />
        <Button title={localize('common.continue')} loader />
        <Button title={localize('common.continue')} disabled />
        <Button title="Outline" look="outline" />
        <Button title="Text" look="text" />
        <Button title="Delete record" look="danger" />
        <PrimaryButton title="With an icon" leftIcon="email-outline" />
        <PrimaryButton title="Outlined" transparent />
        <PrimaryButtonOutLined title="Add another" />
        <CustomButton title="Later" style={{ backgroundColor: colors.dusk }} />
        <RoundedButton
          title={localize('common.continue')}
          leftSideButton={<Button look="text" title={localize('common.cancel')} />}
        />
      </Specimen>
      <Specimen name="Icon of VectorIcon">
        <Row>
          <Icon iconFamily="Ionicons" name="search-sharp" />
          <Icon iconFamily="MaterialCommunityIcons" name="trash-can-outline" />
          <Icon iconFamily="MaterialCommunityIcons" name="baby-bottle-outline" />
          <Icon iconFamily="FontAwesome5" name="chevron-left" />
          <Icon iconFamily="Octicons" name="rocket" />
        </Row>
      </Specimen>
      <Specimen name="CustomImage, CustomInitialLetterComponent, RemoteImage, IconWrapper, CustomImageBackground">
        <Row>
          <CustomImage image={images.feeding_image ?? images['activity-sleep']} />
          <CustomImage />
          <CustomImage image="http://localhost:1/no.jpg" initialText="Mia" />
          <CustomInitialLetterComponent firstName="Ana" lastName="Roy" />
          <RemoteImage uri={images['activity-feeding']} desiredWidth={80} />
          <IconWrapper
            iconImage={images.cameraIcon}
            iconWidth={32}
            iconHeight={32}
            label="Camera"
            submitFunction={() => {}}
          />
        </Row>
        <CustomImageBackground image={images.happy_birthday} imageWidth={RfW(200)} imageHeight={120}>
          <CustomText {...type.section}>Over a picture</CustomText>
        </CustomImageBackground>
      </Specimen>
      <Specimen name="TabBar">
        <Tabs count={2} />
        <Tabs count={4} />
        <Tabs count={6} />
      </Specimen>
      <Specimen name="ScreenTitleHeading, CustomTitleContainer">
        <ScreenTitleHeading title="Create your account" description="It takes a minute. You can add your baby next." />
        <CustomTitleContainer title="Doctor" rightText="Change">
          <CustomText {...type.body}>Dr. Rao, City Clinic</CustomText>
        </CustomTitleContainer>
      </Specimen>
      <Specimen name="CircleIconBox">
        <View style={{ flexDirection: 'row' }}>
          <CircleIconBox data={{ title: 'Apple', image: images.apple }} />
          <CircleIconBox data={{ title: 'Chosen' }} badgeEnable />
          <CircleIconBox data={{ title: 'Allergic to it', image: images.ic_broccoli }} isAllergic />
          <CircleIconBox data={{ title: 'Loading' }} loading />
        </View>
      </Specimen>
      <Specimen name="ActivityPlaceholder">
        <Card>
          <ActivityPlaceholder
            renderCustomImageSection
            activityType="feeding"
            subType="bottle"
            titleText="No bottle yet"
            subTitleText="Log the first one and see how much Mia drinks."
          />
        </Card>
      </Specimen>
      <Specimen name="TimeLineSkeleton, ListViewSkeleton, Loader">
        <TimeLineSkeleton isLoading />
        <ListViewSkeleton loading isShowHeader listViewLength={2} containerStyle={{ marginHorizontal: 0 }} />
        <Loader />
      </Specimen>
      <Specimen name="BabyLottieLoader, InPlaceLoader">
        <BabyLottieLoader />
        <View style={{ height: 120 }}>
          <CustomText {...type.body}>Something that is being saved</CustomText>
          <InPlaceLoader isLoading />
        </View>
      </Specimen>
      <Specimen name="ShadowBox, ShadowWrapperContainer">
        <ShadowBox showControles>
          <CustomText {...type.value}>Add a baby</CustomText>
        </ShadowBox>
        <ShadowWrapperContainer>
          <CustomText {...type.body}>Type 1</CustomText>
        </ShadowWrapperContainer>
      </Specimen>
      <Specimen name="CustomRenderHtml">
        <CustomRenderHtml source={HTML} />
      </Specimen>
      <Specimen name="AccordianListView">
        <AccordianListView
          data={[
            { question: 'who sees the records?', answer: '<p>Only the people you invite.</p>' },
            { title: 'Can I use it without a connection?', content: '<p>Timers go on.</p>' },
          ]}
        />
      </Specimen>
      <Specimen name="Overlays">
        <Overlays />
      </Specimen>
      <Specimen name="catchError">
        <View style={{ height: 620 }}>
          <Broken />
        </View>
      </Specimen>
      <Specimen name="WrapperContainer, VirtualizedList, RoundedButton at the bottom">
        <View style={{ height: 260 }}>
          <WrapperContainer>
            <VirtualizedList contentContainerStyle={{ paddingBottom: RfH(90) }}>
              {TABS.map((tab) => (
                <CustomText key={tab.id} {...type.page}>
                  {tab.title}
                </CustomText>
              ))}
            </VirtualizedList>
            <RoundedButton bottom title={localize('common.continue')} />
          </WrapperContainer>
        </View>
      </Specimen>
      <Specimen name="FloatingActionButton">
        <View style={{ height: 90 }}>
          <FloatingActionButton />
          <FloatingActionButton placement="left" activityType="sleep" />
        </View>
      </Specimen>
    </>
  );
}
