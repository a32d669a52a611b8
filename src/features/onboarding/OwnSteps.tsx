import type { Baby } from '@contract/babies';
import { ACCESS_TYPE, RELATION, type Relation } from '@contract/codes';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Touch } from '@/components/buttons/Touch';
import { useStack } from '@/components/navigation';
import { Onward } from '@/components/pictures/Icon';
import { CustomText, type } from '@/components/words/CustomText';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { userSelector } from '@/foundation/app/selectors';
import { localize } from '@/foundation/texts';
import { RfH, RfW, surface } from '@/foundation/theme';
import { AnotherEmail } from './AnotherEmail';
import { useAnswersSoFar, useKeptAnswers } from './answers';
import { OwnPhoto } from './OwnPhoto';
import { PersonForm, RELATIONS } from './PersonForm';
import { ReferalCodeComponent } from './ReferalCodeComponent';
import { Steps, useSettled } from './Steps';
import { type Person, usePersonForm } from './usePersonForm';
import { useReferralCode } from './useReferralCode';
import { useStart } from './useStart';

const [ROLE, PERSON, PHOTO] = [0, 1, 2];

interface Answers {
  person: Person;
  at: number;
  isOnePage: boolean;
}

/** The questions about the user, once there is a baby. */
export function OwnSteps({ baby }: { baby: Baby }) {
  const navigation = useStack();
  const user = useSelector(userSelector);
  const before = useAnswersSoFar<Answers>('own');
  const isInvited = baby.accessType !== ACCESS_TYPE.PRIMARY;
  /** Whoever invited them has said what they are to the baby. The way back corrects it. */
  const invitedAs = isInvited ? RELATIONS.find((one) => one === baby.relation) : undefined;
  const form = usePersonForm({ ...user, ...(invitedAs && { relation: invitedAs }), ...before.person });
  const referral = useReferralCode();
  const [at, setAt] = useState(before.at ?? (invitedAs ? PERSON : ROLE));
  const isSettled = useSettled(at);
  const [isOnePage, setOnePage] = useState(before.isOnePage ?? false);
  const { start, isStarting, dialog } = useStart(baby, (sentence) => {
    setAt(PERSON);
    form.refuse('email', sentence);
  });
  const [isUploading, setUploading] = useState(false);
  useKeptAnswers('own', { person: form.person, at, isOnePage } satisfies Answers);

  useEffect(() => {
    // The account knows the rest already.
    if (at === PERSON && !form.values.phone) form.focus('phone');
  }, [at]);

  function finish() {
    if (!referral.mayGoOn) return setAt(PERSON);
    if (!form.submit()) return setAt(form.values.relation ? PERSON : ROLE);
    const { relation, firstName, gender, email } = form.values;
    start({ relation, name: firstName.trim(), gender, email, phoneNumber: form.phoneNumber }, referral.applied);
  }

  function skip() {
    trackEvent(AnalyticsEvents.onboarding.skip_pressed, { value: 'care-giver-intro' });
    setOnePage(true);
  }

  const startButton = {
    title: localize('onBoarding.startTracking'),
    onPress: finish,
    loader: isStarting,
    disabled: isUploading || !referral.mayGoOn,
  };
  if (isOnePage) {
    return (
      <Steps
        progress={[1, 1]}
        title={localize('onBoarding.aboutYou')}
        onBack={() => setOnePage(false)}
        button={startButton}
        below={<AnotherEmail />}
      >
        <OwnPhoto onBusy={setUploading} />
        <PersonForm form={form} />
        <ReferalCodeComponent referral={referral} />
        {dialog}
      </Steps>
    );
  }

  const babyName = baby.firstName;
  const frame = { progress: [1, (at + 1) / 3] as const, onSkip: skip, isSettled };
  if (at === ROLE) {
    const isCaregiver = baby.accessType === ACCESS_TYPE.CAREGIVER;
    const relations = RELATIONS.filter((one) => isCaregiver || one !== RELATION.CAREGIVER);
    const correct = () => navigation.navigate('NewBaby', { updateData: baby });
    return (
      <Steps
        {...frame}
        title={localize('onBoarding.howAreYouRelatedToBaby', { babyName })}
        onBack={checkPrimaryOrGuardian(baby) ? correct : undefined}
        isLow
      >
        {relations.map((relation) => (
          <RelationRow
            key={relation}
            relation={relation}
            onPress={() => {
              form.setRelation(relation);
              setAt(PERSON);
            }}
          />
        ))}
      </Steps>
    );
  }
  if (at === PERSON) {
    return (
      <Steps
        {...frame}
        title={localize('onBoarding.almostDoneTellMeSomethingAboutYourSelf')}
        onBack={() => setAt(ROLE)}
        button={{
          title: localize('common.next'),
          onPress: () => form.submit() && setAt(PHOTO),
          disabled: !referral.mayGoOn,
        }}
      >
        <PersonForm form={form} hasRelation={false} />
        <ReferalCodeComponent referral={referral} />
      </Steps>
    );
  }
  const relation = localize(`baby.relation.${form.values.relation}`).toLowerCase();
  return (
    <Steps
      {...frame}
      title={localize('onBoarding.whatDoesBabysRelationLookLike', { babyName, relation })}
      onBack={() => setAt(PERSON)}
      button={startButton}
      isLow
    >
      <OwnPhoto onBusy={setUploading} />
      {dialog}
    </Steps>
  );
}

const RelationRow = ({ relation, onPress }: { relation: Relation; onPress: () => void }) => (
  <Touch onPress={onPress} style={styles.relation}>
    <CustomText {...type.section}>{localize(`baby.relation.${relation}`)}</CustomText>
    <Onward />
  </Touch>
);

const styles = StyleSheet.create({
  relation: {
    ...surface,
    minHeight: RfH(76),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: RfW(20),
  },
});
