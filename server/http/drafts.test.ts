import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Tokens, User } from '@contract/account';
import type { Baby } from '@contract/babies';
import type { Id } from '@contract/types';
import { askDesk } from '../desk/desk';
import { features } from '../features';
import { filePart, startTest, type TestServer } from '../testing';
import type { Api, Creating } from './api';

type Person = Tokens & { user: User };

let t: TestServer;
let ana: Person;
let ben: Person;
let mia: Baby;
let leo: Baby;
before(async () => {
  t = await startTest();
  [ana, ben] = [await t.signUp('Ana'), await t.signUp('Ben')];
  [mia, leo] = [await t.addBaby(ana), await t.addBaby(ana, { firstName: 'Leo' })];
});
after(() => t.close());

type Line = `${'GET' | 'POST'} ${string}`;
async function ask(line: string, body?: object, as: Tokens = ana) {
  t.pass(0.1);
  const reply = await t.call(line, { as, body });
  assert.ok(reply.status < 300, `${line}: ${reply.status} ${reply.text}`);
  return reply.body;
}
async function graphql(query: string, variables: object = {}) {
  const { data, errors } = await ask('POST /community/graphql', { query, variables });
  assert.equal(errors, undefined, JSON.stringify(errors));
  return Object.values(data)[0] as any;
}

const PICTURE = Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64');
const upload = async () => (await t.call('POST /attachment/upload', { as: ana, ...filePart(PICTURE) })).body;
const file = async (): Promise<{ id: number }> => ask('POST /attachment', { ...(await upload()), forType: 1 });

const all = async (line: Line, body?: object) => {
  const answer = await ask(line, body);
  return answer.results ?? answer;
};
const records = async (kind: string) =>
  (await t.db.rows<{ id: Id; data: object }>`select id, data from records where kind = ${kind}`).map(
    ({ id, data }) => ({ id, ...data }),
  );

const MORNING = { timeOfDay: 'in_morning', time: '08:00', amount: 5, unit: 'ml' };
const DAILY = {
  isRepeatOn: true,
  freq: 3,
  interval: 1,
  dtstart: '2026-03-11T05:00:00Z',
  until: '2026-03-12T05:00:00Z',
};
const ONCE = { isRepeatOn: false };

interface Sent {
  /** With ids in the places of the path, where there are any. */
  line?: Line;
  first: object;
  /** All is corrected, and what can be left out is. */
  corrected: object;
  /** How it reads, where that isn't how it was sent. */
  seen?: object;
  /** All there are of its kind. */
  read: () => Promise<{ id: Id }[]>;
}
type Written = 'community_post_add' | 'community_post_comment_add';

