import type { Baby } from '@contract/babies';
import type { Vaccination } from '@contract/schedules';
import type { Vaccine } from '@contract/vaccinations';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Footer, RoundedButton } from '@/components/buttons/RoundedButton';
import { Sheet } from '@/components/dialogs/Sheet';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { ArticleCard } from '@/features/articles/ArticleCard';
import { BTActivityTypeEnum } from '@/foundation/enums';
import { navigate } from '@/foundation/navigation';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { getVaccinationDetails } from './calls';
import { isAnswered, stageOf, vaccineName } from './doses';

interface VaccineInformationProps {
  visible: boolean;
  onClose: () => void;
  vaccine: Vaccine;
  baby: Baby;
  /** The dose that the baby gets of it: what can be done about it stands at the foot. */
  dose?: Vaccination;
  /** For a vaccine of which nothing is planned. */
  onAdd?: () => void;
}

/** An appointment is made this many months ahead at most. */
const AHEAD = 2;

/** What a vaccine protects against, what is normal after it, and when to call a doctor. */
export function VaccineInformation({ visible, onClose, vaccine, baby, dose, onAdd }: VaccineInformationProps) {
  const isKnown = vaccine.isSystemDefined; // what a family made has nothing more to tell
  const { data } = useQuery(getVaccinationDetails, isKnown ? { vaccinationId: vaccine.id } : undefined, {
    isShown: visible,
  });
  const { content, description, ageInWords, vaccinationUsualSite, vaccinationAgainst } = data ?? vaccine;
  const articleIds = vaccinationAgainst.flatMap(({ metaData }) => metaData?.articles?.map(({ id }) => id) ?? []);
  const now = new Date();
  const isOpen = dose && !isAnswered(dose);
  const isDue = isOpen && stageOf(dose, now) !== 'later';
  const isSoon = isOpen && dayjs(dose.startDate).isBefore(dayjs(now).add(AHEAD, 'month'));
  const go = (then: () => void) => () => {
    onClose();
    then();
  };
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={vaccineName(vaccine)}
      footer={
        (isOpen || onAdd) && (
          <Footer>
            {isDue && (
              <RoundedButton
                title={localize('vaccination.markTaken')}
                onPress={go(() => navigate('RecordVaccination', { babyDetails: baby, data: dose }))}
              />
            )}
            {isSoon && (
              <RoundedButton
                look={isDue ? 'text' : 'filled'}
                title={localize('activity.addAppointmentForVaccination')}
                onPress={go(() => navigate('APPOINTMENTS_ADD_EDIT', { babyDetails: baby, vacciationParamData: dose }))}
              />
            )}
            {isOpen && !isDue && (
              <RoundedButton
                look={isSoon ? 'text' : 'outline'}
                title={localize('vaccination.logOrMove')}
                onPress={go(() => navigate('RecordVaccination', { babyDetails: baby, data: dose }))}
              />
            )}
            {onAdd && <RoundedButton title={localize('vaccination.planOrLog')} onPress={go(onAdd)} />}
          </Footer>
        )
      }
    >
      <View style={styles.parts}>
        <Part title="label.vaccinationAgainst" text={vaccinationAgainst.map(({ name }) => `• ${name}`).join('\n')} />
        <Part title="vaccination.atAge" text={ageInWords} />
        <Part title="label.vaccineAdminSite" text={vaccinationUsualSite} />
        <Part title="label.description" text={content ? undefined : description} />
        {!!content && <CustomRenderHtml source={content} />}
        {vaccinationAgainst.some((disease) => disease.description) && (
          <Heading title="label.knowMoreAboutTheseDiseases" />
        )}
        {vaccinationAgainst.map(
          (disease) =>
            !!disease.description && (
              <View key={disease.id}>
                <CustomText {...type.value}>{disease.name}</CustomText>
                <CustomRenderHtml source={disease.description} />
              </View>
            ),
        )}
        {articleIds.length > 0 && (
          <ArticleCard
            title={localize('label.knowMore')}
            articleIds={articleIds}
            screen={BTActivityTypeEnum.VACCINATION}
            hideSeeAll
            onOpen={onClose}
          />
        )}
      </View>
    </Sheet>
  );
}

const Heading = ({ title }: { title: string }) => (
  <CustomText {...type.section} role="heading">
    {localize(title)}
  </CustomText>
);

const Part = ({ title, text }: { title: string; text?: string }) =>
  text ? (
    <View style={styles.part}>
      <Heading title={title} />
      <CustomText {...type.body}>{text}</CustomText>
    </View>
  ) : null;

const styles = StyleSheet.create({
  parts: { gap: RfH(16) },
  part: { gap: RfH(4) },
});
