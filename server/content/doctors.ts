import type { City, DirectoryDoctor, DoctorLocation, Speciality } from '@contract/doctors';
import { picture } from '../files/pictures';
import { seeded } from '../foundation/random';
import { slugOf } from './taxonomies';

/** Pictures and advice hang on some of the slugs: contract/codes.ts. */
export const SPECIALITIES: Speciality[] = [
  ['Pediatrician', 'pediatrician'],
  ['Newborn specialist', 'neonatologist'],
  ['Dentist', 'dentist'],
  ['ENT specialist', 'otorhinolaryngologist-ent'],
  ['Eye doctor', 'ophthalmologists'],
  ['Dermatologist', 'dermatologist'],
  ['Allergist', 'allergist'],
  ['Dietitian or nutritionist', 'dietitian-nutritionist'],
  ['Child psychologist', 'child-psychologist'],
  ['Speech therapist', 'speech-therapist'],
  ['Physiotherapist', 'physiotherapist'],
  ['Orthopedist', 'orthopedist'],
  ['Cardiologist', 'cardiologist'],
  ['Neurologist', 'neurologist'],
  ['Gynecologist', 'obstetrics-gynecology'],
  ['Family doctor', 'family-doctor'],
  ['Other', 'other'],
].map(([name = '', slug = '']) => ({ name, slug }));

/** Cities with their state, the first digits of their telephone and postal codes, and how many doctors are listed. */
const PLACES = `
Agra, Uttar Pradesh, 562, 2820, 3
Ahmedabad, Gujarat, 79, 3800, 8
Amritsar, Punjab, 183, 1430, 3
Bengaluru, Karnataka, 80, 5600, 14
Bhopal, Madhya Pradesh, 755, 4620, 4
Bhubaneswar, Odisha, 674, 7510, 4
Chandigarh, Chandigarh, 172, 1600, 5
Chennai, Tamil Nadu, 44, 6000, 12
Coimbatore, Tamil Nadu, 422, 6410, 4
Dehradun, Uttarakhand, 135, 2480, 3
Delhi, Delhi, 11, 1100, 18
Goa, Goa, 832, 4030, 3
Gurugram, Haryana, 124, 1220, 6
Guwahati, Assam, 361, 7810, 3
Hyderabad, Telangana, 40, 5000, 12
Indore, Madhya Pradesh, 731, 4520, 4
Jaipur, Rajasthan, 141, 3020, 6
Kanpur, Uttar Pradesh, 512, 2080, 3
Kochi, Kerala, 484, 6820, 5
Kolkata, West Bengal, 33, 7000, 11
Lucknow, Uttar Pradesh, 522, 2260, 5
Ludhiana, Punjab, 161, 1410, 3
Madurai, Tamil Nadu, 452, 6250, 3
Mangaluru, Karnataka, 824, 5750, 3
Mumbai, Maharashtra, 22, 4000, 16
Mysuru, Karnataka, 821, 5700, 3
Nagpur, Maharashtra, 712, 4400, 4
Nashik, Maharashtra, 253, 4220, 3
Noida, Uttar Pradesh, 120, 2010, 5
Patna, Bihar, 612, 8000, 4
Port Blair, Andaman and Nicobar Islands, 3192, 7441, 0
Pune, Maharashtra, 20, 4110, 45
Raipur, Chhattisgarh, 771, 4920, 3
Ranchi, Jharkhand, 651, 8340, 3
Surat, Gujarat, 261, 3950, 4
Thiruvananthapuram, Kerala, 471, 6950, 4
Vadodara, Gujarat, 265, 3900, 3
Varanasi, Uttar Pradesh, 542, 2210, 3
Visakhapatnam, Andhra Pradesh, 891, 5300, 4
`;
const places = PLACES.trim()
  .split('\n')
  .map((line) => {
    const [name = '', state = '', dialled = '', postal = '', doctors = ''] = line.split(', ');
    return { name, state, dialled, postal, doctors: Number(doctors) };
  });
type Place = (typeof places)[number];

export const CITIES: City[] = places.map(({ name }) => ({ id: `city-${slugOf(name)}`, name, slug: slugOf(name) }));

