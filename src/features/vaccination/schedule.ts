import type { Term, Vaccination } from '@contract/types';
import { differenceInMonth } from '@/foundation/dates';

type Scheduled = Pick<Vaccination, 'order'> & { details: { ageGroups: Term[] } };

interface VaccinationSection<Record> {
  title: string;
  ageGroupValue?: number;
  date?: string;
  data: (Record & { lowestAge?: Term; highestAge?: Term })[];
}

const monthsOf = (age?: Term) => Number(age?.metaData?.value);
/** What has no age stays where it is. */
const compare = (one: number, other: number) => one - other || 0;

/**
 * Vaccinations under the age that each is first due at, and the place in the list to scroll to: the last section that is
 * due by now. An empty list when the records can't be read.
 */
export function VaccinationScheduledListSerializer<Record extends Scheduled>(
  records: Record[],
  dateOfBirth: string,
): [index: number, sections: VaccinationSection<Record>[]] | [] {
  try {
    const months = differenceInMonth(dateOfBirth);
    const ordered = records
      .map((record) => {
        const ages = record.details.ageGroups ?? [];
        return { ...record, lowestAge: ages[0], highestAge: ages.at(-1) };
      })
      .sort(
        (one, other) =>
          compare(monthsOf(one.lowestAge), monthsOf(other.lowestAge)) || compare(one.order ?? 0, other.order ?? 0),
      );

    const sections: VaccinationSection<Record>[] = [];
    let index = 0;
    for (const [place, record] of ordered.entries()) {
      const age = record.lowestAge;
      if (age?.name && !sections.some(({ title }) => title === age.name)) {
        const ageGroupValue = Number(age.metaData!.value);
        if (ageGroupValue <= months) index = place + 2; // the list counts its headings too
        sections.push({ title: age.name, ageGroupValue, date: age.createdDate, data: [] });
      }
      if (!sections.length) sections.push({ title: '', data: [] });
      sections.at(-1)!.data.push(record);
    }
    return [index, sections];
  } catch {
    return [];
  }
}
