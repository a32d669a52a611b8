import type { Baby } from '@contract/babies';
import { BANNER_SCREEN, FAQ_MODULE, TAXONOMY } from '@contract/codes';
import type { Term } from '@contract/content';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatingActionButton } from '@/components/buttons/FloatingActionButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { helpMenu } from '@/components/dialogs/MoreOptionCardWithIcon';
import { Screen } from '@/components/layout/Screen';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { Together } from '@/components/waiting/Together';
import { getTaxonomyByType } from '@/features/activities/calls';
import { chooseRegion } from '@/features/activities/open';
import { useIntro } from '@/features/activityDetails/intro';
import { CustomDynamicHeaderForBaby } from '@/features/babies/CustomDynamicHeaderForBaby';
import { useExportEntry } from '@/features/babies/exports';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { NotificationActionPopup } from '@/features/notifications/NotificationActionPopup';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { alertBox, sortByName } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { RfH } from '@/foundation/theme';
import { getVaccinationSchedule } from './calls';
import { isAnswered } from './doses';
import { Schedule, useProgramme } from './Schedule';
import { copyCard } from './useDoseOpener';

const SCREEN = BANNER_SCREEN.VACCINATION_DASHBOARD;
const ALL = 'all';

function chooseCountry(baby: Baby) {
  if (checkPrimaryOrGuardian(baby)) chooseRegion(baby);
  else alertBox('', localize('error.caregiverCantChangeCountry'));
}

/** Which vaccinations a baby needs and when, and which it has had. */
export default function VaccinationScreen() {
  const baby = useBabyOfScreen();
  const region = baby.vaccinationRegion;
  const { data, hasFailed, reload } = useQuery(getVaccinationSchedule, region ? { patientId: baby.id } : undefined);
  const programme = useProgramme(baby);
  const intro = useIntro('vaccination');
  const [exportEntry, exporting] = useExportEntry('vaccination', 'label.exportVaccineChartAsPdf', baby);
  const [isFiltering, setFiltering] = useState(false);
  const [disease, setDisease] = useState<Term>();
  const title = localize('activity.category.vaccination');

  useEffect(() => trackEvent(`${Type.VACCINATION}${AnalyticsEvents.activities.dashboard_screen}`), []);
  useEffect(() => {
    if (data && !data.results.some(isAnswered)) intro.offer();
  }, [data]);

  function add() {
    trackEvent(`${Type.VACCINATION}${AnalyticsEvents.activities.floating_add_pressed}`);
    navigate('SelectedVaccinationAgainstScreen', { babyDetails: baby, data: {} });
  }
  return (
    <>
      <Screen
        header={
          <CustomDynamicHeaderForBaby
            subHeaderExist
            babyDetails={baby}
            activityType={Type.VACCINATION}
            subHeaderTitle={title}
            dataForMoreOption={
              region
                ? [
                    { title: localize('vaccination.fromCard'), icon: 'square-pen', onPress: () => copyCard(baby) },
                    exportEntry,
                    { title: localize('label.changeCountry'), icon: 'globe', onPress: () => chooseCountry(baby) },
                    {
                      title: localize('label.filterByVaccineAgainst'),
                      icon: 'filter',
                      onPress: () => setFiltering(true),
                    },
                    ...helpMenu(
                      { module: FAQ_MODULE.HEALTH_TRACKING, subModule: Type.VACCINATION },
                      { name: title, show: intro.show },
                    ),
                  ]
                : []
            }
          />
        }
        floating={!!region && <FloatingActionButton onPress={add} label={localize('label.addNewVaccination')} />}
      >
        {!region ? (
          <NoCountry baby={baby} />
        ) : data ? (
          <Together answers={[programme]} skeleton={<ListViewSkeleton lines={7} height={RfH(64)} />}>
            <Schedule
              key={baby.id}
              baby={baby}
              doses={data.results}
              disease={disease}
              dropFilter={() => setDisease(undefined)}
            />
          </Together>
        ) : hasFailed ? (
          <LoadFailed onRetry={reload} />
        ) : (
          <ListViewSkeleton lines={7} height={RfH(64)} />
        )}
      </Screen>
      <DiseaseFilter
        visible={isFiltering}
        onClose={() => setFiltering(false)}
        value={disease?.slug}
        onSelect={setDisease}
      />
      <NotificationActionPopup isUsedForTriggerPopup screenName={SCREEN} />
      {exporting}
      {intro.slides}
    </>
  );
}

function NoCountry({ baby }: { baby: Baby }) {
  const mayChoose = checkPrimaryOrGuardian(baby);
  return (
    <View style={styles.empty}>
      <ActivityPlaceholder
        renderCustomImageSection
        activityType={Type.VACCINATION}
        titleText={localize(mayChoose ? 'label.addVaccination' : 'vaccination.noSchedule')}
        subTitleText={localize(mayChoose ? 'label.youCanChooseSugestedCountry' : 'error.caregiverCantChangeCountry')}
      />
      {mayChoose && <RoundedButton title={localize('label.selectCountry')} onPress={() => chooseRegion(baby)} />}
    </View>
  );
}

interface DiseaseFilterProps {
  visible: boolean;
  onClose: () => void;
  value?: string;
  onSelect: (disease?: Term) => void;
}

function DiseaseFilter({ visible, onClose, value = ALL, onSelect }: DiseaseFilterProps) {
  const { data } = useQuery(getTaxonomyByType, { name: TAXONOMY.VACCINATION_AGAINST, data: {} });
  const diseases = sortByName(data?.results);
  return (
    <OnSelectModal
      visible={visible}
      onClose={onClose}
      title={localize('label.vaccinationAgainst')}
      search={localize('label.searchVaccineAgainst')}
      value={value}
      items={[
        { title: localize('common.all'), value: ALL, isAlwaysShown: true },
        ...diseases.map(({ name, slug }) => ({ title: name, value: slug })),
      ]}
      onSelect={(item) => onSelect(diseases.find(({ slug }) => slug === item.value))}
    />
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center' },
});
