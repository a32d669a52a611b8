import { z } from 'zod';
import type { Baby } from './babies';
import {
  type ConsultationStatus,
  MEDICAL_HISTORY,
  type MedicalHistory,
  type PaymentStatus,
  SPECIALITY,
  type SpecialityCode,
} from './codes';
import { draft, fileId, fileRefs, id, optional, type paging, text } from './common';
import type { Attachment } from './files';
import type { Plan } from './medicines';
import type { Id, Iso, Page, UserId } from './types';

/** In which fees are set. */
export type Currency = 'INR' | 'EUR' | 'GBP' | 'JPY' | 'USD';

export const consultationBody = z.object({
  patientId: id,
  specialityId: z.enum(SPECIALITY),
  /** Their slugs. */
  symptoms: z.array(text(100)).max(100),
  medicalHistory: z.array(z.enum(MEDICAL_HISTORY)).max(Object.keys(MEDICAL_HISTORY).length),
  description: text(10_000).min(1),
  images: fileRefs,
  ...draft,
});
export const paymentBody = z.object({ paymentDetails: text(1000).min(1) });
export const messageBody = z
  .object({ content: text(10_000), imageId: optional(fileId), ...draft })
  .refine(({ content, imageId }) => content || imageId);

export interface ConsultationSpeciality {
  id: SpecialityCode;
  slug: SpecialityCode;
  /** Words joined by "_". */
  name: string;
  description: string;
  order: number;
  /** The fee is that of the user's country. */
  metaData: { isFree: boolean; consultationFee: number; currency: Currency };
}

export interface ConsultationDoctor {
  firstName: string;
  lastName: string;
  profileImage?: Attachment;
  /** A speciality. */
  areaOfExpertise: string;
  experienceYear?: string;
  registrationId?: string;
}

export interface Consultation {
  id: Id;
  description: string;
  speciality: SpecialityCode;
  status: ConsultationStatus;
  paymentStatus: PaymentStatus;
  /** 0 when it is free. */
  fee: number;
  currency: Currency;
  /** Where the fee is paid. */
  paymentLink?: string;
  /** What the parent wrote about the payment, until it is found. */
  paymentDetails?: string;
  /** The parent. Their doctor opens the same page from a message. */
  createdById: UserId;
  createdDate: Iso;
  updatedDate: Iso;
  appointmentDate?: Iso;
  /** After it the doctor takes no more questions. */
  expiryDate?: Iso;
  /** Of a video call. */
  meetingLink?: string;
  doctor: ConsultationDoctor | null;
  patient: Pick<Baby, 'id' | 'firstName' | 'dob' | 'bornAt'>;
  images: Attachment[];
  medicalHistory: MedicalHistory[];
  symptoms: string[];
  prescriptionId?: Id;
  prescription?: Plan['prescription'];
}

export interface ConsultationMessage {
  id: Id;
  /** May be "" beside a file. */
  content: string;
  image?: Attachment;
  createdById: UserId;
  createdBy: { displayName: string; profileImage?: Attachment };
  createdDate: Iso;
}

export interface ConsultationCalls {
  'GET /consultation/specialities': { answer: ConsultationSpeciality[] };
  'POST /consultation': { data: z.infer<typeof consultationBody>; answer: Consultation };
  /** The caller's own, last change first. */
  'POST /consultation/search': { data: z.infer<typeof paging>; answer: Page<Consultation> };
  'GET /consultation/{consultationId}': { answer: Consultation };
  'PUT /consultation/{consultationId}': { data: z.infer<typeof paymentBody>; answer: Consultation };
  /** All of them, newest first. */
  'GET /consultation/{consultationId}/messages': { answer: ConsultationMessage[] };
  'POST /consultation/{consultationId}/message': { data: z.infer<typeof messageBody>; answer: ConsultationMessage };
}
