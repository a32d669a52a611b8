import type { ActivityInput } from '@contract/activities';
import { fakeServer } from '@/foundation/apiFake';
import { createAppStore } from '@/foundation/store/createAppStore';
import { perform } from '@/foundation/store/routine';
import { type LogInput, savesLog } from './calls';

const saveLog = savesLog('TEST/SAVE_LOG');

test.each<[string, Partial<ActivityInput<'vaccination'>>, string[]]>([
  ['given is stored', { status: 'completed', shownStatus: 'pending' }, ['PUT', 'POST']],
  ['skipped is over', { status: 'not_complete', shownStatus: 'pending' }, ['PUT']],
  ['corrected stays deleted', { status: 'completed', shownStatus: 'completed' }, ['PUT']],
])('a dose that is not planned any more and was %s', async (_, said, methods) => {
  const sent = fakeServer(({ method }) => (method === 'PUT' ? [404, {}] : [201, { id: 'new' }]));
  const { dispatch } = createAppStore();
  const data = { activityType: 'vaccination', ...said } as LogInput['data'];
  const answer = await perform(dispatch, saveLog({ patientId: 'mia', editId: 'gone', data }));
  expect(sent.map(({ method }) => method)).toEqual(methods);
  expect(answer.ok).toBe(methods.includes('POST'));
});
