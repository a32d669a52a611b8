import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CallButton } from '@/components/buttons/CallButton';
import { IconButton } from '@/components/buttons/IconButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { Sheet } from '@/components/dialogs/Sheet';
import { useSharing } from '@/components/dialogs/useSharing';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { MenuCard } from '@/components/layout/MenuCard';
import { OutOfReach } from '@/components/layout/OutOfReach';
import { Screen } from '@/components/layout/Screen';
import { moveTo } from '@/components/motion';
import { useParams } from '@/components/navigation';
import { Icon } from '@/components/pictures/Icon';
import { catchError } from '@/components/waiting/catchError';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { Skeleton } from '@/components/waiting/Skeleton';
import { CustomText, type } from '@/components/words/CustomText';
import { CONFIG } from '@/foundation/config';
import { openExternalUrl } from '@/foundation/files';
import { phoneText } from '@/foundation/phone';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW } from '@/foundation/theme';
import { captureView } from '@/platform/capture';
import { Captured } from '@/platform/capture/Captured';
import { type CardPerson, isForEmergencies, isParent, useEmergencyInfo } from './emergencyInfo';
import { BackFace, ChildCard, FrontFace, type IdCardProps, two } from './IdCards';
import { useBaby } from './useBaby';

const EMERGENCY_CARD = 'baby.babyIdentificationCard.emergencyIDCard';
const CHILD_CARD = 'baby.babyIdentificationCard.identificationCard';

/** A card for emergencies that turns over, and two cards to share. */
export default catchError(function BabyIdentificationCardScreen() {
  const { updateData } = useParams<'BabyIdentificationCardScreen'>();
  const baby = useBaby(updateData);
  const { info, people, hasFailed, reload } = useEmergencyInfo(baby.id);
  const [shown, show] = useState<string>();
  const header = <CustomHeader titleText={localize('baby.babyIdentificationCards')} />;
  if (!info) {
    return (
      <Screen header={header}>
        {hasFailed ? <LoadFailed onRetry={reload} /> : <Skeleton bones={[{ height: RfW(230), borderRadius: 18 }]} />}
        <Numbers people={people} />
      </Screen>
    );
  }
  const card = { baby, info };
  return (
    <Screen header={header}>
      <TurningCard {...card} />
      <Touch role="link" onPress={() => openExternalUrl(CONFIG.BASE_WEB_URL)} style={styles.link}>
        <CustomText {...type.caption}>{localize('common.theWrenfold')}</CustomText>
      </Touch>
      <Numbers people={people} />
      <MenuCard
        items={[
          { title: localize(EMERGENCY_CARD), iconName: 'heart-pulse', onPress: () => show(EMERGENCY_CARD) },
          { title: localize(CHILD_CARD), iconName: 'id-card', onPress: () => show(CHILD_CARD) },
        ]}
      />
      <ShareSheet title={EMERGENCY_CARD} visible={shown === EMERGENCY_CARD} onClose={() => show(undefined)}>
        <FrontFace {...card} />
        <BackFace {...card} />
      </ShareSheet>
      <ShareSheet title={CHILD_CARD} visible={shown === CHILD_CARD} onClose={() => show(undefined)}>
        <ChildCard {...card} />
      </ShareSheet>
    </Screen>
  );
});

/** Those on the card, to press. */
const Numbers = ({ people }: { people: CardPerson[] }) =>
  [...two(people.filter(isParent)), ...two(people.filter(isForEmergencies))].map(
    ({ id, name, phoneNumber }) =>
      !!phoneNumber && (
        <CallButton key={id} name={name} phoneNumber={phoneNumber} title={`${name}, ${phoneText(phoneNumber)}`} />
      ),
  );

const TURN = 300;

function TurningCard(card: IdCardProps) {
  const [isTurned, setTurned] = useState(false);
  const [turned] = useState(() => new Animated.Value(0));
  useEffect(() => {
    moveTo(turned, isTurned ? 1 : 0, TURN).start();
  }, [isTurned]);

  const side = (from: string, to: string) => [
    styles.side,
    {
      transform: [
        { perspective: 1000 },
        { rotateY: turned.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) },
      ],
    },
  ];
  const turn = (
    <IconButton
      icon="repeat"
      label={localize('baby.turnCard')}
      onPress={() => setTurned(!isTurned)}
      size={18}
      color={colors.primary}
      circle={32}
      backgroundColor={colors.white}
    />
  );
  return (
    <View style={styles.sides}>
      <Animated.View style={side('0deg', '180deg')} pointerEvents={isTurned ? 'none' : 'auto'}>
        <OutOfReach when={isTurned} style={styles.face}>
          <FrontFace {...card} turn={turn} />
        </OutOfReach>
      </Animated.View>
      <Animated.View style={[side('180deg', '360deg'), styles.behind]} pointerEvents={isTurned ? 'auto' : 'none'}>
        <OutOfReach when={!isTurned} style={styles.face}>
          <BackFace {...card} turn={turn} />
        </OutOfReach>
      </Animated.View>
    </View>
  );
}

interface ShareSheetProps {
  title: string;
  visible: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** Shares what it shows, as one picture. */
function ShareSheet({ title, visible, onClose, children }: ShareSheetProps) {
  const captured = useRef<View>(null);
  const [send, isBusy] = useSharing(async () => ({
    title: localize('baby.babyIdentificationCard.shareCard'),
    url: await captureView(captured, 0.7),
  }));
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={localize(title)}
      footer={
        <RoundedButton
          title={localize('common.share')}
          left={<Icon name="share" size={20} color={colors.white} />}
          loader={isBusy}
          onPress={send}
          style={styles.share}
        />
      }
    >
      <Captured ref={captured} style={styles.captured}>
        {children}
      </Captured>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-end', minHeight: 44, justifyContent: 'center' },
  // Beside each other, and drawn one behind the other: both are as high as the higher one.
  sides: { flexDirection: 'row' },
  side: { width: '100%', flexShrink: 0, backfaceVisibility: 'hidden' },
  behind: { marginLeft: '-100%' },
  face: { flexGrow: 1 },
  captured: { gap: RfW(12), backgroundColor: colors.white },
  share: { marginHorizontal: RfW(16), marginVertical: RfH(12) },
});