const words = (text: string) => text.split(', ');
const WOMEN = words(
  'Meera, Nadia, Asha, Kavita, Leela, Farah, Ritu, Sunita, Anjali, Priya, Shalini, Tara, Gauri, Zoya',
);
const MEN = words(
  'Rohan, Imran, Vikram, Sanjay, Arun, Dev, Joseph, Nikhil, Harish, Manish, Kiran, Faisal, Ajay, Suresh',
);
const SURNAMES = words(
  'Nair, Sen, Rao, Kulkarni, Iyer, Khan, Mehta, Joshi, Fernandes, Banerjee, Reddy, Singh, Das, Patil, Menon, Gupta, Deshpande',
);
const CLINICS = words(
  "Lakeside Children's Hospital, Sunbird Clinic, Banyan Child Care, Little Lantern Clinic, Marigold Children's Clinic, Kite and Kettle Kids' Clinic, Monsoon Road Medical Centre, Hilltop Children's Clinic",
);
const STREETS = words(
  'Station Road, Lake View Road, Gandhi Nagar, Civil Lines, Temple Street, Market Road, Garden Lane',
);
const LISTED = ['Pediatrician', 'Pediatrician', 'Pediatrician', 'Newborn specialist', 'Dentist', 'ENT specialist'];
const FOCUS = words('Newborn care, Vaccinations, Asthma and allergies, Growth and nutrition, Development, Infections');
const SERVICES = words(
  'Check-ups, Vaccinations, Newborn visits, Feeding advice, Allergy tests, Growth monitoring, Video consultations',
);
const HOURS = [
  { days: 'Mon - Fri', timing: ['09:00 AM - 01:00 PM', '05:00 PM - 08:00 PM'] },
  { days: 'Sat', timing: ['09:00 AM - 01:00 PM'] },
  { days: 'Sun', timing: [] },
];
const GROUNDS: [from: string, to: string][] = [
  ['#e4f1ff', '#cfe3fb'],
  ['#fdeee2', '#f9dcc8'],
  ['#e6f6ec', '#cdebd8'],
];
const photos = Object.fromEntries(
  ['woman-health-worker-medium', 'man-health-worker-medium'].map((glyph) => [
    glyph,
    GROUNDS.map((colors) => picture({ glyph, colors })),
  ]),
);

const random = seeded(19_201);
const some = (list: readonly string[], count: number) => {
  const from = random.between(0, list.length - 1);
  return Array.from({ length: count }, (_, at) => list[(from + at) % list.length]!);
};

/** Numbers in the 555 range belong to nobody. */
const phoneIn = ({ dialled }: Place, number: number) =>
  `+91-${dialled}${`555${String(number).padStart(4, '0')}`.padStart(10 - dialled.length, '2')}`;

function locationsOf(id: string, place: Place, at: number): DoctorLocation[] {
  const count = at % 15 === 11 ? 0 : 1 + Number(random.chance(0.3));
  return some(CLINICS, count).map((name, index) => ({
    id: `${id}-location-${index + 1}`,
    active: true,
    healthcareFacility: {
      id: `clinic-${slugOf(`${place.name} ${name}`)}`,
      name,
      phoneNumber: phoneIn(place, 1000 + CLINICS.indexOf(name)),
      email: `${slugOf(name)}@example.org`,
      notes: '',
      address: {
        line1: `${random.between(2, 98)} ${random.pick(STREETS)}`,
        line2: '',
        city: place.name,
        country: 'India',
        postalCode: `${place.postal}${String(random.between(1, 60)).padStart(6 - place.postal.length, '0')}`,
        landmark: '',
      },
    },
    timings: at % 7 === 5 ? [] : HOURS,
  }));
}

/** Some tell little of themselves, as in every directory. */
function doctorIn(place: Place, at: number): DirectoryDoctor {
  const id = `doctor-${slugOf(place.name)}-${String(at + 1).padStart(2, '0')}`;
  const isWoman = random.chance(0.55);
  const firstName = (isWoman ? WOMEN : MEN)[(at * 5 + place.name.length) % 14]!;
  const lastName = at % 22 === 13 ? '' : SURNAMES[(at * 3 + place.name.length) % SURNAMES.length]!;
  const speciality = random.pick(LISTED);
  const experienceYear = random.between(1, 34);
  const hasProfile = at % 4 !== 3;
  return {
    id,
    active: true,
    isSystemDefined: true,
    firstName,
    lastName,
    displayName: `Dr. ${firstName} ${lastName}`.trim(),
    email: at % 3 ? '' : `${slugOf(`${firstName} ${lastName}`)}@example.org`,
    phoneNumber: at % 9 === 6 ? '' : phoneIn(place, 2000 + at),
    ...(at % 5 !== 2 && {
      profileImage: photos[isWoman ? 'woman-health-worker-medium' : 'man-health-worker-medium']![at % GROUNDS.length],
    }),
    areaOfExpertise: speciality,
    specialities: at % 12 === 7 ? [] : [{ name: speciality }],
    degree: random.pick(['MBBS, MD (Pediatrics)', 'MBBS, DCH', 'MBBS, DNB (Pediatrics)']),
    experienceYear,
    experience: experienceYear === 1 ? '1 year experience' : `${experienceYear} years experience`,
    userDescription: `Sees babies and children in ${place.name}.`,
    ...(hasProfile && {
      specializations: some(FOCUS, 2),
      services: some(SERVICES, 4),
      educations: [{ description: `MBBS, Medical College, ${place.name}` }],
      experiences: [{ description: `${random.pick(CLINICS)}, ${place.name}` }],
      memberships: at % 2 ? [] : [`Children's Doctors of ${place.state}`],
      registration: [`${place.state} Medical Council`],
    }),
    locations: locationsOf(id, place, at),
  };
}

/** Everybody in it is made up. */
export const DIRECTORY = new Map(
  places.map((place) => [slugOf(place.name), Array.from({ length: place.doctors }, (_, at) => doctorIn(place, at))]),
);
