import { TAXONOMY } from '@contract/codes';
import type { Baby, Term, Vaccination, Vaccine } from '@contract/types';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatingActionButton } from '@/components/buttons/FloatingActionButton';
import { RoundedButton } from '@/components/buttons/RoundedButton';
import { Touch } from '@/components/buttons/Touch';
import { OnSelectModal } from '@/components/choices/OnSelectModal';
import { useNow } from '@/components/dates/useNow';
import { Card } from '@/components/layout/Card';
import { Screen } from '@/components/layout/Screen';
import { ViewChips } from '@/components/layout/ViewChips';
import { Icon } from '@/components/pictures/Icon';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import { InPlaceLoader } from '@/components/waiting/InPlaceLoader';
import { LoadFailed } from '@/components/waiting/LoadFailed';
import { ListViewSkeleton } from '@/components/waiting/Skeleton';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { getTaxonomyByType } from '@/features/activities/calls';
import { chooseRegion } from '@/features/activities/open';
import { useIntro } from '@/features/activityDetails/intro';
import { CustomDynamicHeaderForBaby } from '@/features/babies/CustomDynamicHeaderForBaby';
import { useExport } from '@/features/babies/exports';
import { useBabyOfScreen } from '@/features/babies/useBaby';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { NotificationActionPopup } from '@/features/notifications/NotificationActionPopup';
import { checkPrimaryOrGuardian } from '@/foundation/activity';
import { AnalyticsEvents, trackEvent } from '@/foundation/analytics';
import { FaqModules } from '@/foundation/config';
import { formatDate } from '@/foundation/dates';
import { BannerScreenEnum, AppBannerPlacementEnum as Placement, BTActivityTypeEnum as Type } from '@/foundation/enums';
import { alertBox } from '@/foundation/helpers';
import { navigate } from '@/foundation/navigation';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { getVaccinationSchedule, getVaccinationSearch } from './calls';
import { type DoseGroup, groupByAge, groupByMonth, groupForAge, isAnswered, stageOf } from './doses';
import { daysUntil, NextDoses } from './NextDoses';
import { useDoseOpener } from './useDoseOpener';
import { DoseRow, RowCard, VaccineRow } from './VaccineRow';

const SCREEN = BannerScreenEnum.VACCINATION_DASHBOARD;
const ALL = 'all';
const OWN = 'own';

/** All that a vaccine is against, or one disease alone. */
const protects = ({ vaccinationAgainst }: Vaccine, disease?: Term) =>
  !disease || vaccinationAgainst.some(({ slug }) => slug === disease.slug);

function chooseCountry(baby: Baby) {
  if (checkPrimaryOrGuardian(baby)) chooseRegion(baby);
  else alertBox('', localize('error.caregiverCantChangeCountry'));
}

/** Which vaccinations a baby needs and when, and which it has had. */
export default function VaccinationScreen() {
  const baby = useBabyOfScreen();
  const region = baby.vaccinationRegion;
  const { data, hasFailed, reload } = useQuery(getVaccinationSchedule, region ? { patientId: baby.id } : undefined);
  const intro = useIntro('vaccination');
  const [print, isPrinting] = useExport('vaccination');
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
                    { title: localize('label.exportVaccineChartAsPdf'), icon: 'file-text', onPress: () => print(baby) },
                    { title: localize('label.changeCountry'), icon: 'globe', onPress: () => chooseCountry(baby) },
                    {
                      title: localize('label.filterByVaccineAgainst'),
                      icon: 'filter',
                      onPress: () => setFiltering(true),
                    },
                    {
                      title: localize('common.gethelp'),
                      icon: 'help',
                      faq: { module: FaqModules.HEALTH_TRACKING, subModule: Type.VACCINATION },
                    },
                    {
                      title: localize('common.getModuleInfo', { activityType: title }),
                      icon: 'info',
                      onPress: intro.show,
                    },
                  ]
                : []
            }
          />
        }
      >
        {!region ? (
          <NoCountry baby={baby} />
        ) : data ? (
          <Schedule
            key={baby.id}
            baby={baby}
            doses={data.results}
            disease={disease}
            dropFilter={() => setDisease(undefined)}
          />
        ) : hasFailed ? (
          <LoadFailed onRetry={reload} />
        ) : (
          <ListViewSkeleton lines={7} height={RfH(64)} />
        )}
      </Screen>
      {!!region && <FloatingActionButton onPress={add} label={localize('label.addNewVaccination')} />}
      <DiseaseFilter
        visible={isFiltering}
        onClose={() => setFiltering(false)}
        value={disease?.slug}
        onSelect={setDisease}
      />
      <NotificationActionPopup isUsedForTriggerPopup screenName={SCREEN} />
      <InPlaceLoader isLoading={isPrinting} />
      {intro.slides}
    </>
  );
}

