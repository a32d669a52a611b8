import type { Activity } from '@contract/activities';
import { type CalendarItem, calendarSearch, type VisitReminder } from '@contract/calendar';
import { ACTIVITY_TYPE, CALENDAR_ITEM_TYPE } from '@contract/codes';
import type { Id } from '@contract/types';
import { type Sql, sql } from '../../db/connection';
import type { Feature } from '../../feature';
import { PAGE_SIZE } from '../../foundation/lists';
import { addDays, at } from '../../foundation/time';
import type { Services } from '../../services';
import { activitiesWhere } from '../activities/records';
import { type AppointmentRow, appointmentRows } from '../appointments/records';
import { VISITS } from '../appointments/reminders';
import { doctorsOf } from '../doctors/doctors';

const { MEDICINE, VACCINATION } = ACTIVITY_TYPE;

/** What is planned for the baby, or was: a medicine that is given as needed never is. */
const remindersOf = (babyId: Id, during: Sql) => sql`(
  select id, start_at from appointments where baby_id = ${babyId} and not is_series and ${during}
  union all
  select id, start_at from activities where baby_id = ${babyId} and ${during}
    and (type = ${VACCINATION} or (type = ${MEDICINE} and data #> '{medicine,day}' is not null))) reminders`;

async function visitsFrom(services: Services, rows: AppointmentRow[]): Promise<VisitReminder[]> {
  const doctors = await doctorsOf(
    services,
    rows.flatMap(({ data }) => data.doctorId ?? []),
  );
  return rows.map(({ id, isEvent, isCheckedIn, startAt, data }) => {
    const { reasonForVisit, visitType, eventType, notes } = data;
    const doctor = doctors.get(data.doctorId ?? '');
    const clinic = doctor?.locations.find((location) => location.id === data.doctorLocationId)?.healthcareFacility;
    const purpose = isEvent ? reasonForVisit : VISITS[visitType][0];
    const date = startAt.toISOString();
    return {
      id,
      type: CALENDAR_ITEM_TYPE.APPOINTMENT,
      date,
      startDate: date,
      title: doctor ? `${purpose} with ${doctor.firstName} ${doctor.lastName}`.trim() : purpose,
      ...((clinic?.name || notes) && { subTitle: clinic?.name || notes }),
      appointment: { id, isEvent, isCheckedIn, ...(isEvent ? { eventType } : { visitType }) },
      ...(doctor && { doctor: { firstName: doctor.firstName, lastName: doctor.lastName } }),
      ...(clinic && { doctorLocation: { healthcareFacility: { name: clinic.name } } }),
    };
  });
}

function plannedFrom(log: Activity<'medicine' | 'vaccination'>): CalendarItem {
  const { id, startDate } = log;
  const occurrence = { id, date: startDate, startDate };
  if (log.activityType === VACCINATION) {
    const { status, details, vaccination } = log;
    const { vaccinationId, onTimeUntil, nothingEntered, isUnclear } = vaccination;
    return {
      ...occurrence,
      type: CALENDAR_ITEM_TYPE.VACCINATION,
      title: details.title,
      subTitle: details.vaccinationAgainst.map(({ name }) => name).join(', '),
      vaccination: { status, vaccinationId, activityId: id, onTimeUntil, nothingEntered, isUnclear },
    };
  }
  const { status, createdDate, medicine } = log;
  const { btMedicineId, timeOfDay, btMedicine } = medicine;
  const { medicineName, medicineTypeString } = btMedicine;
  return {
    ...occurrence,
    type: CALENDAR_ITEM_TYPE.MEDICINE,
    title: medicineName,
    medicine: { status, medicineTypeString, btMedicineId, activityId: id, createdDate, timeOfDay },
  };
}

export const calendar: Feature = {
  routes(api, services) {
    const { db } = services;
    api.on(
      'POST /patient-tracking/calendar/search',
      { who: 'member', reads: true, data: calendarSearch },
      async ({ zone, access: { babyId }, data }) => {
        const { date, startDate, endDate, page = 1, size = PAGE_SIZE } = data;
        const during = date
          ? sql`start_at >= ${at(date, '00:00', zone)} and start_at < ${at(addDays(date, 1), '00:00', zone)}`
          : sql`start_at between ${startDate} and ${endDate}`;
        const reminders = remindersOf(babyId, during);
        const found = await db.rows<{ id: Id }>`
          select id from ${reminders} order by start_at, id limit ${size} offset ${(page - 1) * size}`;
        const total = await db.row<{ count: number }>`select count(*)::int as count from ${reminders}`;

        const ids = found.map(({ id }) => id);
        const visits = await visitsFrom(services, await appointmentRows(services, sql`v.id = any(${ids}::text[])`));
        const planned = (
          await activitiesWhere<'medicine' | 'vaccination'>(services, sql`id = any(${ids}::text[])`)
        ).map(plannedFrom);
        const items = new Map([...visits, ...planned].map((item) => [item.id, item]));
        return {
          results: ids.flatMap((id) => items.get(id) ?? []), // some may be deleted by now
          pagination: { currentPage: page, size, totalCount: total!.count },
        };
      },
    );
  },
};
