import type { Appointment, AppointmentInput } from '@contract/appointments';
import { ACTIVITY_TYPE } from '@contract/codes';
import type { Id, Repeat, UserId } from '@contract/types';
import { type Sql, sql } from '../db/connection';
import type { Language } from '../refusals';
import type { Services } from '../services';
import { MINUTE_MS } from '../time';
import { activitiesWhere } from './activitiesRecords';
import { repeatInWords } from './appointmentRepeat';
import { doctorsOf } from './doctors';

/** The logs that can belong to a visit: by the name of the link, what they must be. */
export const LINKED_LOGS = {
  growthActivityId: ACTIVITY_TYPE.GROWTH,
  temperatureActivityId: ACTIVITY_TYPE.TEMPERATURE,
  symptomActivityId: ACTIVITY_TYPE.SYMPTOMS,
  vaccinationActivityIds: ACTIVITY_TYPE.VACCINATION,
  milestoneActivityIds: ACTIVITY_TYPE.MILESTONE,
} as const;
export type LogLink = keyof typeof LINKED_LOGS;

export type AppointmentData = Pick<
  AppointmentInput,
  'reasonForVisit' | 'visitType' | 'eventType' | 'notes' | 'doctorId' | 'doctorLocationId'
>;

export type AppointmentRow = {
  id: Id;
  babyId: Id;
  userId: UserId;
  isEvent: boolean;
  isSeries: boolean;
  seriesId: Id | null;
  /** Its own, or that of the series it belongs to. */
  rule: Repeat | null;
  skipped: string[];
  startAt: Date;
  isCheckedIn: boolean;
  parentId: Id | null;
  data: AppointmentData;
  links: Partial<Record<LogLink, Id[]>>;
  updatedAt: Date;
  creators: UserId[];
};

export const appointmentRows = ({ db }: Services, where: Sql, page = sql``) => db.rows<AppointmentRow>`
  select v.*, coalesce(v.rule, s.rule) as rule, array[v.user_id] as creators
  from appointments v left join appointments s on s.id = v.series_id where ${where} order by v.start_at, v.id ${page}`;

const LENGTH = 60 * MINUTE_MS;

/** Rows as they travel, with everything that belongs to them whole. */
export async function appointmentsFrom(
  services: Services,
  rows: AppointmentRow[],
  language: Language,
  isFollowUp = false,
): Promise<Appointment[]> {
  const ids = rows.map(({ id }) => id);
  const doctors = await doctorsOf(services, [...new Set(rows.flatMap(({ data }) => data.doctorId ?? []))]);
  const images = await services.files.of(ids);
  const logIds = rows.flatMap(({ links }) => Object.values(links).flat());
  const logs = await activitiesWhere(services, sql`id = any(${logIds}::text[])`);
  const later = isFollowUp ? [] : await appointmentRows(services, sql`v.parent_id = any(${ids}::text[])`);
  const followUps = later.length ? await appointmentsFrom(services, later, language, true) : [];

  return rows.map(({ id, babyId, userId, seriesId, parentId, rule, startAt, data, links, ...row }) => {
    const doctor = doctors.get(data.doctorId ?? '');
    const linked = (link: LogLink) =>
      (links[link] ?? []).flatMap((logId) => logs.find((log) => log.id === logId) ?? []);
    const repeat: Repeat = rule ?? { isRepeatOn: false };
    return {
      ...data,
      id,
      patientId: babyId,
      createdById: userId,
      isEvent: row.isEvent,
      isCheckedIn: row.isCheckedIn,
      ...(seriesId && { masterAppointmentId: seriesId }),
      ...(parentId && { parentId }),
      startDate: startAt.toISOString(),
      endDate: new Date(startAt.getTime() + LENGTH).toISOString(),
      updatedDate: row.updatedAt.toISOString(),
      repeatConfig: { ...repeat, text: repeatInWords(repeat, language) },
      doctor,
      doctorLocation: doctor?.locations.find((location) => location.id === data.doctorLocationId),
      growth: linked('growthActivityId')[0],
      temperature: linked('temperatureActivityId')[0],
      symptom: linked('symptomActivityId')[0],
      vaccinations: linked('vaccinationActivityIds'),
      milestones: linked('milestoneActivityIds'),
      followUp: followUps.find((followUp) => followUp.parentId === id),
      image: images.get(id)?.[0],
    };
  });
}
