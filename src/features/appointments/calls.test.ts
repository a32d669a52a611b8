import { fakeServer } from '@/foundation/apiFake';
import { createAppStore } from '@/foundation/store/createAppStore';
import { perform } from '@/foundation/store/routine';
import { linkRecord, unlinkRecord } from './calls';

test.each([
  ['links', linkRecord, 'polio', ['measles', 'mumps', 'polio']],
  ['takes off', unlinkRecord, 'mumps', ['measles']],
])('what another parent has linked meanwhile stays when this one %s a record', async (_, change, recordId, left) => {
  const vaccinations = [{ id: 'measles' }, { id: 'mumps' }];
  const sent = fakeServer(() => [200, { id: 'visit', vaccinations }]);
  const { dispatch } = createAppStore();
  await perform(dispatch, change({ appointmentId: 'visit', link: 'vaccinationActivityIds', recordId }));
  const { body } = sent.find(({ method }) => method === 'PUT')!;
  expect(body.vaccinationActivityIds).toEqual(left.map((id) => ({ id })));
  expect(body.shownIds).toEqual(['measles', 'mumps']);
});
