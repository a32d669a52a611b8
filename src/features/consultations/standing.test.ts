import '@/shell/texts';
import type { Consultation } from '@contract/consultations';
import { nextOf, statusOf } from './standing';

const NOW = new Date('2026-03-10T12:00:00.000Z');
const CALL = '2026-03-11T12:00:00.000Z';
const YESTERDAY = '2026-03-09T12:00:00.000Z';
const doctor = { firstName: 'Asha', lastName: 'Rao', areaOfExpertise: 'pediatrician' };
const asked = {
  status: 'requested',
  paymentStatus: 'completed',
  doctor: null,
  fee: 499,
  currency: 'INR',
} as Consultation;
const unpaid = { paymentStatus: 'pending', paymentLink: 'https://pay.example.org' } as const;

test.each<[Partial<Consultation>, status: string, next: RegExp]>([
  [{}, 'Sent', /^A doctor reads your question next/],
  [unpaid, 'Payment open', /^Pay ₹499, and a doctor/],
  [{ ...unpaid, paymentDetails: 'UPI 7' }, 'Checking payment', /^We are looking for your payment/],
  [{ status: 'ongoing', doctor }, 'With the doctor', /^Dr. Asha Rao has your question/],
  [{ status: 'scheduled', doctor }, 'Call planned', /will tell you when/],
  [{ status: 'scheduled', doctor, appointmentDate: CALL }, 'Call planned', /calls you then/],
  [
    { status: 'scheduled', doctor, appointmentDate: CALL, meetingLink: 'https://meet.example.org' },
    'Call planned',
    /^Come back here then to join/,
  ],
  [{ status: 'scheduled', doctor, appointmentDate: YESTERDAY }, 'Call planned', /^Dr. Asha Rao has your question/],
  [{ status: 'completed', doctor, expiryDate: '2026-03-20T12:00:00.000Z' }, 'Answered', /write to Dr. Asha Rao until/],
  [{ status: 'completed', doctor, expiryDate: '2026-03-10T11:00:00.000Z' }, 'Answered', /has ended/],
  [{ status: 'cancelled' }, 'Cancelled', /has ended/],
])('%j: %s', (changes, status, next) => {
  const consultation = { ...asked, ...changes };
  expect(statusOf(consultation).text).toBe(status);
  expect(nextOf(consultation, NOW)).toMatch(next);
});