const NoCountry = ({ baby }: { baby: Baby }) => (
  <View style={styles.empty}>
    <ActivityPlaceholder
      renderCustomImageSection
      activityType={Type.VACCINATION}
      titleText={localize('label.addVaccination')}
      subTitleText={localize('label.youCanChooseSugestedCountry')}
    />
    <RoundedButton title={localize('label.selectCountry')} onPress={() => chooseCountry(baby)} />
  </View>
);

interface DiseaseFilterProps {
  visible: boolean;
  onClose: () => void;
  value?: string;
  onSelect: (disease?: Term) => void;
}

function DiseaseFilter({ visible, onClose, value = ALL, onSelect }: DiseaseFilterProps) {
  const { data } = useQuery(getTaxonomyByType, { name: TAXONOMY.VACCINATION_AGAINST, data: {} });
  const diseases = (data?.results ?? []).toSorted((one, other) => one.name.localeCompare(other.name));
  return (
    <OnSelectModal
      visible={visible}
      onClose={onClose}
      title={localize('label.vaccinationAgainst')}
      search={localize('label.searchVaccineAgainst')}
      value={value}
      items={[
        { title: localize('common.all'), value: ALL },
        ...diseases.map(({ name, slug }) => ({ title: name, value: slug })),
      ]}
      onSelect={(item) => onSelect(diseases.find(({ slug }) => slug === item.value))}
    />
  );
}

interface ScheduleProps {
  baby: Baby;
  doses: Vaccination[];
  disease?: Term;
  dropFilter: () => void;
}

function Schedule({ baby, doses, disease, dropFilter }: ScheduleProps) {
  const now = useNow(doses);
  const offered = useOffered(baby, doses).filter((vaccine) => protects(vaccine, disease));
  const shown = doses.filter(({ details }) => protects(details, disease));
  const ages = groupByAge(shown);
  const months = groupByMonth(shown);
  const [view, setView] = useState(() => groupForAge(ages, baby)?.id ?? ALL);
  const opener = useDoseOpener(baby);

  const views = [
    { id: ALL, title: localize('common.all') },
    ...(months.length ? [{ id: OWN, title: localize('vaccination.own') }] : []),
    ...ages,
  ];
  const isThere = views.some(({ id }) => id === view);
  const open = isThere ? view : ALL;
  const groups: DoseGroup[] = open === ALL ? ages : open === OWN ? months : ages.filter(({ id }) => id === open);

  /** Among those of its age; the next tap opens it. */
  function show(dose: Vaccination) {
    const group = dose.details.ageGroups[0]?.slug ?? OWN;
    if (group === open) opener.open(dose);
    else setView(group);
  }
  return (
    <>
      <BannerComponent screen_name={SCREEN} section={Placement.TOP_BANNER} />
      {disease && (
        <Touch
          onPress={dropFilter}
          label={`${localize('label.vaccinationFor')} ${disease.name}, ${localize('vaccination.clearFilter')}`}
          style={styles.filter}
        >
          <CustomText {...type.value} color={colors.primary} style={styles.filterText}>
            {`${localize('label.vaccinationFor')} ${disease.name}`}
          </CustomText>
          <Icon name="x" size={18} color={colors.primary} />
        </Touch>
      )}
      {disease && !shown.length && !offered.length ? (
        <ActivityPlaceholder
          renderCustomImageSection
          activityType={Type.VACCINATION}
          titleText={localize('activity.noVaccinationFound')}
          subTitleText={localize('activity.againstVaccination', { name: disease.name })}
        />
      ) : (
        <>
          <ViewChips views={views} shown={open} onPress={setView} label={localize('vaccination.whichAge')} />
          <NextDoses doses={shown} baby={baby} now={now} onPress={show} />
          {groups.map((group) => (
            <Group
              key={group.id}
              group={group}
              offered={offered.filter(({ ageGroups }) => ageGroups[0]?.slug === group.id)}
              now={now}
              disease={disease}
              onPress={opener.open}
              onRead={opener.read}
            />
          ))}
        </>
      )}
      <Source region={baby.vaccinationRegion!} />
      <View style={styles.end}>
        <BannerComponent screen_name={SCREEN} section={Placement.BOTTOM_BANNER} />
      </View>
      {opener.sheet}
    </>
  );
}

