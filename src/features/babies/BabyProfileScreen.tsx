import type { Baby } from '@contract/babies';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useToday } from '@/components/dates/useToday';
import { Card } from '@/components/layout/Card';
import { CustomHeader } from '@/components/layout/CustomHeader';
import { MenuCard } from '@/components/layout/MenuCard';
import type { MenuListProps } from '@/components/layout/MenuListComponent';
import { Screen } from '@/components/layout/Screen';
import { useParams } from '@/components/navigation';
import { Icon, type IconName } from '@/components/pictures/Icon';
import { Loader } from '@/components/waiting/Loader';
import { Gone } from '@/components/waiting/LoadFailed';
import { CustomText, type } from '@/components/words/CustomText';
import { askForRegion } from '@/features/activities/open';
import { checkisPrimaryOnly, checkPrimaryOrGuardian } from '@/foundation/activity';
import { babyListSelector, defaultUnitsSelector, updatedBabySelector } from '@/foundation/app/selectors';
import { genderList } from '@/foundation/config';
import { ageCalculator, birthOf, formatDate } from '@/foundation/dates';
import { getTranslationKeyByValue } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { localize } from '@/foundation/texts';
import { colors, RfH, RfW, tones } from '@/foundation/theme';
import { BabyProfileSelect } from './BabyProfileSelect';
import { useExport } from './exports';
import { measuredWhen, measuresOf } from './measures';
import { useBaby } from './useBaby';
import { useLeavingLog } from './useLeavingLog';

/** The baby that was opened, not always the current one. */
export default function BabyProfileScreen() {
  const { babyId } = useParams<'BabyProfile'>();
  const updated = useSelector(updatedBabySelector);
  const babies = useSelector(babyListSelector);
  const baby = useBaby(babyId ? { id: babyId } : updated);
  if (!babyId || !babies || baby.id === babyId) return <Profile baby={baby} />;
  return (
    <Screen header={<CustomHeader titleText={localize('onBoarding.babyDetails')} />}>
      <Gone />
    </Screen>
  );
}

function Profile({ baby }: { baby: Baby }) {
  const isManager = checkPrimaryOrGuardian(baby);
  const isPrimary = checkisPrimaryOnly(baby);
  const edit = () => navigate('NewBaby', { updateData: baby });
  const exports = useExportItems(baby);
  const leaving = useLeavingLog(baby);

  const item = (title: string, iconName: IconName, onPress: () => void): MenuListProps => ({
    title: localize(title),
    iconName,
    onPress,
  });
  const given = { babyDetails: baby };

  return (
    <Screen
      header={
        <CustomHeader
          titleText={localize('onBoarding.babyDetails')}
          rightIcon="pencil"
          rightLabel={localize('baby.editBabyProfile')}
          onPressRight={isPrimary ? edit : undefined}
        />
      }
    >
      <About baby={baby} />
      <MenuCard
        screen="baby-profile"
        items={[
          {
            ...item('baby.emergencyInformation', 'phone', () => navigate('EmergencyInformation', given)),
            category: localize('baby.whomToCall'),
          },
          ...(isPrimary
            ? [
                {
                  ...item('baby.familyCaregiver.familyAndCaregiver', 'users', () => navigate('FamilyCareGiver', given)),
                  category: localize('baby.manageFamilyAndCaregiverPermissions'),
                },
              ]
            : []),
        ]}
      />
      <MenuCard
        screen="baby-profile"
        title={localize('baby.babyProfileCaps')}
        items={[
          item('baby.parentInfo', 'user', () => navigate('ParentInfo', given)),
          item('baby.babyIdentificationCards', 'id-card', () =>
            navigate('BabyIdentificationCardScreen', { updateData: baby }),
          ),
          ...(isManager ? [item('baby.editBabyProfile', 'pencil', edit)] : []),
          item('baby.allergies', 'flower', () => navigate('Allergies', given)),
          item('baby.familyMedicalHistory', 'heart-pulse', () => navigate('MedicalRecord', given)),
        ]}
      />
      <MenuCard
        screen="baby-profile"
        title={localize('baby.settingsCap')}
        items={[
          item('baby.configureActivities', 'sliders', () => navigate('Tracking', given)),
          ...(isPrimary
            ? []
            : [{ title: leaving.title, iconName: 'log-out' as const, onPress: leaving.ask, isHideRightIcon: true }]),
        ]}
      />
      <MenuCard
        screen="baby-profile"
        title={localize('baby.exportCaps')}
        items={exports.map(({ title, icon, onPress, isBusy }) => ({
          ...item(title, icon, onPress),
          isHideRightIcon: isBusy,
          rightImageComponent: isBusy && <Loader />,
        }))}
      />
      {leaving.dialog}
    </Screen>
  );
}