/** What forms create. A new call has no place to hide: it needs a line here. */
const sent: Record<Creating | Written, () => Sent | Promise<Sent>> = {
  'POST /patient-tracking/patient': () => ({
    first: {
      ...{ firstName: 'Mai', lastName: 'Roy', gender: 'male', dob: '2026-01-09T10:00:00.000Z', bloodGroup: 'A+' },
      ...{ relation: 'father', isNormalDelivery: false, isBornPreTerm: true, gaAtDelivery: 36 },
      atBirthGrowthDetails: { height: 50, weight: 3 },
    },
    corrected: { firstName: 'Maia', gender: 'female', dob: '2026-01-02T11:30:00.000Z' },
    seen: {
      ...{ firstName: 'Maia', lastName: '', gender: 'female', dob: '2026-01-02T11:30:00.000Z', bloodGroup: '' },
      ...{ relation: 'guardian', isNormalDelivery: true, isBornPreTerm: false, gaAtDelivery: 0 },
      growthDetails: { height: 0, weight: 0 },
    },
    read: () => all('GET /patient-tracking/patient'),
  }),
  'POST /patient-tracking/patient/patient-access': () => ({
    first: {
      ...{ patientId: mia.id, relation: 'aunt', accessType: 'caregiver' },
      userDTO: { name: 'Nai', email: 'nai@example.org', phoneNumber: '+91-9876501234', gender: 'male' },
    },
    corrected: {
      ...{ patientId: mia.id, relation: 'grandmother', accessType: 'guardian' },
      userDTO: { name: 'Nia', email: 'nia@example.org' },
    },
    seen: { relation: 'grandmother', accessType: 'guardian', user: { displayName: 'Nia', email: 'nia@example.org' } },
    read: () => all(`GET /patient-tracking/patient/patient-access/${mia.id}`),
  }),
  'POST /patient-tracking/activity/{patientId}': async () => ({
    line: `POST /patient-tracking/activity/${mia.id}`,
    first: {
      ...{ activityType: 'diaper', startDate: '2026-03-09T10:00:00.000Z', notes: 'Rash', images: [await file()] },
      diaper: { type: 'wet', skinRash: 'mild' },
    },
    corrected: { activityType: 'diaper', startDate: '2026-03-09T11:00:00.000Z', diaper: { type: 'dirty' } },
    seen: {
      ...{ startDate: '2026-03-09T11:00:00.000Z', notes: '', images: [] },
      diaper: { type: 'dirty', skinRash: undefined },
    },
    read: () => all(`POST /patient-tracking/activity/${mia.id}/search`, { activityType: 'diaper' }),
  }),
  'POST /patient-tracking/activityType/{patientId}': () => ({
    line: `POST /patient-tracking/activityType/${mia.id}`,
    first: { title: 'Joga', icon: 'star', color: 'red', trackAmount: true },
    corrected: { title: 'Yoga', trackDuration: true },
    seen: { title: 'Yoga', icon: undefined, color: undefined, trackAmount: false, trackDuration: true },
    read: () => all(`GET /patient-tracking/activityType/${mia.id}`),
  }),
  'POST /solid-food': async () => {
    const [{ solidFoodType: one }, ...others] = await all('GET /solid-food/search');
    const other = others.find(({ solidFoodType }: any) => solidFoodType.id !== one.id).solidFoodType;
    return {
      first: { name: 'Rgai', solidFoodTypeId: one.id },
      corrected: { name: 'Ragi crisps', solidFoodTypeId: other.id },
      seen: { name: 'Ragi crisps', solidFoodType: { id: other.id } },
      read: () => all('GET /solid-food/search'),
    };
  },
  'POST /patient-tracking/btmedicine/{patientId}': async () => {
    const { id: medicineId } = await ask('POST /medicine', { name: 'Drops', isSystemDefined: false });
    const paper = { refType: 'patient', refId: mia.id, type: 'prescriptions', title: 'For drops' };
    const { id: prescriptionId } = await ask('POST /document', { ...paper, attachment: await upload() });
    return {
      line: `POST /patient-tracking/btmedicine/${mia.id}`,
      first: {
        ...{ medicineId, prescriptionId, notes: 'With milk', images: [await file()], timeOfDay: [MORNING] },
        ...{ frequency: 'at_regular_intervals', repeatConfig: DAILY, isCritical: true },
      },
      corrected: { medicineId, timeOfDay: [{ ...MORNING, amount: 3 }], frequency: 'as_needed', repeatConfig: ONCE },
      seen: { notes: '', images: [], prescription: undefined, frequency: 'as_needed', isCritical: false },
      read: () =>
        all('POST /patient-tracking/btmedicine/search', {
          ...{ patientId: mia.id, startDate: '2026-03-10T12:00:00Z', asNeeded: 1 },
        }),
    };
  },
  'POST /medicine': () => ({
    first: { isSystemDefined: false, name: 'Syrp', medicineTypeString: 'Syrup', notes: 'Sweet' },
    corrected: { isSystemDefined: false, name: 'Syrup' },
    seen: { name: 'Syrup', medicineTypeString: '', notes: undefined },
    read: () => all('GET /medicine/search'),
  }),
  'POST /vaccination': () => ({
    first: { title: 'Travle', description: 'For Kenya', isRoutineVaccine: true },
    corrected: { title: 'Travel', isRoutineVaccine: false },
    seen: { title: 'Travel', description: '', isRoutineVaccine: false },
    read: () => records('vaccine') as Promise<{ id: Id }[]>,
  }),
  'POST /milestone': () => ({
    first: { title: 'Frist swim' },
    corrected: { title: 'First swim' },
    read: () => records('milestone'),
  }),
  'POST /memories': async () => ({
    first: {
      ...{ patientId: mia.id, milestoneId: 'first-moments-first-smile', date: '2026-03-01T09:00:00.000Z' },
      ...{ notes: 'Twice', images: [await file()], details: { date: '2026-03-01' } },
    },
    corrected: { patientId: mia.id, milestoneId: 'first-moments-first-bath', date: '2026-03-02T09:00:00.000Z' },
    seen: {
      ...{ milestoneId: 'first-moments-first-bath', date: '2026-03-02T09:00:00.000Z', notes: '', images: [] },
      details: { date: undefined },
    },
    read: () => all('POST /memories/search', { patientId: mia.id }),
  }),
  'POST /patient-tracking/routine/{patientId}': () => ({
    line: `POST /patient-tracking/routine/${mia.id}`,
    first: {
      ...{ activityType: 'feeding', otherActivityType: 'bottle', title: 'Milk', time: '08:00' },
      ...{ startDate: '2026-03-10T12:00:00Z', endDate: '2026-03-12T12:00:00Z' },
    },
    corrected: {
      ...{ activityType: 'sleep', title: 'Nap', time: '09:00' },
      ...{ startDate: '2026-03-11T12:00:00Z', endDate: '2026-03-11T12:00:00Z' },
    },
    seen: {
      activityType: 'sleep',
      otherActivityType: '',
      title: 'Nap',
      time: '09:00',
      date: '2026-03-11T12:00:00.000Z',
    },
    read: async () => (await ask(`GET /patient-tracking/routine/${mia.id}?date=2026-03-11`)).routines,
  }),
  'POST /patient-tracking/appointment': async () => {
    const { id: doctorId } = await ask('POST /doctor', { firstName: 'Rao' });
    const { id: symptomActivityId } = await ask(`POST /patient-tracking/activity/${mia.id}`, {
      ...{ activityType: 'symptoms', startDate: '2026-03-09T10:00:00Z', symptoms: { symptoms: ['cough'] } },
    });
    const visit = { patientId: mia.id, isEvent: false, repeatConfig: ONCE };
    return {
      first: {
        ...{ ...visit, reasonForVisit: 'illness', visitType: 'illness', startDate: '2026-03-16T08:00:00.000Z' },
        ...{ notes: 'Left ear', doctorId, symptomActivityId, imageId: (await file()).id },
      },
      corrected: { ...visit, reasonForVisit: 'checkup', visitType: 'checkup', startDate: '2026-03-17T08:00:00.000Z' },
      seen: {
        ...{ reasonForVisit: 'checkup', visitType: 'checkup', startDate: '2026-03-17T08:00:00.000Z' },
        ...{ notes: '', doctor: undefined, symptom: undefined, image: undefined },
      },
      read: () =>
        all('POST /patient-tracking/appointment/search', {
          ...{ patientId: mia.id, startDate: '2026-03-01T00:00:00Z', endDate: '2026-04-01T00:00:00Z' },
        }),
    };
  },
  'POST /patient-tracking/patient/contact-info/{patientId}': () => ({
    line: `POST /patient-tracking/patient/contact-info/${mia.id}`,
    first: {
      type: 'emergency_info_other',
      subType: 'Aunt',
      name: 'Lia',
      phoneNumber: '+91-9876501234',
      address: 'Pune',
    },
    corrected: { type: 'emergency_info_contact', name: 'Lila' },
    seen: { type: 'emergency_info_contact', subType: null, name: 'Lila', phoneNumber: '', address: '' },
    read: () => all(`GET /patient-tracking/patient/contact-info/${mia.id}`),
  }),
  'POST /patient-tracking/patient/health-info/{patientId}': () => ({
    line: `POST /patient-tracking/patient/health-info/${mia.id}`,
    first: { type: 'allergy', subType: 'others', name: 'Peanut', description: 'Hives' },
    corrected: { type: 'allergy', subType: 'food', name: 'Peanuts' },
    seen: { subType: 'food', name: 'Peanuts', description: '' },
    read: () => all(`GET /patient-tracking/patient/health-info/${mia.id}`),
  }),
  'POST /document': async () => {
    const owner = { refType: 'patient', refId: mia.id };
    const [one, other] = [await upload(), await upload()];
    return {
      first: { ...owner, type: 'others', title: 'HIV test', attachment: one },
      corrected: { ...owner, type: 'medical_reports', title: 'Blood test', isPrivate: true, attachment: other },
      seen: {
        ...{ type: 'medical_reports', title: 'Blood test', isPrivate: true },
        attachment: { filename: other.filename },
      },
      read: () => all(`GET /document/search?refType=patient&refId=${mia.id}`),
    };
  },
  'POST /doctor': () => ({
    first: {
      ...{ firstName: 'Ida Wrong', phoneNumber: '+91-9876501234', notes: 'Kind', areaOfExpertise: 'dentist' },
      locationRefs: [{ timings: [], healthcareFacilityRef: { name: 'Nwe clinic', phoneNumber: '+91-9876501234' } }],
    },
    corrected: {
      firstName: 'Ida Right',
      locationRefs: [{ timings: [], healthcareFacilityRef: { name: 'New clinic' } }],
    },
    seen: {
      ...{ firstName: 'Ida Right', phoneNumber: '', notes: '', areaOfExpertise: '' },
      locations: { 0: { healthcareFacility: { name: 'New clinic', phoneNumber: '' } }, 1: undefined },
    },
    read: () => all('POST /doctor/get-doctors'),
  }),
  'POST /doctor/healthcare-facility': () => ({
    first: { name: 'Lakside', phoneNumber: '+91-9876501234', notes: 'Upstairs' },
    corrected: { name: 'Lakeside' },
    seen: { name: 'Lakeside', phoneNumber: '', notes: '' },
    read: () => records('facility'),
  }),
  'POST /doctor/{doctorId}/location': async () => {
    const doctor = await ask('POST /doctor', { firstName: 'Sen' });
    const [one, other] = [
      await ask('POST /doctor/healthcare-facility', { name: 'One' }),
      await ask('POST /doctor/healthcare-facility', { name: 'Other' }),
    ];
    return {
      line: `POST /doctor/${doctor.id}/location`,
      first: { healthcareFacility: { id: one.id }, timing: [{ days: 'Mon', timing: ['9 to 12'] }] },
      corrected: { healthcareFacility: { id: other.id }, timing: [] },
      seen: { healthcareFacility: { name: 'Other' }, timings: [] },
      read: () => all(`GET /doctor/${doctor.id}/locations`),
    };
  },
  'POST /consultation': async () => ({
    first: {
      ...{ patientId: mia.id, specialityId: 'pediatrician', symptoms: ['fever'], medicalHistory: ['diabetes'] },
      ...{ description: 'She has 93.', images: [await file()] },
    },
    corrected: {
      ...{ patientId: mia.id, specialityId: 'other', symptoms: [], medicalHistory: [] },
      ...{ description: 'She has 39.', images: [] },
    },
    seen: { speciality: 'other', symptoms: [], medicalHistory: [], description: 'She has 39.', images: [] },
    read: () => all('POST /consultation/search'),
  }),
  'POST /consultation/{consultationId}/message': async () => {
    const { id } = await question();
    return {
      line: `POST /consultation/${id}/message`,
      first: { content: 'Now 93', imageId: (await file()).id },
      corrected: { content: 'Now 39' },
      seen: { content: 'Now 39', image: undefined },
      read: () => all(`GET /consultation/${id}/messages`),
    };
  },
  'POST /common/app-inquiry': async () => ({
    first: { title: 'Leo', content: 'Please delete Leo', email: 'ana@example.org', imageId: (await file()).id },
    corrected: { title: 'Leo!', content: 'Please do NOT delete Leo', email: 'ana@example.org' },
    seen: { title: 'Leo!', content: 'Please do NOT delete Leo', image: undefined },
    read: () => all('POST /common/app-inquiry/search'),
  }),
  'POST /common/app-inquiry/{inquiryId}/reply': async () => {
    const { id } = await request();
    return {
      line: `POST /common/app-inquiry/${id}/reply`,
      first: { content: 'Yes', imageId: (await file()).id },
      corrected: { content: 'No' },
      seen: { content: 'No', image: undefined },
      read: () => all(`GET /common/app-inquiry/${id}/replies`),
    };
  },
  'POST /contact-inquiry': () => ({
    first: { ...LETTER, phoneNumber: '+91-9876501234', message: 'I like it' },
    corrected: { ...LETTER, subject: 'An idea', message: 'I love it' },
    seen: { phoneNumber: '', subject: 'An idea', message: 'I love it' },
    read: () => records('contact-inquiry'),
  }),
  'POST /ask-wfd/ask': () => ({
    first: { question: 'When do babies smile?', patientId: mia.id },
    corrected: { question: 'When do babies walk?' },
    read: () => all('POST /ask-wfd/search'),
  }),
  community_post_add: async () => ({
    first: { ...POST, title: 'Fuor', media: [{ id: String((await file()).id) }], poll: { options: ['Milk', 'Song'] } },
    corrected: { ...POST, groupId: 'expecting', title: 'Four' },
    seen: { title: 'Four', media: [], poll: null },
    read: async () =>
      (
        await graphql(
          `query ($searchDTO: PostSearchDTO!) {
            community_post_search(searchDTO: $searchDTO) { results { id title media { id } poll { options } } } }`,
          { searchDTO: { page: 1, size: 100, createdByUser: true } },
        )
      ).results,
  }),
  community_post_comment_add: async () => {
    const { id: postId } = await write('community_post_add', POST);
    return {
      first: { postId, content: 'Me two', mediaId: (await file()).id },
      corrected: { postId, content: 'Me too' },
      seen: { content: 'Me too', media: null },
      read: () => comments(postId),
    };
  },
};