/** What the programme has for some children alone, and is not planned for this one. */
function useOffered(baby: Baby, doses: Vaccination[]): Vaccine[] {
  const regionSlug = baby.vaccinationRegion;
  const { data } = useQuery(getVaccinationSearch, { patientId: baby.id, data: { name: '', size: 500, regionSlug } });
  const planned = doses.map(({ details }) => details.id);
  return (data?.results ?? []).filter(
    ({ id, isSystemDefined, isRoutineVaccine }) => isSystemDefined && !isRoutineVaccine && !planned.includes(id),
  );
}

/** Nobody counts more days than these. */
const COUNTED = 100;

interface GroupProps {
  group: DoseGroup;
  offered: Vaccine[];
  now: Date;
  /** The only one that is looked for. */
  disease?: Term;
  onPress: (dose: Vaccination) => void;
  onRead: (vaccine: Vaccine) => void;
}

function Group({ group: { title, doses }, offered, now, disease, onPress, onRead }: GroupProps) {
  const given = doses.filter((dose) => stageOf(dose, now) === 'done').length;
  const isAhead = doses.every((dose) => stageOf(dose, now) === 'later');
  const [{ startDate: day }] = doses as [Vaccination];
  const count = daysUntil(day, now);
  const note = isAhead
    ? count > COUNTED
      ? formatDate(day, 'MMMM YYYY')
      : localize('vaccination.inDays', { count })
    : localize('vaccination.countGiven', { given, all: doses.length });
  return (
    <View style={styles.group}>
      <View style={styles.heading}>
        <CustomText {...type.section} role="heading" style={styles.title}>
          {title}
        </CustomText>
        <CustomText {...type.quiet}>{note}</CustomText>
      </View>
      <RowCard
        rows={doses.map((dose) => ({
          id: dose.id,
          row: <DoseRow dose={dose} now={now} note={disease?.name} onPress={() => onPress(dose)} />,
        }))}
      />
      {offered.length > 0 && (
        <>
          <CustomText {...type.quiet}>{localize('vaccination.forSome')}</CustomText>
          <RowCard
            rows={offered.map((vaccine) => ({
              id: vaccine.id,
              row: <VaccineRow vaccine={vaccine} note={disease?.name} onPress={() => onRead(vaccine)} />,
            }))}
          />
        </>
      )}
    </View>
  );
}

/** The programme and its year. */
function Source({ region }: { region: string }) {
  const { data } = useQuery(getTaxonomyByType, { name: TAXONOMY.VACCINATION_COUNTRY, data: {} });
  const country = data?.results.find(({ slug }) => slug === region);
  if (!country) return null;
  return (
    <Card style={styles.source}>
      <CustomText {...type.quiet}>{localize('vaccination.follows')}</CustomText>
      <CustomText {...type.value}>{country.name}</CustomText>
      <CustomRenderHtml source={country.description} />
    </Card>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center' },
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: RfW(8),
    minHeight: 44,
    paddingHorizontal: RfW(16),
    borderRadius: 22,
    backgroundColor: getColorWithOpacity(colors.primary, 0.12),
  },
  filterText: { flexShrink: 1 },
  group: { gap: RfH(10) },
  heading: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: RfW(12) },
  title: { flexShrink: 1 },
  source: { gap: RfH(4) },
  end: { paddingBottom: RfH(64) }, // the button in the corner leaves it free
});
