import type { BabyAccess } from '@contract/access';
import type { Baby } from '@contract/babies';
import { ACCESS_TYPE, ERROR_CODE, RELATION } from '@contract/codes';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Toggle } from '@/components/choices/Toggle';
import { ResultCard } from '@/components/dialogs/ResultCard';
import { useRefusals } from '@/components/entries/useRefusals';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { Screen } from '@/components/layout/Screen';
import { useStack } from '@/components/navigation';
import { CustomText, type } from '@/components/words/CustomText';
import { BabyTag } from '@/features/babies/BabyTag';
import { useBaby } from '@/features/babies/useBaby';
import { updatedBabySelector } from '@/foundation/app/selectors';
import { useCall } from '@/foundation/store/useCall';
import { localize } from '@/foundation/texts';
import { RfH, RfW } from '@/foundation/theme';
import { useDraft } from '@/foundation/useDraft';
import { addCareGiveApiCall, updateCareGiveApiCall } from './calls';
import { Invitation } from './Invitation';
import { PersonForm } from './PersonForm';
import { type Person, usePersonForm } from './usePersonForm';

const { GUARDIAN, CAREGIVER } = ACCESS_TYPE;
type Draft = Person & { accessType: typeof GUARDIAN | typeof CAREGIVER };

/** Lets somebody else care for a baby, or changes what they may do. */
export function CaregiverScreen({ access, babyDetails }: { access?: BabyAccess; babyDetails?: Baby }) {
  const navigation = useStack();
  const updated = useSelector(updatedBabySelector);
  const baby = useBaby(babyDetails ?? updated);
  const draft = useDraft<Draft>(['caregiver', baby.id].join());
  const found = access ? undefined : draft.found;
  const known = access && { ...access.user, firstName: access.user.displayName, relation: access.relation };
  const form = usePersonForm(known ?? found?.values, !!access);
  const before = (access ?? found?.values)?.accessType;
  const [chosen, setGuardian] = useState(before ? before === GUARDIAN : undefined);
  const [isSent, setSent] = useState(found?.isSent ?? false);
  const [update, isUpdating] = useCall(updateCareGiveApiCall, { quiet: true });
  const [add, isAdding] = useCall(addCareGiveApiCall, { quiet: true });
  const [isUpdated, setUpdated] = useState(false);
  const [added, setAdded] = useState<BabyAccess>();
  const { dialog, showRefusal } = useRefusals(form, {
    [ERROR_CODE.SELF_NOT_ALLOWED]: ['email', 'onBoarding.selfEmail'],
    [ERROR_CODE.DUPLICATE_BABY_ACCESS]: ['email', 'onBoarding.caregiverAdded'],
  });

  const { relation } = form.values;
  /** Parents find it switched on: they decide about the baby's health as well. */
  const isGuardian = chosen ?? (!!relation && relation !== RELATION.CAREGIVER);
  const accessType = isGuardian ? GUARDIAN : CAREGIVER;
  useEffect(() => {
    if (!access && !added && Object.values(form.values).some(Boolean)) {
      draft.keep({ ...form.person, accessType }, isSent);
    }
  }, [form.values, accessType, isSent]);

  async function save() {
    if (!form.submit()) return;
    const { relation, firstName, email, gender } = form.values;
    const { phoneNumber } = form;
    const given = { relation, accessType };
    if (access) {
      const answer = await update({ accessId: access.id, data: { ...given, userDTO: { phoneNumber } } });
      if (answer.ok) setUpdated(true);
      else showRefusal(answer, save);
    } else {
      const userDTO = { name: firstName.trim(), email, gender, phoneNumber };
      setSent(true);
      const answer = await add({ data: { ...given, patientId: baby.id, userDTO, draftId: draft.id } });
      if (answer.ok) {
        draft.drop();
        setAdded(answer.data);
      } else {
        showRefusal(answer, save);
      }
    }
  }

  return (
    <Screen
      header={<CustomHeader titleText={localize(access ? 'onBoarding.editCaregiver' : 'onBoarding.addCaregiver')} />}
      footer={
        <RoundedButton
          title={access ? localize('common.update') : localize('onBoarding.giveAccess', { babyName: baby.firstName })}
          onPress={save}
          loader={isUpdating || isAdding}
          disabled={isUpdated || !!added}
        />
      }
    >
      <BabyTag baby={baby} />
      <PersonForm form={form} locked={access && { name: true, gender: true, phone: !!access.user.phoneNumber }} />
      <Card style={styles.guardian}>
        <View style={styles.words}>
          <CustomText {...type.value}>{localize('onBoarding.addAsAGuardian')}</CustomText>
          <CustomText {...type.caption}>{localize('onBoarding.addAsAGuardianDetails')}</CustomText>
        </View>
        <Toggle label={localize('onBoarding.addAsAGuardian')} value={isGuardian} onValueChange={setGuardian} />
      </Card>
      <ResultCard
        visible={isUpdated}
        onClose={navigation.goBack}
        badge="done"
        title={localize('success.caregiverUpdatedSuccessfully')}
        text={localize('success.yourCaregiverHasBeenUpdatedSuccessfully')}
        buttons={[{ title: localize('common.continue'), onPress: navigation.goBack }]}
      />
      <Invitation visible={!!added} access={added} baby={baby} onDone={navigation.goBack} />
      {dialog}
    </Screen>
  );
}

const styles = StyleSheet.create({
  guardian: { flexDirection: 'row', alignItems: 'center', gap: RfW(12) },
  words: { flex: 1, gap: RfH(4) },
});