const LETTER = { source: 'wfd_feedback', email: 'ana@example.org', subject: 'Idea' };
const POST = { title: 'Four in the morning', content: 'Is anybody else awake?', groupId: 'low-days' };
const question = (changes: object = {}) =>
  ask('POST /consultation', {
    ...{ patientId: mia.id, specialityId: 'pediatrician', symptoms: [], medicalHistory: [], images: [] },
    ...{ description: 'Is this a rash?', ...changes },
  });
const request = (changes: object = {}) =>
  ask('POST /common/app-inquiry', { title: 'Chart', content: '', email: 'ana@example.org', ...changes });
const write = (name: Written, createDTO: object) =>
  graphql(
    `mutation ($createDTO: ${name === 'community_post_add' ? 'PostCreateDTO' : 'PostCommentCreateDTO'}!) {
      ${name}(createDTO: $createDTO) { id } }`,
    { createDTO },
  );
const comments = async (postId: Id) =>
  (
    await graphql(
      `query ($searchDTO: PostCommentSearchDTO!) {
        community_post_comment_search(searchDTO: $searchDTO) { results { id content media { id } } } }`,
      { searchDTO: { page: 1, size: 10, postId } },
    )
  ).results;

/** Of a record, what the other one has too. */
const partOf = (record: any, like: any): any =>
  like && typeof like === 'object' && !Array.isArray(like)
    ? Object.fromEntries(Object.keys(like).map((key) => [key, partOf(record?.[key], like[key])]))
    : record;

