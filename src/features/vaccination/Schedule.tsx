import type { Baby } from '@contract/babies';
import { BANNER_SCREEN, BANNER_PLACEMENT as Placement, TAXONOMY } from '@contract/codes';
import type { Term } from '@contract/content';
import type { Vaccination } from '@contract/schedules';
import type { Vaccine } from '@contract/vaccinations';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '@/components/buttons/Touch';
import { ChipRow } from '@/components/choices/ChipRow';
import { useNow } from '@/components/dates/useNow';
import { Card } from '@/components/layout/Card';
import { Icon } from '@/components/pictures/Icon';
import { ActivityPlaceholder } from '@/components/waiting/ActivityPlaceholder';
import { CustomRenderHtml } from '@/components/words/CustomRenderHtml';
import { CustomText, type } from '@/components/words/CustomText';
import { getTaxonomyByType } from '@/features/activities/calls';
import { BannerComponent } from '@/features/banners/BannerComponent';
import { daysBetween, formatDate } from '@/foundation/dates';
import { BTActivityTypeEnum as Type } from '@/foundation/enums';
import { useQuery } from '@/foundation/store/useQuery';
import { localize } from '@/foundation/texts';
import { colors, getColorWithOpacity, RfH, RfW } from '@/foundation/theme';
import { getVaccinationSearch } from './calls';
import { COUNTED, type DoseGroup, groupByAge, groupByMonth, groupForAge, hasHadAll, stageOf } from './doses';
import { NextDoses } from './NextDoses';
import { copyCard, useDoseOpener } from './useDoseOpener';
import { DoseRow, RowCard, VaccineRow } from './VaccineRow';

const SCREEN = BANNER_SCREEN.VACCINATION_DASHBOARD;
const ALL = 'all';
const OWN = 'own';

/** All that a vaccine is against, or one disease alone. */
const protects = ({ vaccinationAgainst }: Vaccine, disease?: Term) =>
  !disease || vaccinationAgainst.some(({ slug }) => slug === disease.slug);

interface ScheduleProps {
  baby: Baby;
  doses: Vaccination[];
  disease?: Term;
  dropFilter: () => void;
}

/** All doses by age, those for some children alone with them, and the programme they follow. */
export function Schedule({ baby, doses, disease, dropFilter }: ScheduleProps) {
  const now = useNow(doses);
  const offered = useOffered(baby, doses).filter((vaccine) => protects(vaccine, disease));
  const shown = doses.filter(({ details }) => protects(details, disease));
  const ages = groupByAge(shown, offered);
  const months = groupByMonth(shown);
  const [view, setView] = useState(() => groupForAge(ages, baby)?.id ?? ALL);
  const opener = useDoseOpener(baby);

  const views = [
    ...(ages.length ? [{ value: ALL, title: localize('common.all') }] : []),
    ...(months.length ? [{ value: OWN, title: localize('vaccination.own') }] : []),
    ...ages.map(({ id, title }) => ({ value: id, title })),
  ];
  const isThere = views.some(({ value }) => value === view);
  const open = isThere ? view : ages.length ? ALL : OWN;
  const groups: DoseGroup[] = open === ALL ? ages : open === OWN ? months : ages.filter(({ id }) => id === open);

  /** Among those of its age; the next tap opens it. */
  function show(dose: Vaccination) {
    const group = dose.details.ageGroups[0]?.slug ?? OWN;
    if (group === open) opener.open(dose);
    else setView(group);
  }
  return (
    <>
      <BannerComponent screen_name={SCREEN} section={Placement.TOP} />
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
      {disease && !views.length ? (
        <ActivityPlaceholder
          renderCustomImageSection
          activityType={Type.VACCINATION}
          titleText={localize('activity.noVaccinationFound')}
          subTitleText={localize('activity.againstVaccination', { name: disease.name })}
        />
      ) : (
        <>
          <ChipRow
            isInMargins
            label={localize('vaccination.whichAge')}
            items={views}
            selected={open}
            onPress={setView}
          />
          <NextDoses doses={shown} baby={baby} now={now} onPress={show} onCopy={() => copyCard(baby)} />
          {!disease && hasHadAll(doses) && (
            <CustomText {...type.body}>{localize('vaccination.allDone', { babyName: baby.firstName })}</CustomText>
          )}
          {groups.map((group) => (
            <Group
              key={group.id}
              group={group}
              now={now}
              disease={disease}
              onPress={opener.open}
              onRead={opener.read}
            />
          ))}
        </>
      )}
      <Source region={baby.vaccinationRegion!} />
      <BannerComponent screen_name={SCREEN} section={Placement.BOTTOM} />
      {opener.sheet}
    </>
  );
}

/** All vaccines of the baby's country. */
export function useProgramme({ id: patientId, vaccinationRegion: regionSlug }: Baby) {
  return useQuery(
    getVaccinationSearch,
    regionSlug ? { patientId, data: { name: '', size: 500, regionSlug } } : undefined,
  );
}

function useOffered(baby: Baby, doses: Vaccination[]): Vaccine[] {
  const { data } = useProgramme(baby);
  const planned = doses.map(({ details }) => details.id);
  return (data?.results ?? []).filter(
    ({ id, isSystemDefined, isRoutineVaccine }) => isSystemDefined && !isRoutineVaccine && !planned.includes(id),
  );
}

interface GroupProps {
  group: DoseGroup;
  now: Date;
  /** The only one that is looked for. */
  disease?: Term;
  onPress: (dose: Vaccination) => void;
  onRead: (vaccine: Vaccine) => void;
}

/** When all of it is due, or how much of it was given. */
function progressOf(doses: Vaccination[], now: Date) {
  const [first] = doses;
  if (!first) return '';
  if (!doses.every((dose) => stageOf(dose, now) === 'later')) {
    const given = doses.filter((dose) => stageOf(dose, now) === 'done').length;
    return localize('vaccination.countGiven', { given, all: doses.length });
  }
  const count = daysBetween(now, first.startDate);
  return count > COUNTED ? formatDate(first.startDate, 'MMMM YYYY') : localize('vaccination.inDays', { count });
}

function Group({ group: { title, doses, offered = [] }, now, disease, onPress, onRead }: GroupProps) {
  return (
    <View style={styles.group}>
      <View style={styles.heading}>
        <CustomText {...type.section} role="heading" style={styles.title}>
          {title}
        </CustomText>
        <CustomText {...type.quiet}>{progressOf(doses, now)}</CustomText>
      </View>
      {doses.length > 0 && (
        <RowCard
          rows={doses.map((dose) => ({
            id: dose.id,
            row: <DoseRow dose={dose} now={now} note={disease?.name} onPress={() => onPress(dose)} />,
          }))}
        />
      )}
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
});
