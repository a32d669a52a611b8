import dayjs from 'dayjs';

/** What the support reads: always in its own language, and in the same form. */
export function dobRequest(babyName: string, dob: string) {
  const born = dayjs(dob).locale('en').format('DD-MMM-YYYY, hh:mm a');
  return `Please update date of birth for my child as per below details:\n\nName:\u00a0${babyName} \nDOB:\u00a0${born} `;
}