for (const [name, describe] of Object.entries(sent) as [Creating | Written, () => Promise<Sent>][]) {
  test(`${name}: sent twice at once, then corrected, it is stored once, as it was sent last`, async () => {
    const { line = name, first, corrected, seen = corrected, read } = await describe();
    const known = new Set((await read()).map(({ id }) => id));
    // The same id for all of them: another kind of thing is another thing.
    const send = (data: object) =>
      name.startsWith('POST')
        ? ask(line, { ...data, draftId: 'form' })
        : write(name as Written, { ...data, draftId: 'form' });
    await Promise.all([send(first), send(first)]);
    await send(corrected);
    const added = (await read()).filter(({ id }) => !known.has(id));
    assert.deepEqual(
      added.map((record) => partOf(record, seen)),
      [seen],
    );
  });
}

test('nothing that creates something does without an id', () => {
  const posted: string[] = [];
  const api: Api = {
    on: (name, { reads }: { reads?: true }) => name.startsWith('POST') && !reads && posted.push(name),
  };
  for (const feature of features) feature.routes?.(api, t.services);
  /** These store nothing new, or something by its name, which is there once however often it comes. */
  const harmless = /^POST .(user|attachment|baby-name|{area})|resetVaccinations|updateOrder|config|download/;
  assert.deepEqual(
    posted.filter((name) => !(name in sent) && !harmless.test(name)),
    [],
  );
});