/** The charts as documents. Which vaccines are due depends on the country, so that is asked for first. */
function useExportItems(baby: Baby) {
  const [openVaccinations, isVaccinationsBusy] = useExport('vaccination');
  const [openGrowth, isGrowthBusy] = useExport('growth');
  const [openTemperature, isTemperatureBusy] = useExport('temperature');
  const [openTeething, isTeethingBusy] = useExport('teething');

  function vaccinations() {
    if (baby.vaccinationRegion) return openVaccinations(baby);
    askForRegion(baby);
  }
  const item = (title: string, icon: IconName, onPress: () => void, isBusy: boolean) => ({
    title,
    icon,
    onPress,
    isBusy,
  });
  return [
    item('baby.vaccinationSchedule', 'syringe', vaccinations, isVaccinationsBusy),
    item('baby.growthChart', 'ruler', () => openGrowth(baby), isGrowthBusy),
    item('baby.temperatureChart', 'thermometer', () => openTemperature(baby), isTemperatureBusy),
    item('baby.teethingChart', 'smile', () => openTeething(baby), isTeethingBusy),
  ];
}

function About({ baby }: { baby: Baby }) {
  const today = useToday();
  const units = useSelector(defaultUnitsSelector);
  const { height, weight } = measuresOf(baby.growthDetails, units);
  const [heightDay, weightDay] = [measuredWhen(baby, 'height'), measuredWhen(baby, 'weight')];
  const isOneDay = !height || !weight || heightDay === weightDay;
  const gender = getTranslationKeyByValue(baby.gender, genderList);
  return (
    <Card style={styles.about}>
      <View style={styles.facts}>
        <CustomText {...type.page} numberOfLines={2} role="heading">
          {baby.firstName}
        </CustomText>
        <CustomText {...type.quiet} color={colors.primary}>
          {baby.dob && ageCalculator(birthOf(baby), today)}
        </CustomText>
        <Fact icon="gift" text={baby.dob && formatDate(birthOf(baby), 'D MMMM')} />
        <Fact icon="baby" text={gender && localize(gender)} />
        <Fact icon="ruler" text={isOneDay ? height : `${height}, ${heightDay}`} />
        <Fact icon="scale" text={isOneDay ? weight : `${weight}, ${weightDay}`} />
        {isOneDay && (height || weight) && <CustomText {...type.caption}>{height ? heightDay : weightDay}</CustomText>}
      </View>
      <BabyProfileSelect key={baby.id} baby={baby} size={RfH(122)} disable={!checkPrimaryOrGuardian(baby)} />
    </Card>
  );
}

const Fact = ({ icon, text }: { icon: IconName; text?: string }) =>
  !!text && (
    <View style={styles.fact}>
      <Icon name={icon} size={16} color={tones.quiet} />
      <CustomText {...type.quiet}>{text}</CustomText>
    </View>
  );

const styles = StyleSheet.create({
  about: { flexDirection: 'row', alignItems: 'center', gap: RfW(14) },
  facts: { flex: 1, gap: RfH(5) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: RfW(8) },
});