const asNeeded = async (name: string, baby = mia): Promise<{ id: Id; timeOfDay: object[] }> => {
  const { id: medicineId } = await ask('POST /medicine', { name, isSystemDefined: false });
  const plan = { medicineId, timeOfDay: [MORNING], frequency: 'as_needed', repeatConfig: ONCE };
  return ask(`POST /patient-tracking/btmedicine/${baby.id}`, { ...plan, draftId: 'plan' });
};

test('another medicine, vaccine, post, baby or user is another thing, though it comes under the same id', async () => {
  const draftId = 'same';
  const log = (baby: Baby, data: object) =>
    ask(`POST /patient-tracking/activity/${baby.id}`, { startDate: '2026-03-09T10:00:00Z', ...data, draftId });

  const plans = [await asNeeded('Colic drops'), await asNeeded('Antibiotic')];
  const doses = [];
  for (const { id: btMedicineId, timeOfDay } of plans) {
    const medicine = { btMedicineId, timeOfDay: timeOfDay[0], taken: true };
    doses.push(await log(mia, { activityType: 'medicine', medicine }));
  }
  await ask(`POST /patient-tracking/activity/vaccination/${mia.id}/resetVaccinations`, { region: 'india' });
  const schedule = () => all(`GET /patient-tracking/activity/vaccination/${mia.id}/vaccinationSchedule`);
  const planned = (await schedule()).length;
  const vaccinations = [];
  for (const vaccinationId of ['vaccine-india-bcg', 'vaccine-india-pentavalent-1']) {
    vaccinations.push(await log(mia, { activityType: 'vaccination', vaccination: { vaccinationId } }));
  }
  assert.equal((await schedule()).length, planned, 'a vaccine that was given is not due');

  const sleep = { activityType: 'sleep', endDate: '2026-03-09T11:00:00Z', sleep: { duration: 3600 } };
  const posts = [await write('community_post_add', POST), await write('community_post_add', POST)];
  const answers = [];
  for (const { id: postId } of posts) {
    answers.push(await write('community_post_comment_add', { postId, content: 'Me too', draftId }));
  }
  const doctor = { firstName: 'Rao', draftId };
  for (const [one, other] of [
    plans,
    doses,
    vaccinations,
    [await log(mia, sleep), await log(leo, sleep)],
    answers,
    [await ask('POST /doctor', doctor), await ask('POST /doctor', doctor, ben)],
  ]) {
    assert.notEqual(one!.id, other!.id);
  }
});

test('what another parent has corrected meanwhile is replaced only by choice', async () => {
  await t.share(mia, ben, 'guardian');
  const { id: medicineId } = await ask('POST /medicine', { name: 'Salt drops', isSystemDefined: false }, ben);
  const startDate = '2026-03-08T10:00:00Z';
  const visit = { patientId: mia.id, isEvent: true, reasonForVisit: 'Swim', visitType: 'other', eventType: 'personal' };
  const lines: [post: string, change: string, data: object][] = [
    ['activity/{baby}', 'activity/{baby}/{id}', { activityType: 'diaper', startDate, diaper: { type: 'wet' } }],
    [
      'btmedicine/{baby}',
      'btmedicine/{id}',
      { medicineId, timeOfDay: [MORNING], frequency: 'as_needed', repeatConfig: ONCE },
    ],
    ['patient/contact-info/{baby}', 'patient/contact-info/{baby}/{id}', { type: 'father', name: 'Lea' }],
    ['appointment', 'appointment/{id}', { ...visit, startDate, repeatConfig: ONCE }],
  ];
  for (const [post, change, data] of lines) {
    const at = (path: string, id = '') => `/patient-tracking/${path.replace('{baby}', mia.id).replace('{id}', id)}`;
    const send = (shownDate?: string) => ask(`POST ${at(post)}`, { ...data, draftId: 'slow', shownDate }, ben);
    const begun = t.services.settings.now().toISOString();
    const { id } = await send(begun);
    assert.equal((await send(begun)).id, id); // only the answer was lost
    await ask(`PUT ${at(change, id)}`, data);
    await assert.rejects(send(begun), /409.*entry_changed/, post);
    assert.equal((await send()).id, id);
  }
});

test('what was corrected or written where it is stored holds when the form comes once more as it was', async () => {
  const put = async (path: string, body: object) => {
    const { status, text } = await t.call(`PUT /patient-tracking/${path}`, { as: ana, body });
    assert.equal(status, 200, text);
  };
  const day = '2026-03-09T08:00:00.000Z';
  const medicine = await ask('POST /medicine', { name: 'Fever syrup', isSystemDefined: false });
  const fever = (temperature: number) => ({
    ...{ activityType: 'temperature', startDate: day },
    temperature: { temperature, unit: 'c', mode: 'ear', symptoms: [] },
  });
  const plan = (amount: number) => ({
    ...{ medicineId: medicine.id, frequency: 'at_regular_intervals', repeatConfig: DAILY },
    timeOfDay: [{ ...MORNING, amount }],
  });
  const visit = { patientId: mia.id, visitType: 'checkup', reasonForVisit: 'checkup', startDate: day, notes: '' };
  const stamp = { draftId: 'once more', shownDate: t.services.settings.now().toISOString() };
  for (const [path, first, change, read, expected] of [
    [`activity/${mia.id}`, fever(38), (id: Id) => put(`activity/${mia.id}/${id}`, fever(39)), 'temperature', 39],
    [`btmedicine/${mia.id}`, plan(5), (id: Id) => put(`btmedicine/${id}`, plan(2.5)), 'timeOfDay', 2.5],
    [
      `patient/contact-info/${mia.id}`,
      { type: 'emergency_info_paediatrician', name: 'Dr. Rao' },
      (id: Id) =>
        put(`patient/contact-info/${mia.id}/${id}`, { type: 'emergency_info_paediatrician', name: 'Dr. Sen' }),
      'name',
      'Dr. Sen',
    ],
    [
      'appointment',
      { ...visit, isEvent: false, repeatConfig: ONCE },
      (id: Id) => put(`appointment/${id}/additional-details`, { notes: 'Left ear', shownNotes: '' }),
      'notes',
      'Left ear',
    ],
  ] as const) {
    const send = () => ask(`POST /patient-tracking/${path}`, { ...first, ...stamp });
    const { id } = await send();
    await change(id);
    const again = await send();
    assert.equal(again.id, id);
    const [found] = [again[read]].flat();
    assert.equal(found.temperature ?? found.amount ?? found, expected, path);
  }
});

test('a correction whose answer was lost takes back nothing that was corrected on another phone since', async () => {
  const track = '/patient-tracking';
  const diaper = { activityType: 'diaper', startDate: '2026-03-07T10:00:00Z', diaper: { type: 'wet' } };
  const father = { type: 'father', phoneNumber: '+91-9876501234' };
  const eczema = { type: 'medical_history', subType: 'medical_condition_children', name: 'Eczema' };
  const visit = {
    ...{ patientId: mia.id, isEvent: false, visitType: 'checkup' },
    ...{ startDate: '2026-03-20T10:00:00Z', repeatConfig: ONCE },
  };
  const memory = { milestoneId: 'first-moments-first-smile', date: '2026-03-01T09:00:00Z', patientId: mia.id };
  for (const [path, field, entry] of [
    [`${track}/activity/${mia.id}`, 'notes', diaper],
    [`${track}/patient/contact-info/${mia.id}`, 'name', father],
    [`${track}/patient/health-info/${mia.id}`, 'description', eczema],
    [`${track}/appointment`, 'reasonForVisit', visit],
    ['/memories', 'notes', memory],
  ] as const) {
    const { id, updatedDate: first } = await ask(`POST ${path}`, { ...entry, [field]: 'First' });
    const send = (to: string, draftId: string, shownDate: string) =>
      ask(`PUT ${path}/${id}`, { ...entry, [field]: to, draftId, shownDate });
    const correct = async (to: string, draftId: string) => (await send(to, draftId, first))[field];
    t.pass(1);
    await correct('By phone', 'phone');
    await assert.rejects(correct('By tablet', 'tablet'), /409.*entry_changed/i, path);
    await send('By tablet', 'tablet', t.services.settings.now().toISOString());
    assert.equal(await correct('By phone', 'phone'), 'By tablet', path);
    assert.equal(await correct('By phone again', 'phone'), 'By phone again', path);
  }
});

test('whoever corrects what others have read by now hears that it stays as it is', async () => {
  const desk = (...words: string[]) => askDesk(t.services, words);
  await desk('doctor', 'ben@example.org', 'pediatrician', '12', 'MMC-7');
  const draftId = 'read';
  const [asked, inquiry] = [await question({ draftId }), await request({ draftId })];
  const [message, reply] = [`POST /consultation/${asked.id}/message`, `POST /common/app-inquiry/${inquiry.id}/reply`];
  for (const line of [message, reply]) await ask(line, { content: 'Now 93', draftId });
  await ask('POST /contact-inquiry', { ...LETTER, message: 'Now 93', draftId });

  await desk('assign', asked.id.slice(0, 8), 'ben@example.org');
  await desk('reply', inquiry.id, 'Hello');
  for (const { id } of await records('contact-inquiry')) await desk('message', id);
  for (const send of [
    (text?: string) => question({ draftId, ...(text && { description: text }) }),
    (text?: string) => request({ draftId, ...(text && { content: text }) }),
    (text = 'Now 93') => ask(message, { content: text, draftId }),
    (text = 'Now 93') => ask(reply, { content: text, draftId }),
    (text = 'Now 93') => ask('POST /contact-inquiry', { ...LETTER, message: text, draftId }),
  ]) {
    await send(); // nothing was corrected: only the answer was lost
    await assert.rejects(send('Now 39'), /409.*correction_not_stored/);
  }
});
